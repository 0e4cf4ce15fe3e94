import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { unlessRefused } from '@/core/backend/failures';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { WellnessByUid } from '@/core/records/wellness';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useOnce } from '@/core/useOnce';
import { useReading } from '@/core/useReading';
import { computeHealthSnapshot } from '@/core/userState/health';
import { applyWearableToHealthInput, hasWearableData } from '@/core/userState/wearable';
import { useWearableHealth } from '@/features/health/wearable/useWearableHealth';
import { wellnessReading } from '@/kits/coach/squad/squadReadings';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { teamEventsReading } from '@/services/dashboard/teamEventsReading';
import { nextEvents } from '@/services/events/comingEvents';
import { ownCheckinReading, wellnessCheckinsService } from '@/services/health/wellnessCheckinsService';
import { buildWellnessByUid } from '@/services/health/wellnessSignals';

/** Players may read their own check-ins only, and of the staff those whom an operator has checked read the club's. */
async function readCheckins(uid: string, clubId: string | undefined, isPlayer: boolean): Promise<WellnessByUid> {
  if (!isPlayer) return (clubId && (await unlessRefused(wellnessReading(clubId).open()))) || {};
  const newest = await ownCheckinReading(uid).open();
  return newest?.date_key === wellnessCheckinsService.todayKey() ? { [uid]: newest } : {};
}

const NO_EVENTS: readonly TeamEvent[] = [];

/** The coach's team first, then the other players, and the staff last. */
const squadOrder = (team: readonly PublicUser[], members: readonly PublicUser[]): readonly PublicUser[] => [
  ...new Set([...team, ...members].sort((a, b) => Number(b.role === 'player') - Number(a.role === 'player'))),
];

/** What the viewer's load is estimated from, besides the coming events. */
const USUAL_WEEK = {
  globalScore: 70,
  pendingConvocations: 0,
  recentMatchCount: 1,
  streakDays: 2,
  profileCompletion: 80,
};

/** The viewer's events, the club's members, and how ready each of them is today. */
export function useTacticsData({ uid, role, profile: { club_id } }: User) {
  const clubId = club_id?.trim() || undefined;
  const calendar = useReading(teamEventsReading(uid, clubId));
  const squad = useCoachSquad(clubId, role === 'player' ? 'player' : 'staff');
  const { teamMembers } = squad;
  const members = useMemo(() => squadOrder(teamMembers, squad.members), [teamMembers, squad.members]);
  const checkins = useLatest(readCheckins, uid, clubId, role === 'player');
  const { metrics } = useWearableHealth();

  const events = calendar.value ?? NO_EVENTS;
  const checkinsByUid = loadedValue(checkins);
  const wellnessByUid = useMemo(() => {
    const upcomingEventsCount = nextEvents(events).length;
    const input = applyWearableToHealthInput({ ...USUAL_WEEK, upcomingEventsCount }, metrics);
    const selfHealth = hasWearableData(metrics) ? computeHealthSnapshot(input) : null;
    return buildWellnessByUid({ members, checkinsByUid, selfUid: uid, selfWearable: metrics, selfHealth });
  }, [events, members, checkinsByUid, uid, metrics]);

  const [refresh, refreshing] = useOnce(async () => {
    await Promise.all([calendar.refresh(), squad.refresh(), checkins.reload()]);
  });

  const isSquadRead = !clubId || members.length > 0 || !(squad.loading || squad.error);
  const isRead = Boolean(calendar.value && isSquadRead && checkinsByUid);
  const error = calendar.error ?? squad.error ?? loadError(checkins);
  return {
    events,
    members,
    /** Whom an eleven is proposed from. A small team isn't filled up with the rest of the club. */
    players: teamMembers,
    wellnessByUid,
    refresh,
    refreshing,
    error,
    /** Nothing can be shown before everything has been read once: an unread squad would look empty. */
    status: isRead ? ('ready' as const) : error ? ('failed' as const) : ('loading' as const),
  };
}
