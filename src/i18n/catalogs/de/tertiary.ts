/*
 * Joins the tertiary German texts into one object.
 */
import { SMART_TACTICS_IN_ENGLISH } from '../smartTacticsInEnglish';
import { TERTIARY_CARPOOL_DE } from './tertiary/carpool';
import { TERTIARY_COACH_DE } from './tertiary/coach';
import { TERTIARY_PROFILE_DE } from './tertiary/profile';
import { TERTIARY_SHARED_DE } from './tertiary/shared';
import { TERTIARY_SIGNUP_DE } from './tertiary/signup';

/**
 * Later spreads win, so the English smart tactics come first and yield to a German text of the
 * same key.
 */
export const TERTIARY_DE = {
  ...SMART_TACTICS_IN_ENGLISH,
  ...TERTIARY_COACH_DE,
  ...TERTIARY_SIGNUP_DE,
  ...TERTIARY_PROFILE_DE,
  ...TERTIARY_CARPOOL_DE,
  ...TERTIARY_SHARED_DE,
};
