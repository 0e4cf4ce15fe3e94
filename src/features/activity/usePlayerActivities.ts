import { bestEffort } from '@/core/bestEffort';
import type { PlayerActivity } from '@/core/records/playerActivity';
import { type Latest, loadError, loadedValue, useLatest } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { playerActivityService } from '@/services/activities/playerActivityService';
import { teamEventsService } from '@/services/events/teamEventsService';

export interface PlayerActivities {
  /** Newest first. */
  activities: readonly PlayerActivity[];
  /** Until the first answer; a reload keeps what is shown. */
  loading: boolean;
  /** Why the newest read failed. */
  error: unknown;
  /** Never rejects: a failure is in `error`. */
  refresh: () => Promise<void>;
}

const NONE: readonly PlayerActivity[] = [];
const SHOWN_TO_STAFF = 30;
/** The latest ones: earlier visits have added the others. */
const SYNCED_EVENTS = 30;

const stateOf = (journal: Latest<readonly PlayerActivity[]>): PlayerActivities => ({
  activities: loadedValue(journal) ?? NONE,
  loading: journal.status === 'loading',
  error: loadError(journal),
  refresh: journal.reload,
});

/** The journal as it is, and once more when the events that the player took part in have been added to it. */
function followJournal({ onChange, onFailure }: Listener<readonly PlayerActivity[]>, uid?: string, sync?: boolean) {
  let isOver = false;
  async function show() {
    try {
      const journal = uid ? await playerActivityService.readJournal(uid) : NONE;
      if (!isOver) onChange(journal);
    } catch (failure) {
      if (!isOver) onFailure(failure);
    }
  }
  async function follow() {
    await show();
    if (!uid || !sync || isOver) return;
    await bestEffort('[usePlayerActivities] sync', async () => {
      const events = await teamEventsService.listParticipationHistory(uid, SYNCED_EVENTS);
      if (!isOver && (await playerActivityService.syncFromTeamEvents(uid, events))) await show();
    });
  }
  void follow();
  return () => {
    isOver = true;
  };
}

/** A player's own journal, kept in step with the team events that they took part in. */
export const usePlayerActivities = (uid?: string, { syncTeamEvents = true } = {}): PlayerActivities =>
  stateOf(useLive(followJournal, uid, syncTeamEvents));

const listForStaff = async (uid?: string): Promise<readonly PlayerActivity[]> =>
  uid ? playerActivityService.readJournal(uid, SHOWN_TO_STAFF) : NONE;

/** Another player's latest activities, for staff. */
export const usePlayerActivitiesForStaff = (uid?: string): PlayerActivities => stateOf(useLatest(listForStaff, uid));
