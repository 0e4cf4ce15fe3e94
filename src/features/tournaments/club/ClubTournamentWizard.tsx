/*
 * Shows one of two screens: a form that plans a tournament day, or the live hub once a tournament
 * exists. The form keeps no state of its own; texts, format, errors and plan come from
 * `useTournamentWizard`. Generating fills `wizard.plan`, which makes the preview appear, and
 * launching from the preview passes the stored tournament up through `onLaunched`. That sets
 * `launched`, which swaps the form for the hub. The hub reports its changes through the same
 * setter, so it is rendered again with the updated tournament.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClubTournament } from '@/core/records/clubTournament';
import { Chip } from '@/design/Chip';
import { accentInk } from '@/design/colour';
import { Field, FieldLabel } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import type { ClubTournamentPlan } from '@/services/tournaments/clubTournamentPlan';
import { ClubTournamentLiveHub } from './ClubTournamentLiveHub';
import { OrganisationLink } from './OrganisationLink';
import { FORMATS, TOURNAMENT_FIELDS, type TournamentFieldName } from './tournamentForm';
import { useTournamentWizard } from './useTournamentWizard';

interface Props {
  clubId: string;
  userId: string;
  /** One that runs already, to go on with. */
  tournament?: ClubTournament;
  onBack: () => void;
}

/** Plans a tournament day, and runs it once it is launched. */
export function ClubTournamentWizard({ tournament, onBack, ...organizer }: Props) {
  // The prop is just the starting value: another `tournament` passed on a later render is ignored
  // while this component stays mounted.
  const [launched, setLaunched] = useState(tournament);
  if (launched) return <ClubTournamentLiveHub event={launched} onChange={setLaunched} onBack={onBack} />;
  // `organizer` is what remains of the props, `clubId` and `userId`, which the wizard needs when
  // it stores the plan.
  return <TournamentForm {...organizer} onLaunched={setLaunched} onBack={onBack} />;
}

/** Side by side, where their texts are short. */
const ROWS: readonly (readonly TournamentFieldName[])[] = [
  ['name'],
  ['category', 'date'],
  ['teams', 'pitches'],
  ['duration', 'pause'],
  ['pools', 'dayStart', 'dayEnd'],
  ['names'],
];

/**
 * Leaves `initial` out because the rest is spread onto `Field` as props. The starting text gets
 * there by another way, through `wizard.texts`. For `teams` this gives the label "Équipes" and the
 * kind "count", without the "8".
 */
const fieldOf = (name: TournamentFieldName) => {
  const { initial, ...field } = TOURNAMENT_FIELDS[name];
  return field;
};

/**
 * Taken from the hook's own parameter, so a value the hook newly requires becomes a required prop
 * here as well.
 */
type FormProps = Parameters<typeof useTournamentWizard>[0] & { onBack: () => void };

/**
 * Unmounts as soon as a tournament is launched, and the typed texts, the format and the plan go
 * with it.
 */
function TournamentForm({ onBack, ...organizer }: FormProps) {
  const wizard = useTournamentWizard(organizer);
  const colors = useThemeColors();
  return (
    <Page header={<OrganisationLink onPress={onBack} />} contentStyle={styles.form}>
      <View>
        <KorvelText variant="title" accessibilityRole="header">
          Organisation tournoi
        </KorvelText>
        <KorvelText muted>Poules, terrains, horaires, scores et classements automatiques.</KorvelText>
      </View>
      {ROWS.map(row => (
        <View key={row[0]} style={styles.row}>
          {row.map(name => (
            <View key={name} style={styles.cell}>
              <Field
                {...fieldOf(name)}
                {...wizard.errors.at(name)}
                value={wizard.texts[name]}
                onChangeText={text => wizard.setText(name, text)}
              />
            </View>
          ))}
        </View>
      ))}
      <View>
        <FieldLabel>Format</FieldLabel>
        <View role="radiogroup" aria-label="Format" style={styles.chips}>
          {FORMATS.map(([format, label]) => {
            // The choice lives in the wizard and not in the chips, so choosing one format
            // deselects the other without further work.
            const isChosen = format === wizard.format;
            return (
              <Chip
                key={format}
                role="radio"
                selected={isChosen}
                onPress={() => wizard.setFormat(format)}
                pillStyle={{
                  borderColor: isChosen ? colors.accent : colors.borderMedium,
                  backgroundColor: isChosen ? colors.accentSoft : colors.surface,
                }}
              >
                <KorvelText
                  variant="caption"
                  style={{ color: isChosen ? accentInk(colors.accent, colors) : colors.text }}
                >
                  {label}
                </KorvelText>
              </Chip>
            );
          })}
        </View>
      </View>
      <KorvelButton
        label="Générer poules & calendrier"
        variant={wizard.plan ? 'secondary' : 'primary'}
        onPress={wizard.generate}
      />
      {wizard.plan && <Preview plan={wizard.plan} isBusy={wizard.isBusy} onLaunch={wizard.launchLive} />}
    </Page>
  );
}

/**
 * Limits the list in the preview, not the plan. With 20 fixtures the caption still counts 20,
 * while the first six are listed in the order the plan has them.
 */
const SHOWN_FIXTURES = 6;

/**
 * Gets a finished plan and shows it without changing it. `pitchIndex` is printed as it comes, with
 * no one added, so the planner's numbering is what the organizer reads: index 2 shows as "T2".
 * `isBusy` comes from the wizard's command, so the button shows loading while the launch runs.
 */
const Preview = ({ plan, isBusy, onLaunch }: { plan: ClubTournamentPlan; isBusy: boolean; onLaunch: () => void }) => (
  <KorvelSurface variant="elevated" style={styles.preview}>
    <KorvelText variant="section" accessibilityRole="header">{`${plan.name} · ${plan.category}`}</KorvelText>
    <KorvelText variant="caption">
      {`${formatCount(plan.pools.length, 'poule')} · ${formatCount(plan.teams.length, 'équipe')} · ${formatCount(plan.fixtures.length, 'match')}`}
    </KorvelText>
    {plan.fixtures.slice(0, SHOWN_FIXTURES).map(({ id, pitchIndex, startsAt, homeName, awayName }) => (
      <KorvelText key={id}>{`T${pitchIndex} · ${formatDate(startsAt, 'time')} ${homeName} — ${awayName}`}</KorvelText>
    ))}
    <KorvelButton label="Ouvrir Live Tournament Hub + QR" loading={isBusy} onPress={onLaunch} style={styles.launch} />
  </KorvelSurface>
);

/**
 * `flex-end` keeps the inputs of a row on one line when one label wraps and its neighbour's
 * doesn't. `cell` shares the width evenly, so the row of pools, start and end gets three equal
 * columns.
 */
const styles = StyleSheet.create({
  form: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md },
  cell: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  preview: { gap: spacing.xs, padding: spacing.lg },
  launch: { marginTop: spacing.md },
});
