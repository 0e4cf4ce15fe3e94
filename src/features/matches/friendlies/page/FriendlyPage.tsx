import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PageFrame, type PageFrameProps } from '@/design/page/Page';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { usePageColors } from './usePageColors';

/** The page frame of the friendlies. For a player it adds the player's backdrop, and provides their colours as the theme. */
export function FriendlyPage(frame: PageFrameProps) {
  const { colors, isJoueur } = usePageColors();
  const page = <PageFrame {...frame} background={isJoueur ? 'transparent' : undefined} />;
  return (
    <ShellColorsContext value={colors}>
      {isJoueur ? (
        <JoueurScreenChrome variant="minimal" hideHero>
          {page}
        </JoueurScreenChrome>
      ) : (
        page
      )}
    </ShellColorsContext>
  );
}

/** With a name, screen readers take what it holds as one thing. */
export function PageCard({ name, children }: { name?: string; children: ReactNode }) {
  const { surface, border } = useThemeColors();
  return (
    <View
      role={name ? 'group' : undefined}
      aria-label={name}
      style={[styles.card, { backgroundColor: surface, borderColor: border }]}
    >
      {children}
    </View>
  );
}

export const PageSpinner = () => (
  <ActivityIndicator aria-label="Chargement" color={useThemeColors().textMuted} style={pageStyles.notice} />
);

export const pageStyles = StyleSheet.create({
  column: PAGE_COLUMN,
  list: { gap: spacing.md, paddingBottom: spacing.xl },
  block: { gap: spacing.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  notice: { paddingVertical: spacing.xl, textAlign: 'center' },
});

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
});
