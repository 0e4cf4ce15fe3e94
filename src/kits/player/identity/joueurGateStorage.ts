/** A player's answer to "who are you?" on the device. It is kept after signing out. */
import { numericOnly, textOnly, toMap, toText } from '@/core/records/read';
import { now } from '@/core/time';
import type { JoueurGate } from '@/design/joueurSession';
import { getStoredJson, removeStored, setStored } from '@/platform/deviceStore';
import { ageYearsAsOf, isValidPlayerBirthDate, joueurAgeGroupFromYears } from './joueurBirthAge';
import { toPlayerGender } from './playerGender';

const keyOf = (uid: string) => `korvel_joueur_gate_v1:${uid}`;

/**
 * Recomputes the age for today. The stored age dates from the last write, and is used only without
 * a birth date.
 */
export function hydrateJoueurGate(gate: JoueurGate, asOf = now()): JoueurGate {
  const age = ageYearsAsOf(gate.birthDate, asOf) ?? gate.age;
  return { ...gate, age, ageGroup: joueurAgeGroupFromYears(age) };
}

interface Answers {
  /** These three come from the profile. */
  gender?: string;
  age?: number;
  birthDate?: string;
  gate?: JoueurGate;
}

/** An age alone isn't enough, because it goes out of date. */
export const hasJoueurGateComplete = ({ gender, birthDate, gate }: Answers): boolean =>
  isValidPlayerBirthDate(gate?.birthDate || birthDate).ok && toPlayerGender(gate?.gender ?? gender) !== undefined;

/** A stored record without a gender or an age counts as unanswered. */
export async function readJoueurGate(uid: string): Promise<JoueurGate | undefined> {
  const stored = toMap(await getStoredJson(keyOf(uid)));
  const gender = toPlayerGender(stored.gender);
  const birthDate = textOnly(stored.birthDate) ?? '';
  const age = ageYearsAsOf(birthDate) ?? numericOnly(stored.age);
  if (!gender || age === undefined) return undefined;
  return { gender, ageGroup: joueurAgeGroupFromYears(age), age, birthDate, completedAt: toText(stored.completedAt) };
}

export async function writeJoueurGate(uid: string, answer: Omit<JoueurGate, 'completedAt'>): Promise<JoueurGate> {
  const gate = hydrateJoueurGate({ ...answer, completedAt: now().toISOString() });
  await setStored({ [keyOf(uid)]: JSON.stringify(gate) });
  return gate;
}

export const clearJoueurGate = (uid: string): Promise<void> => removeStored(keyOf(uid));
