/*
 * Supplies what the Supporter line says at sign-up: the phases, the welcome page, the headings of
 * the steps and the closing page. The getters hand keys and French texts to the shared builders of
 * `signupCopy`, which resolve them through the optional translator. The welcome page gets its own
 * copy, other pages go through `STEPS`, and the brand covers the rest.
 */
import { KORVEL_SUPPORTER_BRAND } from '@/core/lines/brands';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupStepId } from '../catalog/signupSteps';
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

export const SUPPORTER_PREVIEW = ['Profil supporter', 'Clubs favoris', 'Compte', 'Accès'];

const STEPS: StepTexts = {
  account: ['account', 'Identité supporter', 'Nom affiché et email. Espace Supporter lié à ce compte.'],
  security: ['security', 'Sécuriser l’accès', 'Mot de passe robuste pour rejoindre la tribune.'],
  launch: ['launch', 'Espace Supporter activé', 'Votre tribune est prête.'],
};

export const getSupporterSignupPhases = (t?: Translate): SignupPhase[] =>
  phasesNamed(['signup.supporter.phase.profile', 'Profil'], t);
/**
 * Built once at load without a translator, so it doesn't follow a later change of language as a
 * call with `t` can.
 */
export const SUPPORTER_SIGNUP_PHASES = getSupporterSignupPhases();

export const getSupporterWelcomeCopy = (t?: Translate): SignupWelcomeCopy => ({
  title: welcomeTitle('supporter', KORVEL_SUPPORTER_BRAND, t),
  subtitle: copyText(t, 'signup.supporter.welcome.subtitle', 'Fans et communauté. Matchs, réels et fil en direct.'),
});

export function getSupporterStepMeta(page: SignupStepId, t?: Translate): SignupStepMeta {
  const { name, shortTagline } = KORVEL_SUPPORTER_BRAND;
  if (page === 'welcome') return { ...getSupporterWelcomeCopy(t), stepName: name };
  // `stepMeta` gives undefined for a page that `STEPS` doesn't list. The heading is then the
  // brand's name and tagline, and `stepName` stays unset.
  return stepMeta('supporter', STEPS, page, t) ?? { title: name, subtitle: shortTagline };
}

/**
 * Reads the email flag alone. `verificationPending` has no effect on this line's closing page,
 * whatever its value.
 */
export const getSupporterLaunchCopy = (
  { emailVerificationPending }: SignupLaunchState,
  t?: Translate,
): SignupLaunchCopy =>
  emailVerificationPending
    ? launchCopy(
        ['signup.supporter.launch.email.title', 'Presque prêt'],
        ['signup.supporter.launch.email.body', 'Confirmez votre email pour activer votre espace Korvel Supporter.'],
        ['signup.supporter.launch.email.finish', 'Entrer dans Korvel Supporter'],
        t,
      )
    : launchCopy(
        ['signup.supporter.launch.done.title', 'Bienvenue en tribune'],
        ['signup.supporter.launch.done.body', 'Votre espace supporter est prêt. Matchs, réels et fil communautaire.'],
        ['signup.supporter.launch.done.finish', 'Entrer dans l’app'],
        t,
      );
