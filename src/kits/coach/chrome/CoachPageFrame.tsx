import { createContext, type PropsWithChildren, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { spacing } from '@/design/tokens';
import { CoachText } from '../components/CoachText';
import type { CoachPageIdentity } from '../look/coachPageIdentity';
import { useCoachTokens } from '../look/useCoachTheme';

const IdentityContext = createContext<CoachPageIdentity | undefined>(undefined);

/** That of the nearest frame. */
export const useCoachPageIdentity = (): CoachPageIdentity | undefined => useContext(IdentityContext);

type Props = PropsWithChildren<{ identity?: CoachPageIdentity; showHero?: boolean }>;

/** A wash of the accent behind a page, which also tells the page who it is. */
export function CoachPageFrame({ identity, showHero = false, children }: Props) {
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
  wash: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  hero: { gap: spacing.xs, padding: spacing.lg },
});
