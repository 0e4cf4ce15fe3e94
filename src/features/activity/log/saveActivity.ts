import { bestEffort } from '@/core/bestEffort';
import { loadStorageService } from '@/core/files/loadStorageService';
import type { PickedFile } from '@/platform/pickers.shared';
import { playerActivityService } from '@/services/activities/playerActivityService';
import { playerPulseLeaderboardService } from '@/services/pulse/playerPulseLeaderboardService';
import { type ActivityForm, draftOf } from './activityForm';

export interface Logger {
  uid: string;
  /** The leaderboard is for players with a name. */
  displayName: string;
  city?: string;
  level?: string;
  category?: string;
  clubId?: string;
  /** Raises what a clean sheet is worth. */
  isGoalkeeper?: boolean;
  highlightVideoUrls?: readonly string[];
  highlightGalleryUrls?: readonly string[];
}

const RECENT = 40;

async function refreshLeaderboard(player: Logger, rating: number): Promise<void> {
  // A journal that can't be read would put zeros on the leaderboard, so a failure ends this here.
  const activities = await playerActivityService.readJournal(player.uid, RECENT);
  await playerPulseLeaderboardService.upsertFromActivities({
    uid: player.uid,
    display_name: player.displayName,
    city: player.city,
    level: player.level,
    category: player.category,
    club_id: player.clubId,
    pulse_avg: rating,
    matches_count: 0,
    goals: 0,
    assists: 0,
    activities,
  });
}

async function attachVoice(uid: string, activityId: string, voice: PickedFile): Promise<boolean> {
  try {
    const { path } = await (await loadStorageService()).uploadVoiceReflection(uid, activityId, voice);
    await playerActivityService.setVoiceReflectionUrl(activityId, uid, path);
    return true;
  } catch (failure) {
    console.warn('[LogActivity] voice upload:', failure);
    return false;
  }
}

/**
 * Fails only while nothing is stored: once the activity is, a second press would log it twice. Resolves to whether the
 * voice note went with it.
 */
export async function saveActivity(form: ActivityForm, player: Logger, voice?: PickedFile): Promise<boolean> {
  const { uid, highlightVideoUrls = [], highlightGalleryUrls: galleryUrls = [] } = player;
  const draft = draftOf(form, player);
  const activityId = await playerActivityService.create(draft, { highlightVideoUrls, galleryUrls });
  if (form.type !== 'match') return true;
  const hasVoice = !voice || (await attachVoice(uid, activityId, voice));
  const { rating_pulse: rating } = draft;
  if (player.displayName && rating !== undefined)
    await bestEffort('[LogActivity] leaderboard', () => refreshLeaderboard(player, rating));
  return hasVoice;
}
