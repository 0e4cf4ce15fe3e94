/*
 * Frames a professional player's tab: a flat tab shell holds the heading texts, and a scroll
 * inside it puts the player's display name above the tab's own content. The refresh props go
 * straight on to the scroll, which is tinted with the accent of the player's theme.
 */
import type { ReactNode } from 'react';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { TabScreenShell } from '@/navigation/TabScreenShell';

interface Props {
  caption: string;
  title: string;
  subtitle: string;
  profile: User;
  /**
   * Optional together with onRefresh, so a tab can use the frame without offering a refresh.
   */
  refreshing?: boolean;
  onRefresh?: () => void;
  children: ReactNode;
}

/** The frame of a professional player's tabs. */
export function ProPlayerShell({ caption, title, subtitle, profile, refreshing, onRefresh, children }: Props) {
  const { accent } = usePlayerThemeColors();
  return (
    <TabScreenShell flat caption={caption} title={title} subtitle={subtitle}>
      <RefreshableScroll refreshing={refreshing} onRefresh={onRefresh} tint={accent} button="corner">
        <KorvelText variant="caption">{profile.display_name}</KorvelText>
        {children}
      </RefreshableScroll>
    </TabScreenShell>
  );
}
