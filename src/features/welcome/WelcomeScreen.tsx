/*
 * Draws the welcome page: name, tagline and one sentence, then either the state of the connection
 * or a notice about the configuration, depending on `isFirebaseConfigured`.
 */
import { lazy, Suspense } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { isFirebaseConfigured } from '@/core/backend/app';
import { colors, KORVEL_TAGLINE, spacing, typography } from '@/design/tokens';
import { KorvelConfigNotice } from '@/features/configuration/KorvelConfigNotice';

/**
 * Loaded when first rendered, so the page appears without waiting for it, and an unconfigured app
 * doesn't load it from here. `lazy` needs that module's default export. The `Suspense` fallback is
 * empty, so the line simply appears once loaded.
 */
const ConnectionStatus = lazy(() => import('./ConnectionStatus'));

export function WelcomeScreen() {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text accessibilityRole="header" style={styles.name}>
        Korvel
      </Text>
      <Text style={styles.tagline}>{KORVEL_TAGLINE}</Text>
      <Text style={styles.text}>Tout le football, du premier entraînement au match du dimanche.</Text>
      {isFirebaseConfigured() ? (
        <Suspense fallback={null}>
          <ConnectionStatus />
        </Suspense>
      ) : (
        <KorvelConfigNotice blockingOnly />
      )}
    </ScrollView>
  );
}

/**
 * `flexGrow` with `justifyContent` centres the content on a tall screen, yet lets it scroll when
 * it is longer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    gap: spacing.lg,
    width: '100%',
    maxWidth: 560,
    padding: spacing.xl,
  },
  name: { color: colors.text, fontFamily: typography.brandFamily, fontSize: 44 },
  tagline: { color: colors.accent, fontFamily: typography.fontFamily, fontSize: 12, letterSpacing: 2 },
  text: { color: colors.textSecondary, fontFamily: typography.fontFamily, fontSize: 17, lineHeight: 26 },
});
