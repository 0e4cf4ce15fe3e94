/** The product line in which each role is at home. */
export const LINES = {
  player: 'amateur',
  coach: 'pro_staff',
  club: 'pro_club',
  organizer: 'pro_staff',
  parent: 'parent',
  supporter: 'supporter',
  sponsor: 'sponsor',
};
