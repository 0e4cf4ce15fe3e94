/*
 * Lets a coach read and write notes on one player in a sheet. The outer component decides which
 * player is shown and keeps that player while the sheet closes; the form inside is remounted for
 * each player. What the coach types is held apart from the stored evaluations and laid over the
 * latest ones, so the form can fill in late without losing input. Saving sends the merged draft,
 * then tells the parent to refresh, then closes.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { CoachEvaluation, CoachEvaluationContext } from '@/core/records/coachEvaluation';
import { type CoachRatings, hasAnyCoachRating, tenPointRatings } from '@/core/records/coachRatings';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { WellnessSignals } from '@/core/records/wellness';
import { useLeave } from '@/core/typedArea';
import { useCommand } from '@/core/useCommand';
import { useTypedForm } from '@/core/useTypedForm';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { FieldScroll } from '@/design/page/PageScroll';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { FamilyCall } from '@/features/emergency/FamilyCall';
import { mayCallFamily } from '@/features/emergency/mayCallFamily';
import { formatDate } from '@/i18n/format';
import { CoachSegments } from '@/kits/coach/appearance/CoachOptions';
import { CoachCircleIconButton } from '@/kits/coach/chrome/CoachCircleIconButton';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChrome } from '@/kits/coach/components/coachLayout';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { showMessage } from '@/platform/dialog';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';
import { CoachOptionalScoresBlock } from './CoachOptionalScoresBlock';
import { CoachPlayerAiPanel } from './CoachPlayerAiPanel';
import { LoadCard } from './LoadCard';
import { COACH_NOTE_QUICK_TAGS, withLoad, withTag } from './playerNote';

/**
 * Serves both the choice in the form and the labels in the history, which prints the raw context
 * when it finds no match here.
 */
const CONTEXTS = [
  { id: 'season', label: 'Saison globale' },
  { id: 'training', label: 'Entraînement' },
  { id: 'match', label: 'Match' },
] as const;

interface FormProps {
  player: PublicUser;
  profile: User;
  /** Those with match sheets too. */
  events: readonly TeamEvent[];
  /** The club's, newest first. */
  evaluations: readonly CoachEvaluation[];
  wellness?: WellnessSignals;
  onClose: () => void;
  onSaved: () => void;
}

/**
 * The player is optional here because the sheet is mounted before one is chosen; the form itself
 * always gets one.
 */
interface Props extends Omit<FormProps, 'player'> {
  visible: boolean;
  player?: FormProps['player'];
}

/**
 * What the form shows in full. The state below holds just the parts the coach has changed.
 */
interface Draft {
  note: string;
  context: CoachEvaluationContext;
  ratings: CoachRatings;
}

/** A coach's private note on one player. Neither the player nor the parents see it. */
export function CoachPlayerNoteSheet({ visible, player, onClose, ...form }: Props) {
  const { surface, border } = useCoachTokens();
  const { width } = useWindowDimensions();
  // The last player stays in sight while the sheet closes.
  const [shown, show] = useState(player);
  // Setting state while rendering makes React render again at once, before the children. The
  // comparison stops the loop, since on the next pass both are the same. An undefined player is
  // passed over, which leaves the last one in place.
  if (player && player !== shown) show(player);
  // True only until a first player has been chosen.
  if (!shown) return null;
  // The key on the form makes React build a new one for another uid, so a draft typed for one
  // player can't end up under the next.
  return (
    <ModalSheet
      visible={visible}
      onClose={onClose}
      variant="sheet"
      gestureClose={false}
      backgroundColor={surface}
      borderColor={border}
      accessibilityLabel={shown.display_name}
      contentStyle={coachChrome.modalIsSheet(width) ? undefined : styles.dialog}
    >
      <NoteForm key={shown.uid} {...form} player={shown} onClose={onClose} />
    </ModalSheet>
  );
}

function NoteForm({ player, profile, events, evaluations, wellness, onClose, onSaved }: FormProps) {
  const { muted } = useCoachTokens();
  const { run, isBusy } = useCommand();
  const leave = useLeave();
  // Filtering keeps the order, newest first, so own[0] is the player's last evaluation.
  const own = evaluations.filter(({ player_uid }) => player_uid === player.uid);
  // The newest text that isn't blank, which may be older than own[0]: if the last evaluation holds
  // only scores, the text comes from the one before it.
  const latestNote = own.find(({ notes }) => notes?.trim())?.notes ?? '';
  // What the coach hasn't touched follows the last evaluation, which may arrive after the sheet has opened.
  const [typed, type] = useState<Partial<Draft>>({});
  // The typed parts are spread last and win. An emptied note is stored as '' and so stays empty,
  // where an untouched one shows the latest text. Context and scores both come from the last
  // evaluation, even when the text is from an earlier one.
  const { note, context, ratings }: Draft = {
    note: latestNote,
    context: own[0]?.context ?? 'season',
    ratings: own[0]?.ratings ?? {},
    ...typed,
  };
  // The note is compared by its text, so typing and then undoing it counts as no change. Scores
  // and context count as soon as they have been touched, even if set back to what they were.
  useTypedForm(note !== latestNote || typed.ratings !== undefined || typed.context !== undefined);
  // Merges into the state as it is at that moment, so two changes made before the next render are
  // both kept.
  const change = (changes: Partial<Draft>) => type(before => ({ ...before, ...changes }));

  const save = () =>
    run('Enregistrement impossible.', async () => {
      // Trimmed first, so a note made of spaces counts as empty both in the check and in what is
      // sent.
      const notes = note.trim();
      // Either a text or one score is enough. With neither, the message is shown and the return
      // skips the closing, so the form stays as it is.
      if (!notes && !hasAnyCoachRating(ratings))
        return showMessage('Note ou score requis', 'Renseignez une observation ou au moins une note /10.');
      // Sends all that the form shows, not just the changes: altering one score sends the earlier
      // text and context along with it. If this call fails, the two calls after it don't run and
      // the sheet stays open with the draft.
      await coachEvaluationsService.create(profile.uid, profile.display_name, {
        club_id: profile.profile.club_id ?? '',
        player_uid: player.uid,
        player_name: player.display_name,
        context,
        ratings: tenPointRatings(ratings),
        notes,
      });
      onSaved();
      onClose();
    });

  // Load decisions and quick tags rework the note as it stands now, prefilled text included, and
  // put the result in the draft. Cancelling does nothing while a save is running. The panel at the
  // end follows the unsaved note, and falls back to the latest stored one when the field is blank.
  return (
    <FieldScroll contentContainerStyle={styles.content}>
      <View style={styles.header}>
        <View style={styles.title}>
          <CoachText variant="title" accessibilityRole="header">
            {player.display_name}
          </CoachText>
          <View style={styles.private}>
            <Icon name="lock" size={14} color={muted} />
            <CoachText variant="caption" muted>
              Note privée coach (confidentielle)
            </CoachText>
          </View>
        </View>
        <CoachCircleIconButton icon="close" accessibilityLabel="Fermer" onPress={() => leave(onClose)} />
      </View>
      {mayCallFamily(profile, player) && (
        <View style={styles.family}>
          <CoachText style={styles.title}>Contacts d’urgence</CoachText>
          <FamilyCall player={player} />
        </View>
      )}
      {wellness && <LoadCard wellness={wellness} onDecide={line => change({ note: withLoad(note, line) })} />}
      <View style={styles.block}>
        <CoachText variant="caption" muted>
          Contexte :
        </CoachText>
        <CoachSegments
          role="radio"
          label="Contexte"
          options={CONTEXTS}
          value={context}
          onChange={chosen => change({ context: chosen })}
        />
      </View>
      <View style={styles.block}>
        <ChipStrip>
          {COACH_NOTE_QUICK_TAGS.map(({ label, text }) => (
            <CoachButton
              key={label}
              secondary
              label={`+ ${label}`}
              onPress={() => change({ note: withTag(note, text) })}
              style={styles.tag}
            />
          ))}
        </ChipStrip>
        <CoachFormField
          multiline
          label="Observation & axes de progression du coach (texte libre) :"
          placeholder="Saisissez vos observations détaillées sur ce joueur..."
          value={note}
          onChangeText={text => change({ note: text })}
        />
      </View>
      <CoachOptionalScoresBlock
        values={ratings}
        onChange={(field, value) => change({ ratings: tenPointRatings({ ...ratings, [field]: value }) })}
      />
      <CoachActionRow
        primary={isBusy ? 'Enregistrement…' : 'Enregistrer la note'}
        onPrimary={() => void save()}
        primaryBusy={isBusy}
        secondary="Annuler"
        onSecondary={() => !isBusy && leave(onClose)}
      />
      <History evaluations={own} />
      <CoachPlayerAiPanel
        playerUid={player.uid}
        events={events}
        evaluations={evaluations}
        wellness={wellness}
        note={note.trim() || latestNote}
      />
    </FieldScroll>
  );
}

/**
 * Gets the evaluations of this player only, and keeps their order. An entry with scores but no
 * text still counts in the total and shows its date and context.
 */
function History({ evaluations }: { evaluations: readonly CoachEvaluation[] }) {
  // Starts closed, and closes again for another player, because the form around it is remounted.
  const [isOpen, setOpen] = useState(false);
  if (evaluations.length === 0) return null;
  return (
    <View style={styles.block}>
      <CoachButton
        secondary
        label={`Historique des notes (${evaluations.length}) ${isOpen ? '▲' : '▼'}`}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen &&
        evaluations.map(({ id, created_at, context, notes }) => (
          <View key={id}>
            <CoachText variant="caption" muted>
              {`${formatDate(created_at, 'dayYear')} · ${CONTEXTS.find(one => one.id === context)?.label ?? context}`}
            </CoachText>
            {notes ? <CoachText style={styles.quote}>{`« ${notes} »`}</CoachText> : null}
          </View>
        ))}
    </View>
  );
}

const DIALOG_RADIUS = 20;

/**
 * The dialog style applies where the window is too wide for a bottom sheet: full width up to 540,
 * centred both ways by alignSelf and the automatic vertical margins.
 */
const styles = StyleSheet.create({
  dialog: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 540,
    marginVertical: 'auto',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderRadius: DIALOG_RADIUS,
  },
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  title: { flex: 1, minWidth: 0, gap: 2 },
  private: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  family: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  block: { gap: spacing.sm },
  tag: { minHeight: TOUCH_TARGET, paddingHorizontal: spacing.md },
  quote: { fontStyle: 'italic' },
});
