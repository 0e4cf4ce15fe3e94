/**
 * The keys that French lacks. A separate file, so that French can fall back on it without loading
 * all of English.
 */
export const SECONDARY_ENGLISH_ONLY = {
  'signup.launch.staff.email.body': 'Confirm your email to unlock your personalized space.',
};
