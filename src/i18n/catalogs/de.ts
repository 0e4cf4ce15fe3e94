import { MODULES_DE } from './de/modules';
import { ROOT_DE } from './de/root';
import { SECONDARY_DE } from './de/secondary';
import { TERTIARY_DE } from './de/tertiary';
import { UI_DE } from './de/ui';

/**
 * A partial translation: any other key shows in English. It says "Sie", except in the weekly question, the greetings
 * and a few titles. Einberufung is a call-up, Sichtung a trial, Eintrag a listing and Fahrt a ride.
 */
export const de = { ...UI_DE, ...MODULES_DE, ...SECONDARY_DE, ...TERTIARY_DE, ...ROOT_DE };
