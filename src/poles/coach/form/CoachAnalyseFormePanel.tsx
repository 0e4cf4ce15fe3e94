/*
 * Turns each player's load signals and the day's check-in into an analysis, and shows the squad
 * through it. The analyses feed the summary figures, the squad table and the insights before a
 * match, while the load alerts are built from the raw signals and stay visible under both tabs.
 * The panel holds two pieces of state, the active tab and the pressed player, and passes them down
 * with callbacks. The table always picks one player to detail when there is one, even before a
 * press.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WellnessByUid } from '@/core/records/wellness';
import { Chip } from '@/design/Chip';
import { radius, spacing } from '@/design/tokens';
import {
  buildPlayerFormAnalysis,
  FORM_BAND_LABELS,
  formatFormScore,
  type PlayerFormAnalysis,
  type PlayerLoadSignals,
} from '@/features/health/form/playerForm';
import { buildLoadAlerts, buildPreMatchFormInsights, summarizeSquadForm } from '@/features/health/form/squadForm';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachLightPanel, CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { BarredRow, TonedText } from './BarredRow';
import { CoachLoadAlertsPanel } from './CoachLoadAlertsPanel';
import { BAND_COLOURS, formFigures } from './formLook';

/**
 * Limits the rows drawn, not the players considered: the summary, the alerts and the choice of the
 * detailed player still use the whole squad.
 */
const MOST_ROWS = 16;
/**
 * The constant assertion keeps the ids as literal types, so the type below becomes 'effectif' or
 * 'match' and follows this list when a tab is added. The panel's two-way choice would show the
 * match view for any further id.
 */
const TABS = [
  { id: 'effectif', label: 'Effectif' },
  { id: 'match', label: 'Avant match' },
] as const;
type TabId = (typeof TABS)[number]['id'];

interface Props {
  /** One for each player. */
  loadSignals: readonly PlayerLoadSignals[];
  /** The day's check-ins. */
  wellnessByUid: WellnessByUid;
  /**
   * Optional: without it a press still changes the detail inside the panel.
   */
  onOpenPlayer?: (uid: string) => void;
  /**
   * When it is left out, the view before a match has no button to adapt the training.
   */
  onOpenTraining?: () => void;
}

/** The squad's form: who is fit, whom to spare, and what to watch before a match. */
export function CoachAnalyseFormePanel({ loadSignals, wellnessByUid, onOpenPlayer, onOpenTraining }: Props) {
  const [tab, setTab] = useState<TabId>('effectif');
  // Kept here and not in the table, because the table is unmounted on the other tab; coming back
  // finds the same player detailed.
  const [pressedUid, setPressedUid] = useState<string>();
  // A player without a check-in passes undefined for it and still gets an analysis. The result is
  // remembered until either input changes identity, so a change of tab or a press does not rebuild
  // it, and the summary that depends on it stays as it is.
  const analyses = useMemo(
    () => loadSignals.map(signals => buildPlayerFormAnalysis(signals, wellnessByUid[signals.uid])),
    [loadSignals, wellnessByUid],
  );
  const summary = useMemo(() => summarizeSquadForm(analyses), [analyses]);
  // Depends on the signals alone, so new check-ins do not rebuild the alerts.
  const alerts = useMemo(() => buildLoadAlerts(loadSignals), [loadSignals]);
  return (
    <>
      <CoachSectionCard
        kicker="Banc de touche"
        title="État de forme de l’effectif"
        body="Charge, récupération déclarée et disponibilité. Pas de diagnostic médical."
      >
        <CoachKpiRow items={formFigures(summary)} />
        <FormTabs active={tab} onChange={setTab} />
      </CoachSectionCard>
      {tab === 'effectif' ? (
        <SquadTable
          analyses={analyses}
          pressedUid={pressedUid}
          onPress={uid => {
            // The local choice is set as well as reported, so the detail follows the press
            // whatever the caller does with the uid.
            setPressedUid(uid);
            onOpenPlayer?.(uid);
          }}
        />
      ) : (
        <BeforeMatch analyses={analyses} onOpenTraining={onOpenTraining} />
      )}
      <CoachLoadAlertsPanel alerts={alerts} />
    </>
  );
}

/**
 * Holds no state of its own: the active id comes from the panel, and the same comparison drives
 * the selection, the pill and the text, which keeps the three in step.
 */
function FormTabs({ active, onChange }: { active: TabId; onChange: (tab: TabId) => void }) {
  const tokens = useCoachTokens();
  return (
    <View role="tablist" style={styles.tabs}>
      {TABS.map(({ id, label }) => (
        <Chip
          key={id}
          role="tab"
          selected={id === active}
          onPress={() => onChange(id)}
          pillStyle={coachChipContainerStyle(id === active, tokens)}
        >
          <CoachText variant="caption" {...coachChipTextProps(id === active)}>
            {label}
          </CoachText>
        </Chip>
      ))}
    </View>
  );
}

interface TableProps {
  analyses: readonly PlayerFormAnalysis[];
  /**
   * Undefined until the first press, which leaves the choice of the detailed player to the
   * analyses.
   */
  pressedUid: string | undefined;
  onPress: (uid: string) => void;
}

/** Whoever was pressed, else the first who needs attention, also when the table has no room for them. */
const detailedOf = (analyses: readonly PlayerFormAnalysis[], pressedUid?: string) =>
  analyses.find(({ uid }) => uid === pressedUid) ??
  analyses.find(({ band }) => band === 'low' || band === 'watch') ??
  analyses[0];

/**
 * Draws the first rows of the squad and, below them, the detail of one player. The highlight
 * compares objects, which works because the detailed player is taken from the same array as the
 * rows.
 */
function SquadTable({ analyses, pressedUid, onPress }: TableProps) {
  const { soft } = useCoachTokens();
  // Searched in the full list: with 20 players and only the twentieth in the 'low' band, the
  // detail shows the twentieth and no row is highlighted. If a pressed player leaves the squad,
  // the search falls back to the first in 'low' or 'watch', then to the first of all. An empty
  // squad gives undefined and no detail.
  const detailed = detailedOf(analyses, pressedUid);
  return (
    <CoachLightPanel>
      <CoachText variant="caption" accent style={styles.kicker}>
        Joueur · Forme · Charge · Récup. · Dispo.
      </CoachText>
      {analyses.length === 0 && <CoachText muted>Aucun joueur dans l’effectif.</CoachText>}
      {analyses.slice(0, MOST_ROWS).map(player => (
        <PressableSpring
          key={player.uid}
          accessibilityRole="button"
          accessibilityState={{ selected: player === detailed }}
          aria-pressed={player === detailed}
          scaleTo={0.98}
          onPress={() => onPress(player.uid)}
          style={[styles.row, player === detailed && { backgroundColor: soft }]}
        >
          <BarredRow
            colour={BAND_COLOURS[player.band]}
            name={player.displayName}
            figure={formatFormScore(player.formScore)}
          >
            <View style={styles.facts}>
              <TonedText colour={BAND_COLOURS[player.band]}>{FORM_BAND_LABELS[player.band]}</TonedText>
              {[`Charge ${player.chargeLabel}`, `Récup. ${player.recoveryLabel}`, player.availabilityLabel].map(
                fact => (
                  <CoachText key={fact} variant="caption" muted>
                    {fact}
                  </CoachText>
                ),
              )}
            </View>
          </BarredRow>
        </PressableSpring>
      ))}
      {detailed && <Detail player={detailed} />}
    </CoachLightPanel>
  );
}

/**
 * Marked as a polite live region, so a screen reader can announce the new player after a press
 * without cutting off what it is saying.
 */
function Detail({ player: { displayName, watchPoints, trainingHints } }: { player: PlayerFormAnalysis }) {
  // Takes just the first watch point, and the line below the first hint; an empty list gives
  // undefined. With both, the watch point comes first and the hint follows in the accent colour.
  // With a hint alone, the hint takes the plain line and is not repeated, and with neither only
  // the heading remains.
  const [watchPoint] = watchPoints;
  const [hint] = trainingHints;
  const { elevated } = useCoachTokens();
  return (
    <View aria-live="polite" style={[styles.detail, { backgroundColor: elevated }]}>
      <CoachText variant="caption" accent style={styles.kicker}>{`Détail · ${displayName}`}</CoachText>
      {(watchPoint || hint) && <CoachText>{watchPoint ?? hint}</CoachText>}
      {watchPoint && hint && <CoachText accent>{hint}</CoachText>}
    </View>
  );
}

/**
 * Borrows its two props from the types above, so they cannot drift apart from what the panel
 * passes.
 */
function BeforeMatch({ analyses, onOpenTraining }: Pick<TableProps, 'analyses'> & Pick<Props, 'onOpenTraining'>) {
  // Remembered only while this tab is open, as leaving it unmounts the component; coming back
  // builds the insights again.
  const insights = useMemo(() => buildPreMatchFormInsights(analyses), [analyses]);
  return (
    <CoachSectionCard
      kicker="Préparation"
      title="Insights avant match"
      body="Croisement présences, minutes, charge récente et récupération déclarée. Prudence uniquement."
    >
      {insights.length === 0 && <CoachText muted>Donnée indisponible pour une analyse avant match.</CoachText>}
      {insights.map(({ uid, displayName, band, message }) => (
        <BarredRow key={uid} colour={BAND_COLOURS[band]} name={displayName}>
          <TonedText colour={BAND_COLOURS[band]}>{FORM_BAND_LABELS[band]}</TonedText>
          <CoachText variant="caption" muted>
            {message}
          </CoachText>
        </BarredRow>
      ))}
      {onOpenTraining && <CoachButton label="Adapter les entraînements" onPress={onOpenTraining} />}
    </CoachSectionCard>
  );
}

/**
 * A row's negative margin and its equal padding cancel out for the text, so names stay in line
 * with the panel while the highlight reaches a little past them on both sides.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: spacing.sm },
  kicker: { fontWeight: '700' },
  row: { marginHorizontal: -spacing.sm, paddingHorizontal: spacing.sm, borderRadius: radius.md },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  detail: { gap: spacing.xs, padding: spacing.md, borderRadius: radius.md },
});
