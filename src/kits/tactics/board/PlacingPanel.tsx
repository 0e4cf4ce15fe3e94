/*
 * Guides the coach through the lines: how full the current one is, a chip for each, moves for the
 * selected player, and the candidates. Changes of line and moves off the pitch go through `run`,
 * while picked cards go through `onPick`. The panel holds no board state of its own. Its counts
 * are taken from the places at every render, so they can't drift from the pitch.
 */
import { memo, useDeferredValue, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip, ChipStrip } from '@/design/Chip';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsPanel } from '../skin/SmartTacticsPanel';
import { SmartTacticsPressable } from '../skin/SmartTacticsPressable';
import { SmartTacticsAccentText, SmartText } from '../skin/SmartText';
import { useSmartTacticsTheme } from '../skin/smartTacticsTheme';
import { type Board, type BoardMove, moveSelectedTo, openStage } from './boardMoves';
import { type BoardStage, filledIn } from './boardRules';
import { CandidateRow } from './CandidateRow';
import { StageProgress } from './StageProgress';

interface Props {
  board: Board;
  stage: BoardStage;
  /**
   * Takes a function rather than a finished move, so that the move is worked out from the board
   * `run` hands over, not from the one captured at render.
   */
  run: (move: (board: Board) => BoardMove) => void;
  onPick: (uid: string) => void;
}

/** One line at a time: how far it is, and who could take its places. */
export function PlacingPanel({ board, stage, run, onPick }: Props) {
  const { t } = useTranslation();
  const { stages, players, selection } = board;
  const filled = filledIn(stage, players.places);
  // The pitch answers the tap first, and the cards follow.
  const { bench, pool } = players;
  const { uid } = selection;
  // `useDeferredValue` compares by identity, so the memo is needed: a fresh object at each render
  // would set off a deferred render each time. Bundling the four values also keeps the lists, the
  // line and the selection in step with one another.
  const shown = useDeferredValue(useMemo(() => ({ bench, pool, stage, selectedUid: uid }), [bench, pool, stage, uid]));
  // `selection.stage` counts from 0, so the attack of a 4-4-2 reads "Poser · 1/4". With one of its
  // two places filled, the caption begins with "1/2" and the bar gets a share of 0.5.
  return (
    <SmartTacticsPanel style={styles.panel}>
      <View>
        <SmartText variant="eyebrow" muted>{`Poser · ${selection.stage + 1}/${stages.length}`}</SmartText>
        <SmartText variant="section" accessibilityRole="header">
          {stage.label}
        </SmartText>
        <SmartText variant="caption" muted>
          {`${filled}/${stage.count} — tape une carte pour la poser sur le terrain`}
        </SmartText>
      </View>
      <StageProgress share={filled / stage.count} label={stage.label} />
      <ChipStrip role="radiogroup" aria-label="Ligne à composer">
        {stages.map((each, index) => (
          <StageChip
            key={each.key}
            index={index}
            label={`${each.short} · ${each.label}`}
            isActive={index === selection.stage}
            isFull={filledIn(each, players.places) === each.count}
            run={run}
          />
        ))}
      </ChipStrip>
      {selection.uid && (
        <View style={styles.moves}>
          <Move label="→ Banc de touche" onPress={() => run(now => moveSelectedTo(now, 'bench'))} />
          <Move label={`→ ${t('smartTactics.pool')}`} onPress={() => run(now => moveSelectedTo(now, 'pool'))} />
        </View>
      )}
      <CandidateRow {...shown} cardOf={board.cardOf} onPick={onPick} />
    </SmartTacticsPanel>
  );
}

/**
 * Carries no uid: the action passed in finds the selected player on the board.
 */
function Move({ label, onPress }: { label: string; onPress: () => void }) {
  const { accent } = useSmartTacticsTheme();
  return (
    <SmartTacticsPressable onPress={onPress} style={[styles.move, { borderColor: accent }]}>
      <SmartTacticsAccentText variant="caption">{label}</SmartTacticsAccentText>
    </SmartTacticsPressable>
  );
}

interface StageChipProps extends Pick<Props, 'run'> {
  index: number;
  label: string;
  isActive: boolean;
  isFull: boolean;
}

/**
 * With a stable `run`, the memo limits a change of line to the chip that was active and the one
 * that becomes so.
 */
const StageChip = memo(({ index, label, isActive, isFull, run }: StageChipProps) => {
  const { ctaBg, ctaText, ready, border, surface, muted, ink } = useSmartTacticsTheme();
  // Gives border, background and text colour, in that order. Being active comes before being full,
  // so a full line that is also the current one shows the active colours.
  const colours = () => {
    if (isActive) return [ctaBg, ctaBg, ctaText] as const;
    return isFull ? ([ready, 'rgba(61,220,151,0.14)', ink(ready)] as const) : ([border, surface, muted] as const);
  };
  const [borderColor, backgroundColor, color] = colours();
  return (
    <Chip
      role="radio"
      selected={isActive}
      onPress={() => run(() => openStage(index))}
      pillStyle={{ borderColor, backgroundColor }}
    >
      <SmartText variant="caption" style={[styles.chip, { color }]}>
        {label}
      </SmartText>
    </Chip>
  );
});

const styles = StyleSheet.create({
  panel: { gap: spacing.md, flexGrow: 1, flexShrink: 1 },
  moves: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  move: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: 22,
  },
  chip: { fontWeight: '800' },
});
