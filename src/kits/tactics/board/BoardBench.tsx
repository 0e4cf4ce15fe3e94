/*
 * Shows the substitutes as a strip of pressable seats, or a line of text when there are none. The
 * parent owns the list, the selection and the player cards; the bench looks up a card for each
 * player and hands it to the seat, which reports a press by the player's uid. Both components read
 * the same theme, whose `coach` flag switches the bench between a bordered panel and a plain
 * block, and changes how an unselected seat is ringed.
 */
import { StyleSheet, View } from 'react-native';
import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { MemberAvatar } from '@/design/MemberAvatar';
import { radius, spacing } from '@/design/tokens';
import { SmartTacticsPressable } from '../skin/SmartTacticsPressable';
import { SmartText } from '../skin/SmartText';
import { readinessTone, useSmartTacticsTheme } from '../skin/smartTacticsTheme';
import { shortName } from './boardRules';

const SEAT = 40;
const FIRST_NUMBER = 12;
/**
 * Stands in for a missing readiness and for a missing overall rating alike, so a player without a
 * card shows 70.
 */
const UNRATED = 70;

interface Props {
  /**
   * The order sets the numbers: three players get 12, 13 and 14, and removing the first makes the
   * second number 12. Each uid is a React key and must occur once.
   */
  bench: readonly TacticalSlot[];
  /**
   * Called for every player on each render, so it should be a cheap lookup. It may return
   * undefined, and the seat then falls back to defaults.
   */
  cardOf: (uid: string) => SmartPlayerCardData | undefined;
  selectedUid?: string;
  /**
   * Only picks the text of an empty bench. Presses reach `onPress` either way, so the parent
   * decides what they do.
   */
  isReadOnly: boolean;
  onPress: (uid: string) => void;
}

/** The substitutes on the touch line, numbered from 12. */
export function BoardBench({ bench, cardOf, selectedUid, isReadOnly, onPress }: Props) {
  const { coach, benchGradient, border, muted } = useSmartTacticsTheme();
  return (
    <KorvelGradient
      colors={benchGradient}
      style={[styles.bench, coach ? [styles.panel, { borderColor: border }] : styles.inStadium]}
    >
      <View style={styles.header}>
        <Icon name="people" size={16} color={muted} />
        <SmartText variant="caption" accessibilityRole="header" style={styles.title}>
          Banc de touche
        </SmartText>
        <SmartText variant="caption" muted>{`${bench.length} remp.`}</SmartText>
      </View>
      {bench.length === 0 ? (
        <SmartText variant="caption" muted>
          {isReadOnly ? 'Aucun remplaçant publié.' : 'Vide — sélectionne un titulaire puis « Banc de touche »'}
        </SmartText>
      ) : (
        <ChipStrip>
          {bench.map((player, index) => (
            <Seat
              key={player.uid}
              player={player}
              number={FIRST_NUMBER + index}
              card={cardOf(player.uid)}
              isSelected={player.uid === selectedUid}
              onPress={onPress}
            />
          ))}
        </ChipStrip>
      )}
    </KorvelGradient>
  );
}

interface SeatProps {
  player: TacticalSlot;
  number: number;
  card?: SmartPlayerCardData;
  isSelected: boolean;
  onPress: (uid: string) => void;
}

function Seat({ player, number, card, isSelected, onPress }: SeatProps) {
  const theme = useSmartTacticsTheme();
  const { coach, accent, border, elevated, foreground, ink } = theme;
  // The ring of an unselected seat: the plain border colour in the coach look, otherwise a tone
  // for the player's readiness. `??` replaces just a missing value, so a readiness of 0 is kept
  // and not shown as 70. Selection overrides both with the accent.
  const resting = coach ? border : readinessTone(card?.readiness_pct ?? UNRATED, theme);
  return (
    <SmartTacticsPressable
      accessibilityLabel={`Remplaçant ${number} : ${player.display_name}`}
      onPress={() => onPress(player.uid)}
      style={styles.seat}
    >
      <MemberAvatar
        name={shortName(player.display_name)}
        photoUrl={card?.photo_url}
        size={SEAT}
        colour={foreground}
        style={[styles.photo, { borderColor: isSelected ? accent : resting, backgroundColor: elevated }]}
      />
      <SmartText variant="caption" numberOfLines={1} style={styles.name}>
        {`${number} ${shortName(player.display_name)}`}
      </SmartText>
      <SmartText variant="caption" style={[styles.name, { color: ink(accent) }]}>
        {card?.overall ?? UNRATED}
      </SmartText>
    </SmartTacticsPressable>
  );
}

/**
 * A name is limited to the seat's width of 72 and to one line, so a long one is cut off instead of
 * widening the strip.
 */
const styles = StyleSheet.create({
  bench: { gap: spacing.sm, padding: spacing.md },
  panel: { borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.lg },
  inStadium: { marginTop: spacing.sm },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, fontWeight: '800' },
  seat: { alignItems: 'center', width: 72 },
  photo: { borderWidth: 2, borderRadius: radius.pill },
  name: { maxWidth: 72, fontSize: 11 },
});
