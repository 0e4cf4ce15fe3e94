/*
 * Joins the tertiary English texts into one object.
 */
import { TERTIARY_CARPOOL_EN } from './tertiary/carpool';
import { TERTIARY_COACH_EN } from './tertiary/coach';
import { TERTIARY_PROFILE_EN } from './tertiary/profile';
import { TERTIARY_SHARED_EN } from './tertiary/shared';
import { TERTIARY_SIGNUP_EN } from './tertiary/signup';

/**
 * Where two parts hold the same key, the later spread wins.
 */
export const TERTIARY_EN = {
  ...TERTIARY_COACH_EN,
  ...TERTIARY_SIGNUP_EN,
  ...TERTIARY_PROFILE_EN,
  ...TERTIARY_CARPOOL_EN,
  ...TERTIARY_SHARED_EN,
};
