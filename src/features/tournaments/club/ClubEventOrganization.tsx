/*
 * Leads a club's staff from the list of their tournaments to the creation of an event. One state
 * value says which step is on show: the list, the choice of a type, or the form for the chosen
 * type. The texts of the form live above these steps, so they outlast a move between them.
 * Tournaments take another way out: the parent opens them, new or running, and this code shows no
 * form for them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClubTournament } from '@/core/records/clubTournament';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { ProgressBar } from '@/design/ProgressBar';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { CLUB_EVENT_KINDS, EVENT_FIELDS, type EventFieldName, kindLabel, type SimpleEventKind } from './eventKinds';
import { useClubTournaments } from './useClubTournaments';
import { useEventForm } from './useEventForm';

interface Props {
  clubId: string;
  userId: string;
  organizerName: string;
  /** Opens a running tournament, or the form of a new one. It fills the window, so the screen shows it. */
  onOpenTournament: (tournament?: ClubTournament) => void;
}

/**
 * A simple kind is a step in itself: holding it means that its form is open, so there is no second
 * state for the kind that could disagree with the step.
 */
type Step = 'list' | 'pick_type' | SimpleEventKind;

/** Where a club's staff create events and find the tournaments that they run. */
export function ClubEventOrganization({ onOpenTournament, ...organizer }: Props) {
  // Leaving the steps out of the navigation means that unmounting this component goes back to the
  // list.
  const [view, setView] = useState<Step>('list');
  // Called before the early returns, as hooks must run in the same order on each render. It also
  // keeps the typed texts when the user goes back to change the type. The callback it receives
  // returns to the list.
  const form = useEventForm(organizer, () => setView('list'));

  if (view === 'list') {
    // Clearing happens here and not on the way back from a form: a new event starts empty, while
    // "Changer le type" keeps what was typed.
    const start = () => {
      form.clear();
      setView('pick_type');
    };
    return <Events clubId={organizer.clubId} onCreate={start} onOpen={onOpenTournament} />;
  }
  if (view === 'pick_type')
    return (
      <View style={styles.column}>
        <Heading
          title="Type d’événement"
          text="Choisissez le format. Les tournois ouvrent l’organisation automatisée."
        />
        <View style={styles.chips}>
          {CLUB_EVENT_KINDS.map(([kind, label]) => (
            <KorvelButton
              key={kind}
              size="sm"
              variant="secondary"
              label={label}
              onPress={() => {
                // The other kinds become the next step. A tournament can't, since `Step` has no
                // value for it.
                if (kind !== 'tournament') return setView(kind);
                // Goes back to the list first, so the choice of type isn't what remains here after
                // the parent has opened the tournament.
                setView('list');
                // No argument asks for a new tournament; a row of the list passes its own.
                onOpenTournament();
              }}
            />
          ))}
        </View>
        <KorvelButton variant="ghost" label="Annuler" onPress={() => setView('list')} />
      </View>
    );
  // The list and the choice of type have returned above, so `view` can only be a simple kind here,
  // which is what the form needs.
  return <EventForm kind={view} form={form} onChangeKind={() => setView('pick_type')} />;
}

const Heading = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.heading}>
    <KorvelText variant="section" accessibilityRole="header">
      {title}
    </KorvelText>
    <KorvelText variant="caption">{text}</KorvelText>
  </View>
);

interface EventsProps {
  clubId: string;
  onCreate: () => void;
  onOpen: (tournament: ClubTournament) => void;
}

/**
 * Mounted for the list step alone, so its hook starts afresh each time the user comes back to the
 * list.
 */
function Events({ clubId, onCreate, onOpen }: EventsProps) {
  const tournaments = useClubTournaments(clubId);
  return (
    <View style={styles.column}>
      <Heading
        title="Organisation des événements"
        text="Créez un tournoi, un match, un stage ou une journée club. Les tournois génèrent poules, matchs, horaires, terrains et classements auto."
      />
      <KorvelButton label="+ Créer un événement" onPress={onCreate} />
      <InlineList
        source={tournaments}
        rows={tournaments.value}
        keyOf={({ id }) => id}
        renderRow={tournament => <TournamentRow tournament={tournament} onPress={() => onOpen(tournament)} />}
        empty={
          <KorvelSurface variant="module" style={styles.card}>
            <KorvelText variant="caption">
              Tournoi : équipes, poules, matchs, scores, classement en direct, phases finales.
            </KorvelText>
          </KorvelSurface>
        }
      />
    </View>
  );
}

/**
 * Progress counts finished matches only; a live one isn't played yet. With 3 of 12 done the bar
 * gets 0.25 and the text reads "3 / 12 matchs joués →". Without fixtures the share is set to 0,
 * because 0 / 0 would give NaN.
 */
function TournamentRow({ tournament, onPress }: { tournament: ClubTournament; onPress: () => void }) {
  const { accent } = useThemeColors();
  const { name, category, teams, fixtures } = tournament;
  const played = fixtures.filter(({ status }) => status === 'done').length;
  // Taken from the first fixture in stored order, without sorting. With no fixtures it is
  // undefined, and the filter below drops it together with its separator.
  const day = fixtures[0] && formatDate(fixtures[0].startsAt, 'weekday');
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()}>
      <KorvelSurface variant="module" style={styles.card}>
        <KorvelText variant="section" numberOfLines={2}>
          {name}
        </KorvelText>
        <KorvelText variant="caption">
          {[day, category, formatCount(teams.length, 'équipe')].filter(Boolean).join(' · ')}
        </KorvelText>
        <ProgressBar label="Matchs joués" share={fixtures.length > 0 ? played / fixtures.length : 0} colour={accent} />
        <KorvelText variant="caption" accent>
          {`${played} / ${fixtures.length} matchs joués →`}
        </KorvelText>
      </KorvelSurface>
    </PressableSpring>
  );
}

interface FormProps {
  kind: SimpleEventKind;
  /**
   * The parent's form object, not a new one: the texts, errors and busy flag must survive this
   * form being closed to pick another type.
   */
  form: ReturnType<typeof useEventForm>;
  onChangeKind: () => void;
}

/**
 * Every simple kind has the same fields, drawn from EVENT_FIELDS in the order of its keys, so a
 * field added there appears here too. The kind changes the headings and is passed along when
 * saving. Saving and changing the type are both blocked while a save runs, so the form can't be
 * left halfway by that button.
 */
function EventForm({ kind, form, onChangeKind }: FormProps) {
  const label = kindLabel(kind);
  return (
    <View style={styles.column}>
      <Heading title={`Créer : ${label}`} text={`Type : ${label}`} />
      {(Object.keys(EVENT_FIELDS) as EventFieldName[]).map(name => (
        <Field
          key={name}
          {...EVENT_FIELDS[name]}
          value={form.texts[name]}
          onChangeText={text => form.setText(name, text)}
          {...form.errors.at(name)}
        />
      ))}
      <KorvelButton
        label={form.isBusy ? 'Enregistrement…' : 'Créer l’événement'}
        disabled={form.isBusy}
        onPress={() => form.saveSimpleEvent(kind)}
      />
      <KorvelButton variant="ghost" label="← Changer le type" disabled={form.isBusy} onPress={onChangeKind} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: spacing.md },
  heading: { gap: spacing.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  card: { gap: spacing.sm, padding: spacing.md },
});
