import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PageFrame, type PageFrameProps } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { usePageColors } from '@/kits/player/look/usePageColors';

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

/** With a name, screen readers treat the card's content as one group. */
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

/** What a list of friendlies says when it is empty. */
export const EmptyNotice = ({ text }: { text: string }) => (
  <KorvelText muted style={pageStyles.notice}>
    {text}
  </KorvelText>
);

export const pageStyles = StyleSheet.create({
  block: { gap: spacing.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  notice: { paddingVertical: spacing.xl, textAlign: 'center' },
});

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
});
