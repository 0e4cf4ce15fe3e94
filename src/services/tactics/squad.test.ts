/** How members are rated, and who of them starts. */
import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import { DAY_MS, now } from '@/core/time';
import { buildAiMatchPreparation } from './matchPreparation';
import { buildSmartPlayerCard, computeMatchReadiness, computeOverallPotential } from './playerCards';
import { orderUidsByFormationPositions, selectStartingXiByPosition } from './startingEleven';
import { buildTeamTacticsDashboard } from './teamDashboard';

/**
 * The profile is written after `stored`, so a profile passed in there would be replaced whole.
 * Other fields, such as a fatigue value, get through.
 */
const player = (uid: string, position: string, stored: Record<string, unknown> = {}) => ({
  ...userOf('player', { display_name: uid, ...stored, profile: { position, age: 22 } }),
  uid,
});
/**
 * Readiness and form get the same number, so the weighted score equals it too: 80 × 0.6 + 80 × 0.4
 * = 80. That lets a test rank cards by one figure.
 */
const card = (uid: string, position: string, fitness = 80) => ({
  ...buildSmartPlayerCard(player(uid, position)),
  readiness_pct: fitness,
  form: fitness,
});

// The ages sit on both sides of a step: 15 gives 60 and 16 gives 62. An empty profile also gives
// 62, so missing data must not break the sum or count as zero.
test.each([
  [{ age: 22, years_experience: 5, season_matches: 12, season_goals: 4, season_assists: 3 }, 86],
  [{ age: 15 }, 60],
  [{ age: 16 }, 62],
  [{ age: 25 }, 68],
  [{ age: 33 }, 64],
  [{ age: 34, season_matches: 90, season_goals: 40 }, 76],
  [{}, 62],
])('a profile of %j has the potential %i', (inputs, potential) => {
  expect(computeOverallPotential(inputs)).toBe(potential);
});

// All cases start from a potential of 70. A fatigue of 8 costs three points more than 7, and a
// pain of 6 also makes the member doubtful. Injury wins over suspension: with both, the member is
// out and form falls to 20, not 40.
test.each([
  [{}, { readiness_pct: 78, form: 67, confidence: 72, availability: 'available' }],
  [{ fatigue: 7 }, { readiness_pct: 74 }],
  [{ fatigue: 8 }, { readiness_pct: 71 }],
  [{ pain: 1 }, { readiness_pct: 74 }],
  [{ pain: 6 }, { readiness_pct: 57, availability: 'doubtful' }],
  [
    { injured: true, suspended: true },
    { readiness_pct: 0, form: 20, availability: 'out' },
  ],
  [{ suspended: true }, { readiness_pct: 0, form: 40, availability: 'suspended' }],
])('the signals %j make a member %j', (signals, expected) => {
  expect(computeMatchReadiness(70, signals)).toMatchObject(expected);
});

test('a player under contract is not an injured one', () => {
  // The stored availability concerns contracts, so "unavailable" must leave readiness at 100.
  const underContract = userOf('player', { profile: { availability: 'unavailable' } });
  expect(buildSmartPlayerCard(underContract)).toMatchObject({ readiness_pct: 100, form: 83, confidence: 87 });
});

test('each line takes its own players first, then the nearest ones, and nobody who can’t play', () => {
  const cards = [
    card('unknown', ''),
    card('slow', 'Défenseur', 50),
    card('fast', 'Défenseur', 90),
    { ...card('hurt', 'Gardien'), availability: 'out' as const },
    card('striker', 'Attaquant'),
  ];
  // "1-1" has three places with the goalkeeper's. The injured goalkeeper is passed over, and a
  // member of unknown position stands in before any defender. A blank position takes the label of
  // the place.
  expect(selectStartingXiByPosition(cards, '1-1')).toEqual([
    { uid: 'unknown', position_label: 'Gardien' },
    { uid: 'fast', position_label: 'Défenseur' },
    { uid: 'striker', position_label: 'Attaquant' },
  ]);
  // Ordering doesn't judge who can play, so "hurt" keeps the goal here. "ghost" has no card and is
  // dropped, and "slow" finds no place left and goes to the end.
  expect(orderUidsByFormationPositions(['striker', 'ghost', 'slow', 'fast', 'hurt'], cards, '1-1')).toEqual([
    'hurt',
    'fast',
    'striker',
    'slow',
  ]);
});

test('a preparation says who leads, who is in form and whom to watch', () => {
  const squad = ['Gardien', 'Défenseur', 'Défenseur', 'Milieu', 'Milieu', 'Milieu', 'Attaquant'];
  // P0 to P6 stand at 70 to 76 and Zoé at 50: 561 over eight gives the average of 70 in the
  // briefing. P5 and P6 reach the 75 of good form, and Zoé is below the 55 that calls for an
  // alert.
  const cards = [
    ...squad.map((position, index) => card(`P${index}`, position, 70 + index)),
    card('Zoé', 'Attaquant', 50),
  ];
  const won = { goals_for: 3, goals_against: 0 };
  const prep = buildAiMatchPreparation({ cards, opponent_name: 'Brest', previous_results: [won, won, won] });
  expect(prep).toMatchObject({ fallback: false, formation_recommendation: '4-4-2' });
  expect(prep.physical_alerts).toEqual(['Zoé — forme 50, prêt à 50%']);
  expect(prep.briefing_fr).toBe(
    'Vous pouvez partir en 4-4-2 — forme correcte côté groupe (moy. 70). Bloc défensif bien organisé. ' +
      'Fragiles dans la surface — attaquez tôt.\n\n' +
      'Pressez au milieu et cherchez la verticalité dans le dos des latéraux. ' +
      'P6 peut être votre pivot (Attaquant, forme 76). P6 et P5 sont en confiance. ' +
      'Gardez un œil sur Zoé côté physique.',
  );
});

test('attendance counts the invitees who come, and stops at 100 %', () => {
  // Three replies to two invitations: counting the guest would give 150 %.
  const event = eventOf({
    starts_at: inMinutes(60, now()),
    invitee_uids: ['a', 'b'],
    rsvps: { a: 'yes', b: 'yes', guest: 'yes' },
  });
  // A day in the past, so its title must be missing from the upcoming ones.
  const begun = eventOf({ starts_at: new Date(now().getTime() - DAY_MS), title: 'Hier' });
  const members = [player('a', 'Milieu'), player('b', 'Gardien')];
  expect(buildTeamTacticsDashboard({ members, events: [begun, event] })).toMatchObject({
    attendance_rate: 100,
    morale: 100,
    upcoming_match_titles: ['Séance U13'],
  });
});
