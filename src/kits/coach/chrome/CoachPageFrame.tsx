/*
 * Wraps a page in the coach's background and shares the page's identity with whatever is rendered
 * inside. The title and support text are drawn here only on request; otherwise descendants read
 * them through the hook and show them in their own way.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { spacing } from '@/design/tokens';
import { CoachText } from '../components/CoachText';
import type { CoachPageIdentity } from '../look/coachPageIdentity';
import { useCoachTokens } from '../look/useCoachTheme';

/**
 * Undefined both outside a frame and inside one without an identity, so readers need a fallback.
 * An inner frame without an identity hides that of an outer one.
 */
const IdentityContext = createContext<CoachPageIdentity | undefined>(undefined);

/** The identity from the nearest `CoachPageFrame`. */
export const useCoachPageIdentity = (): CoachPageIdentity | undefined => useContext(IdentityContext);

/**
 * `showHero` has no effect without an `identity`.
 */
type Props = PropsWithChildren<{ identity?: CoachPageIdentity; showHero?: boolean }>;

/** Tints a page's background with the accent, and provides the page's identity by context. */
export function CoachPageFrame({ identity, showHero = false, children }: Props) {
  // The gradient ends in `bg`, the colour already behind it, so it fades out without an edge.
  const { soft, bg } = useCoachTokens();
  return (
    <IdentityContext value={identity}>
      <View style={[styles.fill, { backgroundColor: bg }]}>
        <KorvelGradient colors={[soft, bg]} {...DOWNWARD} style={styles.wash} />
        {showHero && identity && (
          <View style={styles.hero}>
            <CoachText variant="hero" accessibilityRole="header">
              {identity.title}
            </CoachText>
            <CoachText muted>{identity.support}</CoachText>
          </View>
        )}
        <View style={styles.fill}>{children}</View>
      </View>
    </IdentityContext>
  );
}

/**
 * `wash` is out of the layout and ignores touches, so it neither moves the content nor blocks it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  wash: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  hero: { gap: spacing.xs, padding: spacing.lg },
});
