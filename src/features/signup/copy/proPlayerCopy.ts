/*
 * Supplies the sign-up texts of the professional player's line, from the welcome through the page
 * heads to the closing message. Texts are pairs of a translation key and a French text, resolved
 * with the optional translator through copyText and the helpers of signupCopy. The brand provides
 * the name and tagline for pages without texts here.
 */
import { KORVEL_PRO_PLAYER_BRAND } from '@/core/lines/brands';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupStepId } from '../catalog/signupSteps';
import {
  emailPendingCopy,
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

/**
 * Keyed by page id. There is no entry for family or coach_pro, for example; such pages depend on
 * the fallback in getProPlayerStepMeta.
 */
const STEPS: StepTexts = {
  space: ['space', 'Votre profil', 'Homme ou femme. Parcours et visibilité adaptés au foot pro.'],
  sport: ['sport', 'Votre fiche pro', 'Poste, niveau (R1 à N3), licence et mobilité. Profil recruteurs.'],
  location: ['location', 'Votre zone', 'Ville et département. Opportunités géolocalisées.'],
  account: ['account', 'Votre compte', 'Email et identité. Accès sécurisé à votre espace pro.'],
  security: ['security', 'Sécurité', 'Mot de passe robuste pour protéger votre profil sportif.'],
  launch: ['launch', 'C’est parti', 'Votre espace Pro Joueur est prêt. Bonne saison.'],
};

export const getProPlayerSignupPhases = (t?: Translate): SignupPhase[] =>
  phasesNamed(['signup.phase.profile', 'Profil'], t);
/**
 * A French snapshot taken on import; the function above gives the phases in the translator's
 * language.
 */
export const PRO_PLAYER_SIGNUP_PHASES = getProPlayerSignupPhases();

export const getProPlayerWelcomeCopy = (t?: Translate): SignupWelcomeCopy => ({
  title: welcomeTitle('proPlayer', KORVEL_PRO_PLAYER_BRAND, t),
  subtitle: copyText(
    t,
    'signup.proPlayer.welcome.subtitle',
    'Inscription joueur pro. Carrière, portfolio vidéo et opportunités vérifiées.',
  ),
});

export function getProPlayerStepMeta(page: SignupStepId, t?: Translate): SignupStepMeta {
  const { name, tagline } = KORVEL_PRO_PLAYER_BRAND;
  if (page === 'welcome') return { ...getProPlayerWelcomeCopy(t), stepName: name };
  // The fallback shows the brand's full tagline and has no step name, whereas the welcome above
  // sets one.
  return stepMeta('proPlayer', STEPS, page, t) ?? { title: name, subtitle: tagline };
}

export function getProPlayerLaunchCopy(state: SignupLaunchState, t?: Translate): SignupLaunchCopy {
  // Email comes before verification, so with both pending only the shared email message appears.
  if (state.emailVerificationPending) return emailPendingCopy(t);
  // The pending texts sit one level deeper than the final ones:
  // signup.proPlayer.launch.pending.title as against signup.proPlayer.launch.title.
  const key = 'signup.proPlayer.launch';
  // Shared by both messages below. Without `as const` the pair would widen to string[] and lose
  // its fixed length of two.
  const finish = ['signup.launch.finish', 'Entrer dans l’app'] as const;
  if (state.verificationPending)
    return launchCopy(
      [`${key}.pending.title`, 'Profil en validation'],
      [`${key}.pending.body`, 'Votre espace Pro Joueur sera actif après vérification de votre profil.'],
      finish,
      t,
    );
  return launchCopy(
    [`${key}.title`, 'Bienvenue Pro Joueur'],
    [`${key}.body`, 'Carrière, portfolio et opportunités pro. Votre saison commence maintenant.'],
    finish,
    t,
  );
}
