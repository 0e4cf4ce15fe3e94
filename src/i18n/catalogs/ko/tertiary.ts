/*
 * Joins the tertiary Korean texts into one object.
 */
import { SMART_TACTICS_IN_ENGLISH } from '../smartTacticsInEnglish';
import { TERTIARY_CARPOOL_KO } from './tertiary/carpool';
import { TERTIARY_COACH_KO } from './tertiary/coach';
import { TERTIARY_PROFILE_KO } from './tertiary/profile';
import { TERTIARY_SHARED_KO } from './tertiary/shared';
import { TERTIARY_SIGNUP_KO } from './tertiary/signup';

/**
 * Later spreads win, so the English smart tactics come first and yield to a Korean text of the
 * same key.
 */
export const TERTIARY_KO = {
  ...SMART_TACTICS_IN_ENGLISH,
  ...TERTIARY_COACH_KO,
  ...TERTIARY_SIGNUP_KO,
  ...TERTIARY_PROFILE_KO,
  ...TERTIARY_CARPOOL_KO,
  ...TERTIARY_SHARED_KO,
};
