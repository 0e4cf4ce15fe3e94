/** A player's answer to "who are you?" on the device. It outlasts signing out. */
import { numericOnly, textOnly, toMap, toText } from '@/core/records/read';
import { now } from '@/core/time';
import type { JoueurGate } from '@/design/joueurSession';
import { getStoredJson, removeStored, setStored } from '@/platform/deviceStore';
import { ageYearsAsOf, isValidPlayerBirthDate, joueurAgeGroupFromYears } from './joueurBirthAge';
import { toPlayerGender } from './playerGender';

const keyOf = (uid: string) => `korvel_joueur_gate_v1:${uid}`;

/** With today's age: the stored one is that of the last write, and only counts without a birth date. */
export function hydrateJoueurGate(gate: JoueurGate, asOf = now()): JoueurGate {
  const age = ageYearsAsOf(gate.birthDate, asOf) ?? gate.age;
  return { ...gate, age, ageGroup: joueurAgeGroupFromYears(age) };
}

interface Answers {
  /** The profile's three. */
  gender?: string;
  age?: number;
  birthDate?: string;
  gate?: JoueurGate;
}

/** An age alone is no answer, since it doesn't grow. */
export const hasJoueurGateComplete = ({ gender, birthDate, gate }: Answers): boolean =>
  isValidPlayerBirthDate(gate?.birthDate || birthDate).ok && toPlayerGender(gate?.gender ?? gender) !== undefined;

/** A record that gives no gender, or no age, is no answer. */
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
