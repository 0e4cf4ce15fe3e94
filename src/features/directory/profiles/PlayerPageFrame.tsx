/*
 * Lays out a player's page as a titled shell with a back button, a scrolling body and a row of
 * buttons under it. The footer sits beside the scroll area, not in it, so it holds still while the
 * children move. The shell colours from above are handed on unchanged, unless the coach theme is
 * light, when everything inside gets undefined instead.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { TabScreenShell } from '@/navigation/TabScreenShell';

interface Props {
  caption: string;
  title: string;
  subtitle?: string;
  onBack: () => void;
  /** Buttons that stay in sight. */
  footer: ReactNode;
  children: ReactNode;
}

/** The frame of a player's page. Its cards are dark, so a coach's light colours end here. */
export function PlayerPageFrame({ caption, title, subtitle, onBack, footer, children }: Props) {
  // Read above the provider rendered below, so this is the surrounding shell's value. The provider
  // stays in the tree in both cases and just changes value, so a theme switch doesn't remount the
  // page.
  const colors = useContext(ShellColorsContext);
  const { isLight } = useCoachTokens();
  return (
    <ShellColorsContext value={isLight ? undefined : colors}>
      <TabScreenShell
        flat
        caption={caption}
        title={title}
        subtitle={subtitle}
        left={<ScreenBackButton onPress={onBack} />}
      >
        <PageScroll contentContainerStyle={styles.content}>{children}</PageScroll>
        <View style={styles.footer}>{footer}</View>
      </TabScreenShell>
    </ShellColorsContext>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingBottom: spacing.xl },
  footer: { ...PAGE_COLUMN, flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.sm },
});
