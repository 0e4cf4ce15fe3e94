/*
 * Supplies the sign-up texts of the amateur line: its phase, the welcome, the head of each page
 * and the closing message. Most texts pair a translation key with a French text and go through
 * copyText or the helpers of signupCopy, together with the optional translator. The closing
 * message also depends on the role and on what is still pending.
 */
import { KORVEL_AMATEUR_BRAND } from '@/core/lines/brands';
import type { UserRole } from '@/core/roles';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupStepId } from '../catalog/signupSteps';
import {
  emailPendingCopy,
  launchCopy,
  phasesNamed,
  READY_LABEL,
  type SignupLaunchCopy,
  type SignupLaunchState,
  type SignupPhase,
  type SignupStepMeta,
  type SignupWelcomeCopy,
  type StepTexts,
  stepMeta,
  welcomeTitle,
} from './signupCopy';

/**
 * Plain French texts without translation keys, unlike the tables and functions below.
 */
export const AMATEUR_PLAYER_PREVIEW = ['Espace M/F', 'Fiche joueur', 'Ville', 'Compte', 'Accès'];
export const AMATEUR_COACH_PREVIEW = ['Profil coach amateur', 'Identité', 'Accès'];

/**
 * Keyed by page id. Each entry starts with a short name, which may differ from the id, as 'coach'
 * does for coach_pro, followed by two French texts.
 */
const STEPS: StepTexts = {
  space: ['space', 'Votre genre et votre espace foot', 'Genre, catégorie d’âge. Mercato Amateur et matchs adaptés.'],
  sport: ['sport', 'Votre fiche joueur', 'Poste, catégorie, niveau et âge. Profil visible sur le Mercato Amateur.'],
  location: ['location', 'Où vous jouez', 'Ville et département pour votre club et les détections locales.'],
  family: ['family', 'Responsable légal', 'Obligatoire pour les mineurs. Conformité et sécurité Korvel Amateur.'],
  coach_pro: ['coach', 'Profil coach amateur', 'Club, catégorie et zone. Encadrement amateur et district.'],
  account: ['account', 'Votre identité', 'Nom affiché et email. Votre espace Amateur sera lié à ce compte.'],
  security: ['security', 'Sécurisez votre compte', 'Mot de passe robuste, puis confirmation par email.'],
};

export const getAmateurSignupPhases = (t?: Translate): SignupPhase[] =>
  phasesNamed(['signup.amateur.phase.profile', 'Profil'], t);
/**
 * Built once on import and without a translator, so it doesn't follow the language. Call the
 * function with t for that.
 */
export const AMATEUR_SIGNUP_PHASES = getAmateurSignupPhases();

export const getAmateurWelcomeCopy = (t?: Translate): SignupWelcomeCopy => ({
  title: welcomeTitle('amateur', KORVEL_AMATEUR_BRAND, t),
  subtitle: copyText(
    t,
    'signup.amateur.welcome.subtitle',
    'Espace joueur. Mercato local, matchs, CV et badges Amateur → Pro.',
  ),
});

export function getAmateurStepMeta(page: SignupStepId, t?: Translate): SignupStepMeta {
  // The welcome has no entry in STEPS and is answered first, with the brand's name as its step
  // name.
  if (page === 'welcome') return { ...getAmateurWelcomeCopy(t), stepName: KORVEL_AMATEUR_BRAND.name };
  // When stepMeta has nothing for a page, the welcome texts stand in, this time without a step
  // name.
  return stepMeta('amateur', STEPS, page, t) ?? getAmateurWelcomeCopy(t);
}

export function getAmateurLaunchCopy(state: SignupLaunchState, role: UserRole, t?: Translate): SignupLaunchCopy {
  // Comes before the other state: if email and verification are both pending, only the email
  // message is shown, whatever the role.
  if (state.emailVerificationPending) return emailPendingCopy(t);
  // Any role other than coach gets the player's wording.
  const isCoach = role === 'coach';
  // Only the player's keys have a part for the role: the ready title is
  // signup.amateur.launch.ready.title for a coach and signup.amateur.launch.player.ready.title for
  // a player.
  const key = isCoach ? 'signup.amateur.launch' : 'signup.amateur.launch.player';
  if (state.verificationPending)
    return launchCopy(
      [`${key}.verification.title`, isCoach ? 'Compte coach créé' : 'Compte joueur créé'],
      [
        `${key}.verification.body`,
        isCoach
          ? 'Après confirmation email : accès à votre banc technique amateur. Effectif et convocations.'
          : 'Après confirmation email : accès à votre cockpit joueur amateur. Mercato et matchs.',
      ],
      ['signup.launch.verification.finish', 'Continuer'],
      t,
    );
  return launchCopy(
    [`${key}.ready.title`, isCoach ? 'Bienvenue coach' : 'Bienvenue joueur'],
    [
      `${key}.ready.body`,
      isCoach
        ? 'Votre espace amateur est prêt. Gérez votre effectif et suivez le Mercato local.'
        : 'Votre espace amateur est prêt. CV en ligne, Mercato Amateur et convocations.',
    ],
    READY_LABEL,
    t,
  );
}
