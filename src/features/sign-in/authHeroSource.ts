import type { ImageSourcePropType } from 'react-native';

/** Apart from the look's tokens, since the sign-in form doesn't show it. `npm run assets` draws it. */
export const AUTH_HERO_SOURCE: ImageSourcePropType = require('../../../assets/branding/auth/auth-hero-pitch-bw.jpg');
