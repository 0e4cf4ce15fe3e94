import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import type { User } from '@/core/records/user';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { userToKorvelCard } from '@/kits/player/card/cardMappers';
import { PlayerShieldCard, resolvePlayerShieldWidth } from '@/kits/player/card/PlayerShieldCard';
import { PlayerShieldCardCompact } from '@/kits/player/card/PlayerShieldCardCompact';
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
  const { width: windowWidth, height } = useWindowDimensions();
  // On a phone, the answer to the next convocation must be in sight below the card.
  const width = resolvePlayerShieldWidth(
    isDesktopWideLayout(windowWidth) ? 280 : clamp(round(0.22 * height), 170, 280),
  );
  const stats = useMemo(() => {
    const { matches, goals, assists, overall } = userToKorvelCard(profile);
    return { matches, goals, assists, notes: overall / 10, rating: overall / 10 };
  }, [profile]);
  const card = {
    displayName: profile.display_name,
    position: profile.profile.position,
    photoUrl: profile.avatar_url,
    clubName,
    stats,
    onPress: () => setActiveTab('profil'),
  };
  if (isLow) return <PlayerShieldCardCompact {...card} metaLabel={`Profil ${profileCompletion}%`} />;
  return (
    <View style={styles.block}>
      <PlayerShieldCard {...card} width={width} />
      <PlayerProgressBar value={profileCompletion} label={`Profil ${profileCompletion}%`} style={{ width }} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { alignItems: 'center', gap: spacing.md } });
