/**
 * The corrections that sync the device's gate answer with the profile. Where both have a value, the
 * profile wins.
 */
import { isKnownMinor, isMinorAge, mergePlayerParentalOnProfileEdit } from '@/core/accounts/minors';
import type { ProfilePatch } from '@/core/accounts/updateProfile';
import type { ParentalSettings, User } from '@/core/records/user';
import { addDays, atTime, now } from '@/core/time';
import type { JoueurGate } from '@/design/joueurSession';
import { ageYearsAsOf, isValidPlayerBirthDate, joueurAgeGroupFromYears } from './joueurBirthAge';
import { toPlayerGender } from './playerGender';

export interface GateCorrections {
  forDevice?: Omit<JoueurGate, 'completedAt'>;
  /** With the supervision that an age under 18 brings. */
  forProfile?: Pick<ProfilePatch, 'profile' | 'parental_settings'>;
}

/** Screen time stays unlimited until a guardian limits it: before that, nobody could grant more. */
const supervisionOf = (user: User, age: number): ParentalSettings => ({
  ...mergePlayerParentalOnProfileEdit(user, age),
  screen_time_enabled: user.parental_settings?.screen_time_enabled === true,
});

export function gateCorrections(user: User, gate: JoueurGate | undefined, asOf = now()): GateCorrections {
  const { profile } = user;
  const gender = toPlayerGender(profile.gender) ?? toPlayerGender(gate?.gender);
  const profileHasDate = isValidPlayerBirthDate(profile.birth_date, asOf).ok;
  const birthDate = profileHasDate ? profile.birth_date : gate?.birthDate;
  const age = ageYearsAsOf(birthDate, asOf);
  // Never guess: once an answer is stored, the question isn't asked again.
  if (!gender || !birthDate || age === undefined) return {};

  const isDeviceBehind = gate?.birthDate !== birthDate || gate.gender !== gender || gate.age !== age;
  const isProfileBehind = profile.birth_date !== birthDate || profile.age !== age;
  // The access rules let no minor's own phone end the supervision, not even on the eighteenth birthday.
  const mayWrite = !isKnownMinor(user) || isMinorAge(age);
  const fields = profileHasDate ? { age } : { birth_date: birthDate, age, gender };
  const becomesMinor = isMinorAge(age) && user.parental_settings?.is_minor !== true;
  const patch = {
    profile: fields,
    ...(becomesMinor && { parental_settings: supervisionOf(user, age) }),
  };
  return {
    forDevice: isDeviceBehind ? { gender, ageGroup: joueurAgeGroupFromYears(age), age, birthDate } : undefined,
    forProfile: isProfileBehind && mayWrite ? patch : undefined,
  };
}

const LONGEST_WAIT_MS = 6 * 60 * 60 * 1000;

/** A minute after midnight, when birthdays begin; sooner for a phone that sleeps or changes its time zone. */
export const msUntilRecheck = (time = now()): number =>
  Math.min(atTime(addDays(time, 1), 0, 1).getTime() - time.getTime(), LONGEST_WAIT_MS);
