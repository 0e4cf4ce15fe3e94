/** How each product line greets people before they choose a role. */
import {
  KORVEL_AMATEUR_BRAND,
  KORVEL_PRO_BRAND,
  KORVEL_PRO_PLAYER_BRAND,
  KORVEL_SANTE_BRAND,
  KORVEL_SPONSOR_BRAND,
  KORVEL_SUPPORTER_BRAND,
  type ProductLineBrand,
} from '@/core/lines/brands';
import { getSignupRoleGroups, type SignupRoleGroup } from '@/core/lines/signupGroups';
import type { UserRole } from '@/core/roles';
import type { Translate } from '@/i18n/translate';
import { getRoleLabel } from '../catalog/roleLabels';
import { AMATEUR_COACH_PREVIEW, AMATEUR_PLAYER_PREVIEW, getAmateurWelcomeCopy } from '../copy/amateurCopy';
import { getProWelcomeCopy, PRO_ROLE_PREVIEW } from '../copy/proCopy';
import { getProPlayerWelcomeCopy } from '../copy/proPlayerCopy';
import { getRolePreviewSteps, getRoleWelcomeCopy } from '../copy/roleCopy';
import { getSanteWelcomeCopy, SANTE_PHYSIO_PREVIEW } from '../copy/santeCopy';
import type { SignupWelcomeCopy } from '../copy/signupCopy';
import { getSupporterWelcomeCopy, SUPPORTER_PREVIEW } from '../copy/supporterCopy';
import type { SignupFormState } from '../form/useSignupForm';
import type { ShowcaseImage } from '../showcaseImages';

/**
 * Typing the parameter keeps the image a ShowcaseImage. Written as a bare object in a const or in
 * an inferred return, the name would widen to string and no longer fit Welcome.
 */
const pictureOf = (image: ShowcaseImage, tint: string) => ({ image, tint });

/**
 * Holds what SignupWelcomeStep draws. The inherited title and subtitle head the page, while hero
 * carries a second pair for the picture.
 */
export interface Welcome extends SignupWelcomeCopy {
  brand: ProductLineBrand;
  confirmLabel: string;
  hero: SignupWelcomeCopy;
  picture: { image: ShowcaseImage; tint: string };
  /** None where the line has a single role. */
  groups: readonly SignupRoleGroup[];
  eyebrow: string;
  /** The pages to come. */
  preview: readonly string[];
}

/**
 * Shared by the amateur and the professional player lines, which differ in brand and copy but both
 * offer the 'amateur' role groups. The result has no confirmLabel; each caller adds its own.
 */
function playersWelcome(brand: ProductLineBrand, copy: SignupWelcomeCopy, role: UserRole, t: Translate) {
  // Any role but 'player' is treated as a coach: 'player' gives
  // signup.welcome.playerAmateur.title, the playerProfile picture and AMATEUR_PLAYER_PREVIEW, and
  // another role gives the coach's version of each.
  const kind = role === 'player' ? 'playerAmateur' : 'coachAmateur';
  return {
    ...copy,
    brand,
    hero: { title: t(`signup.welcome.${kind}.title`), subtitle: t(`signup.welcome.${kind}.subtitle`) },
    picture: pictureOf(role === 'player' ? 'playerProfile' : 'coachFounder', 'rgba(154,52,18,0.62)'),
    groups: getSignupRoleGroups('amateur'),
    eyebrow: t('signup.welcome.journey'),
    preview: role === 'player' ? AMATEUR_PLAYER_PREVIEW : AMATEUR_COACH_PREVIEW,
  };
}

/**
 * Tests the lines in a fixed order and returns at the first match, so a form with
 * isProPlayerSignup set gets the players' page even if isProProduct holds too. Where a branch
 * gives an empty groups list, RolePicker draws nothing.
 */
export function welcomeFor(form: SignupFormState, presetRole: UserRole | undefined, t: Translate): Welcome {
  const { draftRole } = form;
  const journey = t('signup.welcome.journey');
  if (form.isSanteProduct) {
    const hero = {
      title: t('signup.welcome.practitioner.title'),
      subtitle: t('signup.welcome.practitioner.subtitle'),
    };
    const own = { brand: KORVEL_SANTE_BRAND, confirmLabel: t('signup.welcome.ctaSante'), hero };
    const picture = pictureOf('coachFounder', 'rgba(15,118,110,0.62)');
    return { ...getSanteWelcomeCopy(t), ...own, picture, groups: [], eyebrow: journey, preview: SANTE_PHYSIO_PREVIEW };
  }
  if (form.isSupporterProduct) {
    const copy = getSupporterWelcomeCopy(t);
    // The hero repeats the page's own copy here, where the other lines give it separate texts.
    const own = { brand: KORVEL_SUPPORTER_BRAND, confirmLabel: t('signup.welcome.ctaSupporter'), hero: copy };
    const picture = pictureOf('friendlyMatch', 'rgba(91,33,182,0.62)');
    return { ...copy, ...own, picture, groups: [], eyebrow: journey, preview: SUPPORTER_PREVIEW };
  }
  if (form.isProPlayerSignup) {
    const brand = KORVEL_PRO_PLAYER_BRAND;
    const confirmLabel = t('signup.welcome.ctaProPlayer', { brand: brand.name });
    return { ...playersWelcome(brand, getProPlayerWelcomeCopy(t), draftRole, t), confirmLabel };
  }
  // An amateur form passes on even when isSponsorSignup holds. This page has no role groups, so
  // stopping here would remove the picker and with it the means to choose another role.
  if (form.isSponsorSignup && !form.isAmateurProduct) {
    const { tagline, shortTagline } = KORVEL_SPONSOR_BRAND;
    return {
      ...getRoleWelcomeCopy('sponsor', t),
      brand: KORVEL_SPONSOR_BRAND,
      confirmLabel: "Commencer l'inscription sponsor",
      hero: { title: tagline, subtitle: shortTagline },
      picture: pictureOf('expSponsors', 'rgba(7,6,5,0.72)'),
      groups: [],
      eyebrow: 'Parcours sponsor',
      preview: getRolePreviewSteps('sponsor'),
    };
  }
  // Catches whatever is left without isProProduct, so the amateur page is the default and no line
  // is rejected.
  if (!form.isProProduct) {
    const confirmLabel = t('signup.welcome.ctaAmateur');
    return { ...playersWelcome(KORVEL_AMATEUR_BRAND, getAmateurWelcomeCopy(t), draftRole, t), confirmLabel };
  }
  // The preset role counts on this page alone. The line 'pro' is looked up as 'pro_staff' and
  // another line under its own name. A draftRole with no entry in PRO_ROLE_PREVIEW gets the three
  // general labels.
  return {
    ...getProWelcomeCopy(getRoleLabel(draftRole, t), t),
    brand: KORVEL_PRO_BRAND,
    confirmLabel: t('signup.welcome.ctaPro'),
    hero: {
      title: 'Votre métier',
      subtitle: 'Coach, club, organisateur ou sponsor.',
    },
    picture: pictureOf('coachFounder', 'rgba(30,58,138,0.62)'),
    groups: getSignupRoleGroups(form.productLine === 'pro' ? 'pro_staff' : form.productLine, presetRole),
    eyebrow: `Parcours ${getRoleLabel(draftRole)}`,
    preview: PRO_ROLE_PREVIEW[draftRole] ?? ['Profil métier', 'Identité', 'Accès'],
  };
}
