/*
 * Supplies what the Santé line says at sign-up: the phases, the welcome page, the headings of the
 * steps and the closing page. The getters pass an optional translator, with keys and their French
 * texts, to the shared builders of `signupCopy`. A step's heading is looked for in turn among the
 * pages borrowed from the pro line, the welcome copy and `STEPS`, before the brand's own words
 * fill in.
 */
import { KORVEL_SANTE_BRAND } from '@/core/lines/brands';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupStepId } from '../catalog/signupSteps';
import { getProStepMeta } from './proCopy';
import {
  launchCopy,
  phasesNamed,
  type SignupLaunchCopy,
  type SignupLaunchState,
  type SignupPhase,
  type SignupStepMeta,
  type SignupWelcomeCopy,
  type StepTexts,
  stepMeta,
  welcomeTitle,
} from './signupCopy';

export const SANTE_PHYSIO_PREVIEW = [
  'Choisir votre spécialité',
  'Cabinet & zone d’intervention',
  'Visibilité clubs & joueurs',
];

const STEPS: StepTexts = {
  account: ['account', 'Identité praticien', 'Nom affiché et email. Espace Santé lié à ce compte.'],
  security: ['security', 'Sécuriser l’accès', 'Mot de passe robuste puis validation de vos diplômes.'],
  launch: ['launch', 'Espace Santé activé', 'Votre profil cabinet est prêt.'],
};

export const getSanteSignupPhases = (t?: Translate): SignupPhase[] =>
  phasesNamed(['signup.sante.phase.cabinet', 'Cabinet'], t);
/**
 * Built once when the module loads, without a translator. A screen that has one calls the function
 * instead.
 */
export const SANTE_SIGNUP_PHASES = getSanteSignupPhases();

export const getSanteWelcomeCopy = (t?: Translate): SignupWelcomeCopy => ({
  title: welcomeTitle('sante', KORVEL_SANTE_BRAND, t),
  subtitle: copyText(
    t,
    'signup.sante.welcome.subtitle',
    'Kiné, ostéo, médecin du sport, prépa, coach mental, nutritionniste ou podologue. Un parcours dédié aux praticiens.',
  ),
});

export function getSanteStepMeta(page: SignupStepId, t?: Translate): SignupStepMeta {
  const { name, shortTagline } = KORVEL_SANTE_BRAND;
  // These two pages take their heading from the pro copy. `stepName` comes after the spread, so
  // that the Santé name replaces any that the pro copy brings.
  if (page === 'medical_specialty' || page === 'medical_practice')
    return { ...getProStepMeta(page, t), stepName: name };
  if (page === 'welcome') return { ...getSanteWelcomeCopy(t), stepName: name };
  // `security` reads `signup.sante.step.security.title`. A page that `STEPS` lacks gives
  // undefined, and the brand's name and tagline stand in, without a `stepName`.
  return stepMeta('sante', STEPS, page, t) ?? { title: name, subtitle: shortTagline };
}

export function getSanteLaunchCopy(state: SignupLaunchState, t?: Translate): SignupLaunchCopy {
  // The order decides: with both flags set, confirming the address is announced before the
  // documents.
  if (state.emailVerificationPending)
    return launchCopy(
      ['signup.sante.launch.email.title', 'Presque prêt'],
      ['signup.sante.launch.email.body', 'Confirmez votre email pour activer votre espace Korvel Santé.'],
      ['signup.sante.launch.email.finish', 'Entrer dans Korvel Santé'],
      t,
    );
  if (state.verificationPending)
    return launchCopy(
      ['signup.sante.launch.verify.title', 'Compte créé. Vérification requise'],
      [
        'signup.sante.launch.verify.body',
        'Depuis votre profil, photographiez votre justificatif pour accéder à l’application.',
      ],
      ['signup.sante.launch.verify.finish', 'Aller à mon profil'],
      t,
    );
  return launchCopy(
    ['signup.sante.launch.done.title', 'Compte Korvel Santé créé'],
    ['signup.sante.launch.done.body', 'Depuis votre profil, complétez la vérification pour débloquer l’application.'],
    ['signup.sante.launch.done.finish', 'Aller à mon profil'],
    t,
  );
}
