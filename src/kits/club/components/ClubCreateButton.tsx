/*
 * A round accent button that opens the shell's create sheet through `useClubShellNav`. It renders
 * nothing without a shell navigation or from the wide breakpoint up, so a header can hold it
 * without checking either.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { useClubShellNav } from '../ClubShellNavProvider';
import { clubChrome, clubRadius } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

/** Opens the sheet of what a club can create. It stands in a phone's headers. */
export function ClubCreateButton() {
  const nav = useClubShellNav();
  const { accent, onAccent } = useClubTokens();
  const isWide = useWindowDimensions().width >= clubChrome.wideBreakpoint;
  // Stays below the three hooks: the window can cross the breakpoint while this is mounted, and
  // React needs the same hooks on every render.
  if (!nav || isWide) return null;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Créer — actions"
      scaleTo={0.92}
      haptic
      onPress={() => nav.openCreate()}
      style={styles.target}
    >
      <View style={[styles.face, { backgroundColor: accent }]}>
        <Icon name="add" size={22} color={onAccent} />
      </View>
    </PressableSpring>
  );
}

/**
 * The disc drawn is smaller than the `TOUCH_TARGET` square that takes the press.
 */
const FACE = 36;
const centred = { alignItems: 'center', justifyContent: 'center', borderRadius: clubRadius.pill } as const;

const styles = StyleSheet.create({
  target: { ...centred, width: TOUCH_TARGET, height: TOUCH_TARGET },
  face: { ...centred, width: FACE, height: FACE },
});
