/*
 * Pins the corrections computed for pairs of profile and device answer, and the wait before the
 * next check. Both functions take the time as an argument, so the results don't depend on the day
 * of the run. `toEqual` ignores undefined properties, so `{}` in a row means that neither side is
 * corrected.
 */
import { userOf } from '@tests/people';
import type { JoueurGate } from '@/design/joueurSession';
import { gateCorrections, msUntilRecheck } from './gateRules';

/**
 * Months count from 0, so this is noon on 1 June 2026, when somebody born on 18 April 2011 is 15.
 */
const TODAY = new Date(2026, 5, 1, 12);
const BORN = '2011-04-18';
const GIRL = { gender: 'women', ageGroup: 'teen', age: 15, birthDate: BORN } as const;
const SUPERVISED = expect.objectContaining({
  is_minor: true,
  supervision_enabled: true,
  screen_time_enabled: false, // no guardian could grant more
});
/**
 * By default it agrees with GIRL; each row overrides only what it tests.
 */
const stored = (over: Partial<JoueurGate> = {}): JoueurGate => ({ ...GIRL, completedAt: '', ...over });

// In the last row the player turns 18 on this very day. The profile's 17 is out of date, yet no
// correction is expected, because a minor's phone may not write the change.
test.each<[string, object, JoueurGate | undefined, object]>([
  ['both agree', { gender: 'women', birth_date: BORN, age: 15 }, stored(), {}],
  [
    'a new phone',
    { gender: 'Women', birth_date: BORN, age: 14 },
    undefined,
    { forDevice: GIRL, forProfile: { profile: { age: 15 }, parental_settings: SUPERVISED } },
  ],
  [
    'the profile has changed',
    { gender: 'women', birth_date: BORN, age: 15 },
    stored({ gender: 'men' }),
    { forDevice: GIRL },
  ],
  ['only the phone knows the gender', { birth_date: BORN, age: 15 }, stored(), {}],
  ['nobody knows the gender', { gender: 'minor', birth_date: BORN, age: 14 }, undefined, {}],
  [
    'the answer never reached the profile',
    { birth_date: '18/04/2011' },
    stored({ gender: 'female' }),
    {
      forDevice: GIRL,
      forProfile: { profile: { birth_date: BORN, age: 15, gender: 'women' }, parental_settings: SUPERVISED },
    },
  ],
  ['the phone’s date gives no age', { gender: 'women' }, stored({ birthDate: 'hier' }), {}],
  [
    'a minor has come of age',
    { gender: 'women', birth_date: '2008-06-01', age: 17 },
    stored({ birthDate: '2008-06-01', age: 18, ageGroup: 'adult' }),
    {},
  ],
])('%s', (_, profile, gate, corrections) =>
  expect(gateCorrections(userOf('player', { profile }), gate, TODAY)).toEqual(corrections),
);

// From 23:00 to 00:01 is 61 minutes. From 09:00 it would be over 15 hours, so the cap of six hours
// applies.
test.each([
  [23, 61 * 60_000],
  [9, 21_600_000],
])('at %d o’clock the next check is %d ms away', (hours, wait) =>
  expect(msUntilRecheck(new Date(2026, 5, 1, hours))).toBe(wait),
);
