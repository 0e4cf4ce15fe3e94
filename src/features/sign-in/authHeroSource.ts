/** No screen uses this yet. */
import type { ImageSourcePropType } from 'react-native';

/**
 * Separate from the look's tokens, since the sign-in form doesn't show it. `npm run assets`
 * generates it.
 */
export const AUTH_HERO_SOURCE: ImageSourcePropType = require('../../../assets/branding/auth/auth-hero-pitch-bw.jpg');
