import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { TabScreenShell } from '@/design/TabScreenShell';
import { spacing } from '@/design/tokens';
import { ShellColorsContext } from '@/design/useThemedScreen';

interface Props {
  caption: string;
  title: string;
  subtitle?: string;
  onBack: () => void;
  /** Buttons that stay in sight. */
  footer: ReactNode;
  children: ReactNode;
}

/** The frame of a player's page. Its cards are dark, so it is too, also in a coach's light shell. */
export const PlayerPageFrame = ({ caption, title, subtitle, onBack, footer, children }: Props) => (
  <ShellColorsContext value={undefined}>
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

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingBottom: spacing.xl },
  footer: { ...PAGE_COLUMN, flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.sm },
});
