/** Every picture of the brand. `npm run assets` draws them. No screen uses this yet. */
import type { ImageSourcePropType } from 'react-native';
import { picturesNamed, SYMBOL_ASSETS } from './symbolAssets';

/**
 * React Native's bundler resolves require while it builds, so each path has to be a literal string
 * and cannot be put together from a name.
 */
export const KORVEL_OFFICIAL_LOGO: ImageSourcePropType = require('../../../assets/branding/logo-korvel-official.png');
export const KORVEL_OFFICIAL_LOGO_ASPECT = 1;

/**
 * The symbols come in through the spread, and a key listed below it would replace a symbol of the
 * same name.
 */
export const KORVEL_BRAND_ASSETS = picturesNamed({
  ...SYMBOL_ASSETS,
  symbolMark: require('../../../assets/branding/korvel-symbol-mark.png'),
  logoMasterWhite: require('../../../assets/branding/korvel-logo-master-white.png'),
  logoMasterBlack: require('../../../assets/branding/korvel-logo-master-black.png'),
  lockupHorizontalWhite: require('../../../assets/branding/korvel-lockup-horizontal-white.png'),
  lockupHorizontalBlack: require('../../../assets/branding/korvel-lockup-horizontal-black.png'),
  appIcon: require('../../../assets/branding/korvel-app-icon.png'),
  splash: require('../../../assets/branding/korvel-splash.png'),
  notification: require('../../../assets/branding/korvel-notification-icon.png'),
});

/**
 * Apart from symbolMark, these names come from SYMBOL_ASSETS; renaming one there breaks this line.
 */
const { symbolWhite, symbolBlack, symbolMark, polePlayer, poleClub, poleParent, poleSupporter, poleSponsor } =
  KORVEL_BRAND_ASSETS;

/** By the background that the logo stands on. */
export const BRANDING_LOGOS = picturesNamed({
  official: KORVEL_OFFICIAL_LOGO,
  light: symbolBlack,
  transparentDark: symbolBlack,
  dark: symbolWhite,
  transparent: symbolWhite,
  authDark: symbolWhite,
  mark: require('../../../assets/branding/logo-mark-transparent.png'),
});

/**
 * Lines differ in their picto and share one mark.
 */
const lineLogos = (picto: ImageSourcePropType) => ({ picto, mark: symbolMark });

/**
 * The pole's picture serves every background here, so the keys for light and dark hold the same
 * image.
 */
export const WOMAN_BRANDING_LOGOS = {
  ...lineLogos(polePlayer),
  light: polePlayer,
  dark: polePlayer,
  transparent: polePlayer,
  transparentDark: polePlayer,
  authDark: polePlayer,
};
export const MAN_BRANDING_LOGOS = lineLogos(polePlayer);
/**
 * The same object under a second name, so a change to one shows in both. The amateur set has equal
 * pictures but is an object of its own.
 */
export const HOMME_BRANDING_LOGOS = MAN_BRANDING_LOGOS;
export const AMATEUR_BRANDING_LOGOS = lineLogos(polePlayer);
export const PRO_BRANDING_LOGOS = lineLogos(poleClub);
export const SANTE_BRANDING_LOGOS = lineLogos(poleParent);
export const SUPPORTER_BRANDING_LOGOS = lineLogos(poleSupporter);
export const SPONSOR_BRANDING_LOGOS = lineLogos(poleSponsor);
