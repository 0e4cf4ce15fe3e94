import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { atTime, setClock } from '@/core/time';
import { computeProgression } from '@/core/userState/progression';
import { buildDashboard, NO_RECORDS } from '../dashboard/dashboardRules';
import { type BrainInput, computeBrain, neutralBrain } from './brainOutput';
import { sharedBrain } from './sharedBrain';

const player = userOf('player', { profile: { club_id: 'lyon', level: 'U15' } });
const north = (km: number) => ({ latitude: 45 + km / 111.195, longitude: 5 });
const offer = (id: string, over = {}) =>
  friendlyMatchFromFirestore(id, { status: 'OPEN', date: inMinutes(60), requester_club_id: id, ...over });
const invited = eventOf({ invitee_uids: [player.uid] });

const records = {
  ...NO_RECORDS,
  teamEvents: [invited],
  matches: [offer('near', { location: north(4) }), offer('far', { location: north(8) }), offer('unknown')],
};
const input: BrainInput = {
  profile: player,
  dashboard: buildDashboard(player, records),
  productLine: 'amateur',
  unreadMessages: 20,
  radiusKm: 5,
  userLocation: north(0),
};

afterEach(() => setClock());

test('other clubs’ offers are recommended, but are no appointments', () => {
  const brain = computeBrain(input);
  const appointments = ({ kind }: { kind: string }) => kind !== 'goal';
  expect(brain.ai.matchRecommendations).toHaveLength(3);
  expect(brain.calendar.filter(appointments)).toHaveLength(1);
  expect(brain.ai.expertVotes.map(({ reason }) => reason)).toContain('1 événement à venir');
  expect(brain.ai.expertVotes.map(({ reason }) => reason)).toContain('2 matchs à proximité');
  expect(brain.geoMarkers.map(({ entityId }) => entityId)).toEqual(['near', 'far']);
  expect(brain.geoDensity.matchesNearby).toBe(1);
  expect(brain.notifications.push.map(({ id, priority }) => `${id} ${priority}`)).toEqual(['convoc 88', 'messages 65']);
});

test.each([
  [17, 0, ['health', 'geo']],
  [19, 30, ['geo']],
  [20, 0, ['geo']],
  [20, 1, []],
])('at %i:%i, the day’s goals are still to come for an hour', (hours, minutes, goals) => {
  const time = atTime(new Date(), hours, minutes);
  setClock(() => time);
  const shown = computeBrain(input).calendar.filter(({ kind }) => kind === 'goal');
  expect(shown.map(({ sourceId }) => sourceId)).toEqual(goals);
});

test('more stored points win, with the longer streak', () => {
  const stored = { ...computeProgression({ globalScore: 75, streakDays: 0 }), rankLabel: 'Elite' };
  const { progression } = computeBrain({ ...input, stored });
  expect(progression).toMatchObject({ xp: 900, level: 5, rankLabel: 'Elite' });
  expect(progression.streakDays).toBeGreaterThan(0);
  const few = computeProgression({ globalScore: 0, streakDays: 1 });
  expect(computeBrain({ ...input, stored: few }).progression.xp).toBeGreaterThan(few.xp);
});

test('a guest gets the neutral advice', () =>
  expect(neutralBrain(5)).toMatchObject({
    ai: { heroTitle: 'Objectif du jour', dynamicScore: 24 },
    progression: { xp: 0, level: 1, rankLabel: 'Rookie' },
    calendar: [],
  }));

test('screens that ask the same share one computation', () => {
  const first = sharedBrain(input);
  expect(sharedBrain({ ...input })).toBe(first);
  expect(sharedBrain({ ...input, radiusKm: 10 })).not.toBe(first);
  expect(sharedBrain({ ...input })).toBe(first);
});
