/*
 * Stands in for a sponsor page when there is no session: a brand block with the caller's message,
 * then two buttons, one that opens sponsor sign-up and one that opens sign-in. The component holds
 * no state and checks no session itself, so the caller decides when to render it. Both buttons
 * only hand over to the tab navigation, and what follows a successful sign-in is not handled here.
 */
import { StyleSheet } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabNavigation } from '@/navigation/tabNavigation';

/** In place of a sponsor's page while nobody is signed in. */
export function SponsorGuestGate({ message }: { message: string }) {
  // Both openers come from the navigation hook, so the gate must be rendered where
  // `useTabNavigation` works. The buttons wrap them in arrow functions, which keeps the press
  // event from being passed on as an argument; `openAuth` gets `'login'` to choose its mode.
  const { openSponsorSignup, openAuth } = useTabNavigation();
  // The scroll view keeps the buttons reachable when a long message or large text makes the
  // content taller than the screen.
  return (
    <PageScroll style={styles.ground} contentContainerStyle={styles.content}>
      <AnimatedEntrance kind="fadeUp" index={0} style={styles.intro}>
        <KorvelSymbol size={56} variant="sponsor" tone="white" />
        <KorvelText variant="eyebrow" style={styles.eyebrow}>
          Korvel Sponsor
        </KorvelText>
        <KorvelText accessibilityRole="header" style={styles.title}>
          Espace marque
        </KorvelText>
        <KorvelText style={styles.message}>{message}</KorvelText>
      </AnimatedEntrance>
      <AnimatedEntrance kind="fadeUp" index={1} style={styles.actions}>
        <PressableSpring
          accessibilityRole="button"
          scaleTo={0.98}
          haptic
          onPress={() => openSponsorSignup()}
          style={styles.signUp}
        >
          <KorvelText style={styles.signUpLabel}>Créer mon compte Sponsor</KorvelText>
        </PressableSpring>
        <PressableSpring
          accessibilityRole="button"
          scaleTo={0.98}
          onPress={() => openAuth('login')}
          style={styles.signIn}
        >
          <KorvelText style={styles.signInLabel}>Déjà un compte ? Se connecter</KorvelText>
        </PressableSpring>
      </AnimatedEntrance>
    </PageScroll>
  );
}

/**
 * `content` uses `flexGrow` rather than `flex`: short content is stretched to the full height and
 * centred, while taller content can still grow and scroll.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: SPONSOR_THEME.background },
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing.xl, paddingHorizontal: spacing.xl },
  intro: { alignItems: 'center', gap: spacing.sm },
  eyebrow: { letterSpacing: 2, color: SPONSOR_THEME.goldLight },
  title: { fontSize: 22, lineHeight: 28, fontWeight: '900', color: SPONSOR_THEME.text },
  message: { maxWidth: 300, textAlign: 'center', color: SPONSOR_THEME.textMuted },
  actions: { alignSelf: 'stretch', gap: spacing.sm },
  signUp: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primary,
  },
  signUpLabel: { fontWeight: '800', color: SPONSOR_THEME.onPrimary },
  signIn: { alignItems: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET },
  signInLabel: { fontSize: 14, fontWeight: '600', color: SPONSOR_THEME.textMuted },
});
