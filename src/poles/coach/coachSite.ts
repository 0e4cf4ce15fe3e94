/** The palette of the coaches' pole. */
export const COACH_SITE = { bg: '#000000' };
