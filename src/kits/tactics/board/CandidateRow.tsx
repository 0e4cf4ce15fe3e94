/*
 * Lists the bench and the rest of the squad in one horizontal strip, ordered by `candidatesFor`
 * for the current stage, and reports the uid of the one picked. It changes no list itself:
 * `onPick` goes to the parent, and new lists come back as props. A change of line scrolls the
 * strip back to its start.
 */
import { memo, useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';
import { radius, spacing } from '@/design/tokens';
import { SmartPlayerCard } from '../card/SmartPlayerCard';
import { SmartTacticsPanel } from '../skin/SmartTacticsPanel';
import { SmartTacticsPressable } from '../skin/SmartTacticsPressable';
import { SmartText } from '../skin/SmartText';
import { useSmartTacticsTheme } from '../skin/smartTacticsTheme';
import type { Board } from './boardMoves';
import { type BoardPlayers, type BoardStage, candidatesFor } from './boardRules';

interface Props extends Pick<BoardPlayers, 'bench' | 'pool'>, Pick<Board, 'cardOf'> {
  stage: BoardStage;
  selectedUid?: string;
  onPick: (uid: string) => void;
}

type Candidate = ReturnType<typeof candidatesFor>[number];

const keyOf = ({ player }: Candidate) => player.uid;
const Gap = () => <View style={styles.gap} />;

/** The squad beside the pitch. Those who fit the line come first. */
export const CandidateRow = memo(({ bench, pool, cardOf, stage, selectedUid, onPick }: Props) => {
  // `cardOf` is a dependency too, so a parent that passes a new function at each render would make
  // this run again each time.
  const candidates = useMemo(() => candidatesFor({ bench, pool }, stage, cardOf), [bench, pool, stage, cardOf]);

  // Null while the message for an empty list is shown, hence the optional call below. The effect
  // watches `stage.key` alone, so a pick within the same line keeps the scroll position.
  const row = useRef<FlatList<Candidate>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another line begins with its own players
  useEffect(() => row.current?.scrollToOffset({ offset: 0, animated: false }), [stage.key]);

  // Has to stay below the hooks, which must run in the same order at every render.
  if (candidates.length === 0)
    return (
      <SmartText variant="caption" muted>
        Aucun joueur disponible
      </SmartText>
    );
  // `extraData` tells the list that its rows also depend on the selection, which isn't part of
  // `data`.
  return (
    <FlatList
      ref={row}
      horizontal
      data={candidates}
      keyExtractor={keyOf}
      extraData={selectedUid}
      renderItem={({ item: { player, fits } }) => (
        <CandidateCard
          player={player}
          card={cardOf(player.uid)}
          fits={fits}
          isSelected={player.uid === selectedUid}
          onPick={onPick}
        />
      )}
      ItemSeparatorComponent={Gap}
      initialNumToRender={4}
      windowSize={3}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
    />
  );
});

interface CardProps {
  player: TacticalSlot;
  card?: SmartPlayerCardData;
  fits: boolean;
  isSelected: boolean;
  onPick: (uid: string) => void;
}

/**
 * Shows the full card if there is one and only the name otherwise, with the same action on both. A
 * player who doesn't fit the line is faded but can still be picked.
 */
const CandidateCard = memo(({ player, card, fits, isSelected, onPick }: CardProps) => {
  const { coach, accent } = useSmartTacticsTheme();
  const pick = () => onPick(player.uid);
  // The border keeps its width and only changes colour, so selecting a card doesn't shift its
  // neighbours.
  return (
    <View
      style={[
        styles.candidate,
        coach && styles.coach,
        !fits && styles.misfit,
        { borderColor: isSelected ? accent : 'transparent' },
      ]}
    >
      {card ? (
        <SmartPlayerCard card={card} compact asRatingCard={!coach} onPress={pick} />
      ) : (
        <SmartTacticsPressable onPress={pick}>
          <SmartTacticsPanel>
            <SmartText>{player.display_name}</SmartText>
          </SmartTacticsPanel>
        </SmartTacticsPressable>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  gap: { width: spacing.sm },
  candidate: { padding: 2, borderWidth: 2, borderRadius: radius.lg },
  coach: { width: 168 },
  misfit: { opacity: 0.4 },
});
