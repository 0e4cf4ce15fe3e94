/*
 * Shows a call button for a player and, while it is open, the family's numbers. The right to call
 * is checked with mayCallFamily before anything is drawn, so others get neither the button nor the
 * numbers. FamilyNumbers is mounted only while open, which means nothing is read until the first
 * press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useAuth } from '@/core/session/useAuth';
import { Icon } from '@/design/Icon';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { FamilyNumbers } from './FamilyNumbers';
import { mayCallFamily } from './mayCallFamily';

/** For a player's row that wraps: a button, and below the row the numbers that it opens. Only where the viewer may call. */
export function FamilyCall({ player }: { player?: PublicUser | null }) {
  const { profile } = useAuth();
  const { text, surfaceMuted } = useThemeColors();
  // Like the other hooks, it stands before the early return: player may arrive later, and the
  // number of hooks must not change between renders.
  const [isOpen, setOpen] = useState(false);
  if (!player || !mayCallFamily(profile, player)) return null;
  return (
    <>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`Contacts d’urgence de ${player.display_name}`}
        aria-expanded={isOpen}
        haptic
        onPress={() => setOpen(open => !open)}
        style={[styles.button, { backgroundColor: surfaceMuted }]}
      >
        <Icon name="call" size={18} color={text} />
      </PressableSpring>
      {isOpen && (
        <View style={styles.numbers}>
          <FamilyNumbers childUid={player.uid} childName={player.display_name} />
        </View>
      )}
    </>
  );
}

/**
 * The button and the numbers are returned side by side in a fragment, so both are children of the
 * caller's row. The full basis makes the numbers wrap to a line of their own there.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  numbers: { flexBasis: '100%' },
});
