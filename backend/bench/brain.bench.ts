/** Started by backend/bench.ts. Every change of a person's records recomputes their recommendations between two frames. */
import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { computeBrain } from '@/services/brain/brainOutput';
import { buildDashboard, NO_RECORDS } from '@/services/dashboard/dashboardRules';
import { inMilliseconds, say, title } from './figures.ts';

/**
 * 1000 / 60 is about 16.7 ms. With SLOWDOWN at 4, the median measured here has to stay below about
 * 4.2 ms.
 */
const FRAME_MS = 1000 / 60;
/** A cheap phone's script runs about this much slower than this machine's. */
const SLOWDOWN = 4;
/**
 * These first runs are computed but not recorded, so that the engine's compiling and optimising
 * don't raise the median.
 */
const WARM_UP = 50;
const RUNS = 200;

/**
 * One degree of latitude is about 111.195 km, so north(5) lies 5 km from north(0).
 */
const north = (km: number) => ({ latitude: 45 + km / 111.195, longitude: 5 });
const squad = Array.from({ length: 25 }, (_, index) => `player-${index}`);

/**
 * Events are 600 minutes apart and the first three lie in the past. A third are friendlies, and 15
 * of the 60 still wait for the player's answer.
 */
function fullSeason(uid: string) {
  const teamEvents = Array.from({ length: 60 }, (_, index) =>
    eventOf({
      event_type: index % 3 === 0 ? 'friendly' : 'training',
      starts_at: inMinutes(600 * (index - 3)),
      invitee_uids: [uid, ...squad],
      rsvps: { [uid]: index % 4 === 0 ? 'pending' : 'yes' },
      carpool_slots: [{ id: 'a', driver_uid: squad[0], meeting_location: north(index) }],
    }),
  );
  // Own and foreign clubs alternate. Each match lies a kilometre further north, so with radiusKm
  // at 5 there are matches on both sides of the limit.
  const matches = Array.from({ length: 40 }, (_, index) =>
    friendlyMatchFromFirestore(`${index}`, {
      status: 'OPEN',
      requester_club_id: index % 2 === 0 ? 'lyon' : `club-${index}`,
      date: inMinutes(900 * index),
      location: north(index),
    }),
  );
  return { ...NO_RECORDS, teamEvents, matches };
}

test('one recomputation with a full calendar fits into a frame', () => {
  const profile = userOf('player', { profile: { club_id: 'lyon', level: 'U15' } });
  const input = {
    profile,
    dashboard: buildDashboard(profile, fullSeason(profile.uid)),
    productLine: 'amateur' as const,
    unreadMessages: 3,
    radiusKm: 5,
    userLocation: north(0),
  };
  const times: number[] = [];
  for (let run = 0; run < WARM_UP + RUNS; run += 1) {
    const before = performance.now();
    computeBrain(input);
    if (run >= WARM_UP) times.push(performance.now() - before);
  }
  // Without the comparator, sort would order the numbers as text. Index 100 of 200 is the middle:
  // a median of 3 ms becomes 12 and passes, 5 ms becomes 20 and fails.
  const slowed = SLOWDOWN * (times.sort((a, b) => a - b)[RUNS >> 1] ?? 0);
  title(`Recommendations, as on a phone ${SLOWDOWN} times slower`);
  say('One recomputation with a full calendar', `${inMilliseconds(slowed)}, of ${inMilliseconds(FRAME_MS)} per frame`);
  expect(slowed).toBeLessThan(FRAME_MS);
});
