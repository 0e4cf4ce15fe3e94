/*
 * Joins the tertiary French texts into one object.
 */
import { TERTIARY_CARPOOL_FR } from './tertiary/carpool';
import { TERTIARY_COACH_FR } from './tertiary/coach';
import { TERTIARY_FRENCH_ONLY } from './tertiary/frenchOnly';
import { TERTIARY_PROFILE_FR } from './tertiary/profile';
import { TERTIARY_SHARED_FR } from './tertiary/shared';
import { TERTIARY_SIGNUP_FR } from './tertiary/signup';

/**
 * TERTIARY_FRENCH_ONLY also feeds FRENCH_ONLY, so a key moved out of it leaves that fallback too.
 */
export const TERTIARY_FR = {
  ...TERTIARY_FRENCH_ONLY,
  ...TERTIARY_COACH_FR,
  ...TERTIARY_SIGNUP_FR,
  ...TERTIARY_PROFILE_FR,
  ...TERTIARY_CARPOOL_FR,
  ...TERTIARY_SHARED_FR,
};
