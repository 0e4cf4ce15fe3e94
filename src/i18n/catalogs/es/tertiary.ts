/*
 * Joins the tertiary Spanish texts into one object.
 */
import { SMART_TACTICS_IN_ENGLISH } from '../smartTacticsInEnglish';
import { TERTIARY_CARPOOL_ES } from './tertiary/carpool';
import { TERTIARY_COACH_ES } from './tertiary/coach';
import { TERTIARY_PROFILE_ES } from './tertiary/profile';
import { TERTIARY_SHARED_ES } from './tertiary/shared';
import { TERTIARY_SIGNUP_ES } from './tertiary/signup';

/**
 * Later spreads win, so the English smart tactics come first and yield to a Spanish text of the
 * same key.
 */
export const TERTIARY_ES = {
  ...SMART_TACTICS_IN_ENGLISH,
  ...TERTIARY_COACH_ES,
  ...TERTIARY_SIGNUP_ES,
  ...TERTIARY_PROFILE_ES,
  ...TERTIARY_CARPOOL_ES,
  ...TERTIARY_SHARED_ES,
};
