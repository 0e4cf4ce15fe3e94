/*
 * Draws the pressable row that leads to the president's pole. The shell's navigation both decides
 * whether the row exists and supplies what a press does, so the component needs no props.
 */
import { View } from 'react-native';
import { Icon } from '@/design/Icon';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceElevated } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PressableSpring } from '@/motion/PressableSpring';

/** Renders nothing unless the shell offers this account the president's pole. */
export function ClubPresidentRow() {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // Held in a constant so that the null check below still counts inside the press handler. The
  // handler calls it without arguments, which keeps the press event out.
  const openPresident = useClubShellNav()?.openPresident;
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!openPresident) return null;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Ouvrir le Pôle Président"
      haptic
      onPress={() => openPresident()}
      style={styles.row}
    >
      <View style={styles.bar} />
      <View style={styles.texts}>
        <ClubText style={styles.label}>Pôle Président</ClubText>
        <ClubText variant="caption" muted>
          Direction · stratégie · cockpit
        </ClubText>
      </View>
      <Icon name="chevron-forward" size={16} color={tokens.faint} />
    </PressableSpring>
  );
}

/**
 * The bar is positioned absolutely, so it runs the full height of the left edge without taking
 * room from the texts, and overflow keeps it within the row's outline.
 */
const stylesOf = clubStyles(tokens => ({
  row: {
    ...clubSurfaceElevated(tokens),
    flexDirection: 'row',
    alignItems: 'center',
    padding: clubSpace.lg,
    overflow: 'hidden',
  },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3, backgroundColor: tokens.pitch },
  texts: { flex: 1, gap: clubSpace.xxs },
  label: { fontWeight: '700' },
}));
