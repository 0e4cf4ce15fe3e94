/*
 * Gives the welcome pictures short names; each path is a literal because the React Native bundler
 * resolves require calls at build time.
 */
import type { ImageRequireSource } from 'react-native';

/** Whom or what a sign-up's welcome shows. */
export const SHOWCASE_IMAGES = {
  playerProfile: require('../../../assets/generated/classic/classic-profile.jpg'),
  coachFounder: require('../../../assets/generated/classic/classic-staff.jpg'),
  friendlyMatch: require('../../../assets/generated/classic/classic-match.jpg'),
  expSponsors: require('../../../assets/generated/classic/classic-exp-sponsors.jpg'),
} satisfies Record<string, ImageRequireSource>;

/**
 * Follows the keys above, which satisfies checks without widening them to string.
 */
export type ShowcaseImage = keyof typeof SHOWCASE_IMAGES;
