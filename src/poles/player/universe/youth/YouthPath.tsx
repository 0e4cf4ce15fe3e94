/*
 * Draws a sideways scroll of place cards joined by small tilted bars, with one card marked as
 * selected. The level gives a number of open places, and a card's position in `places` decides
 * whether it's among them, so the order of that list matters as much as its content. A press marks
 * the card, gives the game feedback and passes the place to `onOpen`, which alone decides where
 * that leads.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { accentInk, blendHex, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { openPlaceCount, type YouthPlace } from './youthWorld';

interface Props {
  places: readonly YouthPlace[];
  level: number;
  identity: JoueurPageIdentity;
  onOpen: (place: YouthPlace) => void;
}

/** A winding trail of places, which light up with the levels. */
export function YouthPath({ places, level, identity, onOpen }: Props) {
  const { accent } = useJoueurTheme();
  // Only a visual mark, kept here and not reported to the parent except through `onOpen`. It
  // starts on `terrain` at any level.
  const [selected, setSelected] = useState<YouthPlace['id']>('terrain');
  const openCount = openPlaceCount(level);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.trail}>
      {places.map((place, index) => {
        // Places open from the start of the list. At level 3 the count is floor(3 / 2) + 2 = 3, so
        // indexes 0 to 2 are open and the rest show a lock. This changes the look and the spoken
        // label only: a closed card still takes presses.
        const isOpen = index < openCount;
        // The selected colours come last in the style list, so they win over those of a closed
        // card, whose dashed border stays.
        const isSelected = place.id === selected;
        // Even indexes get the extra top margin and sit lower than odd ones, which makes the trail
        // wind. The bars follow the same parity: the one before index 1 turns by -12deg and rises
        // to the higher card, and the next falls by 12deg. Change both together.
        const lift = { marginTop: index % 2 ? 0 : 16 };
        return (
          <View key={place.id} style={styles.step}>
            {index > 0 && (
              <View
                style={[
                  styles.bridge,
                  { transform: [{ rotate: index % 2 ? '-12deg' : '12deg' }] },
                  { backgroundColor: isOpen ? accent : identity.border },
                ]}
              />
            )}
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={`${place.label}, ${place.hint}${isOpen ? '' : ', bientôt dans ton parcours'}`}
              aria-selected={isSelected}
              scaleTo={0.95}
              haptic
              onPress={() => {
                setSelected(place.id);
                joueurGamePress();
                onOpen(place);
              }}
              style={[
                styles.place,
                lift,
                { backgroundColor: identity.elevated, borderColor: withAlpha(accent, 0.53) },
                !isOpen && [styles.closed, { borderColor: identity.border }],
                isSelected && { backgroundColor: blendHex(identity.elevated, accent, 0.18), borderColor: accent },
              ]}
            >
              <Icon
                name={isOpen ? place.icon : 'lock'}
                size={28}
                color={isOpen || isSelected ? accentInk(accent) : identity.inkMuted}
              />
              <KorvelText variant="caption" style={[styles.label, { color: identity.ink }]}>
                {place.label}
              </KorvelText>
              <KorvelText variant="caption" style={[styles.hint, { color: identity.inkMuted }]}>
                {place.hint}
              </KorvelText>
            </PressableSpring>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  trail: { paddingVertical: spacing.xs },
  step: { flexDirection: 'row', alignItems: 'center' },
  bridge: { width: 18, height: 6, borderRadius: 3 },
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: 92,
    minHeight: 96,
    marginBottom: 16,
    padding: spacing.sm,
    borderWidth: 2.5,
    borderRadius: radius.xl,
  },
  closed: { backgroundColor: '#101016', borderStyle: 'dashed' },
  label: { fontSize: 13, fontWeight: '900' },
  hint: { fontSize: 11, lineHeight: 14 },
});
