/*
 * Draws the published board read-only with a strip of player names below it, or a waiting card
 * while there is no board. Pressing a name changes which player the board highlights. That choice
 * is local state and touches neither the line-up nor anything stored.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { Chip, ChipStrip } from '@/design/Chip';
import { withAlpha } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { SmartTacticsBoard } from '@/kits/tactics/board/SmartTacticsBoard';
import type { PublishedBoard } from './playerHomeRules';

/**
 * Starters come first in the list, so a long bench is what gets cut: eleven starters leave room
 * for five names from it.
 */
const MOST_NAMES = 16;

interface Props {
  matchId: string | undefined;
  board: PublishedBoard | undefined;
  cards: readonly SmartPlayerCardData[];
  /** The player's own. */
  uid: string;
}

/** The coach's eleven, to look at. */
export function PublishedLineup({ matchId, board, cards, uid }: Props) {
  const { accent } = useJoueurTheme();
  // The uid only sets the first value, and later props don't reset it. The home page keys this
  // component by match id, so another match starts with the player's own place again.
  const [highlighted, setHighlighted] = useState(uid);
  if (!board)
    return (
      <JoueurSectionCard
        kicker="COMPOSITION D'ÉQUIPE"
        title="En attente du coach"
        body="Le XI n’est pas encore publié pour le prochain match. Tu le verras ici en lecture seule dès validation du coach."
      />
    );

  const names = [...board.starters, ...board.bench].slice(0, MOST_NAMES);
  // Changes with the match, with a starter or with their order. A change on the bench alone leaves
  // it the same.
  const seedKey = `tactics-home|${matchId}|${board.starters.map(starter => starter.uid).join(',')}`;
  return (
    <JoueurSectionCard kicker="COMPOSITION D'ÉQUIPE" title={board.formation} style={styles.card}>
      <SmartTacticsBoard readOnly {...board} cards={cards} seedKey={seedKey} highlightUid={highlighted} />
      <ChipStrip role="radiogroup" aria-label="Joueurs">
        {names.map(player => {
          const isOwn = player.uid === uid;
          // The player's own name stays marked while another is highlighted, so they can find
          // themselves again. Only the highlighted one counts as selected.
          const isMarked = isOwn || player.uid === highlighted;
          return (
            <Chip
              key={player.uid}
              role="radio"
              selected={player.uid === highlighted}
              accessibilityLabel={isOwn ? 'Toi' : player.display_name}
              onPress={() => setHighlighted(player.uid)}
              pillStyle={[
                { borderColor: isMarked ? accent : JOUEUR_SITE.border },
                isOwn && { backgroundColor: withAlpha(accent, 0.14) },
              ]}
            >
              <KorvelText variant="caption" accent={isMarked}>
                {isOwn ? 'Toi' : player.display_name.trim().split(/\s+/)[0]}
              </KorvelText>
            </Chip>
          );
        })}
      </ChipStrip>
    </JoueurSectionCard>
  );
}

// The board draws its own frame and needs the width.
const styles = StyleSheet.create({ card: { paddingHorizontal: 0, backgroundColor: 'transparent', borderWidth: 0 } });
