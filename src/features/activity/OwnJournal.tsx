import type { User } from '@/core/records/user';
import { PlayerActivityFeed } from './PlayerActivityFeed';
import type { PlayerActivities } from './usePlayerActivities';

interface Props {
  profile: User;
  journal: PlayerActivities;
  /** All entries that were read, for a page of its own. */
  isWhole?: boolean;
}

/** The signed-in player's journal, where they log their sessions. */
export function OwnJournal({ profile: { uid, display_name, city, profile }, journal, isWhole }: Props) {
  const { activities, loading, error, refresh } = journal;
  return (
    <PlayerActivityFeed
      uid={uid}
      displayName={display_name}
      city={city}
      level={profile.level}
      category={profile.category}
      clubId={profile.club_id}
      isGoalkeeper={profile.position?.toLowerCase().includes('gardien')}
      highlightVideoUrls={profile.highlight_video_urls}
      highlightGalleryUrls={profile.gallery_urls}
      activities={activities}
      loading={loading}
      error={error}
      isWhole={isWhole}
      onActivityLogged={refresh}
    />
  );
}
