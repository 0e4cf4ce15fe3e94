/*
 * Draws the player's card for the hub, with the share of the profile that is filled in. The stats
 * are derived from the profile, while the club name and the completion come from the hub data. A
 * low window gets the compact card, which carries the percentage as a label; otherwise the full
 * card stands above a progress bar of the same width.
 */
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { User } from '@/core/records/user';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { userToKorvelCard } from '@/kits/player/card/cardMappers';
import { PlayerShieldCard, resolvePlayerShieldWidth } from '@/kits/player/card/PlayerShieldCard';
import { PlayerShieldCardCompact } from '@/kits/player/card/PlayerShieldCardCompact';
import { shieldFiguresOf } from '@/kits/player/card/shieldFigures';
import { PlayerProgressBar } from '@/kits/player/components/PlayerProgressBar';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import type { PlayerHubData } from '../usePlayerHubData';

interface Props {
  profile: User;
  hub: PlayerHubData;
}

/** The player's card, and how complete their profile is. */
export function HubShield({ profile, hub: { clubName, profileCompletion } }: Props) {
  const { setActiveTab } = useTabNavigationActions();
  const isLow = useIsLowWindow();
  // The desktop-wide layout asks for 280, others for 200, and the resolver has the last word on
  // the width.
  const width = resolvePlayerShieldWidth(isDesktopWideLayout(useWindowDimensions().width) ? 280 : 200);
  // Mapped again only when the profile object changes, not on every resize.
  const { stats } = useMemo(() => shieldFiguresOf(userToKorvelCard(profile)), [profile]);
  const card = {
    displayName: profile.display_name,
    position: profile.profile.position,
    photoUrl: profile.avatar_url,
    clubName,
    stats,
    onPress: () => setActiveTab('profil'),
  };
  // This return has to stay below the hooks: the window can become low between renders, and the
  // hooks must run in the same order each time.
  if (isLow) return <PlayerShieldCardCompact {...card} metaLabel={`Profil ${profileCompletion}%`} />;
  return (
    <View style={styles.block}>
      <PlayerShieldCard {...card} width={width} />
      <PlayerProgressBar value={profileCompletion} label={`Profil ${profileCompletion}%`} style={{ width }} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { alignItems: 'center', gap: spacing.md } });
