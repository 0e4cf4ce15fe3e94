/*
 * Fills a player's page with an icon, a title, a message and one button that leaves. The chrome
 * gets the title too but keeps its hero hidden, so the title is drawn here, once, as the page's
 * header. The colours come from the theme of the session.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabCommands } from '@/navigation/tabNavigation';
import { useJoueurSecondaryTabBack } from '@/navigation/useJoueurSecondaryTabBack';
import { JoueurScreenChrome } from './JoueurScreenChrome';

interface Props {
  title: string;
  message: string;
  icon?: IconName;
  /** For the page's hero, which this page keeps hidden. */
  kicker?: string;
  /** Without it, "Retour" leads to the tab before, or to the Plus menu. */
  onBack?: () => void;
}

/** Stands in for a feature that the platform has switched off. */
export function JoueurUnavailableScreen({ title, message, icon = 'lock', kicker = 'Korvel', onBack }: Props) {
  const { accent, surface, inkMuted } = useJoueurTheme();
  const { setActiveTab } = useTabCommands();
  const tabBack = useJoueurSecondaryTabBack();
  // Text and icon use this ink, while the borders use the accent itself at 27 % opacity.
  const ink = accentInk(accent);
  // The choice is made anew on each render, so it follows showBack when that changes. The last way
  // needs no earlier tab, which gives the button a target in each case. The press calls leave
  // without arguments, so a caller's onBack doesn't receive the press event.
  const leave = onBack ?? (tabBack.showBack ? tabBack.onBack : () => setActiveTab('plus'));
  return (
    <JoueurScreenChrome variant="page" kicker={kicker} title={title} hideHero>
      <View style={styles.page}>
        <View style={[styles.plate, { backgroundColor: surface, borderColor: withAlpha(accent, 0.27) }]}>
          <Icon name={icon} size={44} color={ink} />
        </View>
        <KorvelText variant="title" accessibilityRole="header" style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText style={[styles.message, { color: inkMuted }]}>{message}</KorvelText>
        <PressableSpring
          accessibilityRole="button"
          haptic
          onPress={() => leave()}
          style={[styles.back, { borderColor: withAlpha(accent, 0.27), backgroundColor: surface }]}
        >
          <KorvelText style={[styles.backLabel, { color: ink }]}>Retour</KorvelText>
        </PressableSpring>
      </View>
    </JoueurScreenChrome>
  );
}

/**
 * The button has a least height and no fixed one, so larger text can stretch it; the message wraps
 * at 320 to keep its lines short.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing.xl },
  plate: { padding: spacing.xl, marginBottom: spacing.sm, borderWidth: 1, borderRadius: 28 },
  title: { fontWeight: '900', textAlign: 'center' },
  message: { maxWidth: 320, textAlign: 'center' },
  back: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.xl,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  backLabel: { fontWeight: '800' },
});
