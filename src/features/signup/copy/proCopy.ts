/** The lines of clubs and staff, and the former single professional one. */
import { KORVEL_PRO_BRAND } from '@/core/lines/brands';
import type { UserRole } from '@/core/roles';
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

/**
 * Partial, so a lookup may give undefined for a role without a preview. The texts are French and
 * have no translation keys.
 */
export const PRO_ROLE_PREVIEW: Partial<Record<UserRole, readonly string[]>> = {
  coach: ['Diplômes & licence', 'Effectif & convocations', 'Annonces Mercato Pro'],
  agent: ['Profil agent vérifié', 'Mandats & repérage', 'Réseau clubs'],
  recruiter: ['Profil recruteur vérifié', 'Annonces Mercato Pro', 'Suivi des candidatures'],
  sponsor: ['Marque', 'Campagne', 'Ciblage', 'Compte', 'Lancement'],
  club: ['Structure club', 'Ville & département', 'Annonces Mercato Pro'],
  organizer: ['Structure orga', 'Zone d’action', 'Événements locaux'],
};

/**
 * Keyed by page id, with a short name first: medical_specialty, for instance, has
 * 'medicalSpecialty'. The short name is separate from the id, so changing one doesn't change the
 * other.
 */
const STEPS: StepTexts = {
  coach_pro: ['coach', 'Profil coach', 'Diplômes, effectif et annonces Mercato Pro.'],
  agent_pro: ['agent', 'Profil agent', 'Mandats, repérage et réseau clubs professionnels.'],
  recruiter_pro: ['recruiter', 'Profil recruteur', 'Scouting, annonces Mercato et suivi candidatures.'],
  club_pro: ['club', 'Profil club', 'Structure, annonces recrutement et gestion effectif.'],
  organizer_pro: ['organizer', 'Profil organisateur', 'Détections et événements locaux.'],
  medical_specialty: ['medicalSpecialty', 'Spécialité santé', 'Kiné, médecin, coach mental, nutrition…'],
  medical_practice: ['medicalPractice', 'Zone d’intervention', 'Ville, département et visibilité près des clubs.'],
  sponsor_pro: ['sponsor', 'Profil sponsor', 'Marque, territoire et offres de visibilité clubs.'],
  account: ['account', 'Vos coordonnées', 'Renseignez vos informations pour créer votre accès.'],
  security: ['security', 'Sécuriser l’accès', 'Mot de passe robuste puis validation métier.'],
  launch: ['launch', 'Espace Pro activé', 'Votre profil professionnel est prêt.'],
};

export const getProSignupPhases = (t?: Translate): SignupPhase[] => phasesNamed(['signup.pro.phase.job', 'Métier'], t);
/**
 * Computed on import without a translator, so it stays the same when the language changes. Code
 * that follows the language calls getProSignupPhases with t.
 */
export const PRO_SIGNUP_PHASES = getProSignupPhases();

/**
 * The role is put in after the text has been looked up, so a translation has to keep {{role}} to
 * show it, and only its first occurrence is replaced. With 'Agent' the French text reads
 * "Choisissez votre métier. Agent, réseau vérifié et outils pro." The replacement is a function so
 * that a `$` in the role is inserted literally and not read as a replacement pattern.
 */
export const getProWelcomeCopy = (role = 'professionnel', t?: Translate): SignupWelcomeCopy => ({
  title: welcomeTitle('pro', KORVEL_PRO_BRAND, t),
  subtitle: copyText(
    t,
    'signup.pro.welcome.subtitle',
    'Choisissez votre métier. {{role}}, réseau vérifié et outils pro.',
  ).replace('{{role}}', () => role),
});

export function getProStepMeta(page: SignupStepId, t?: Translate): SignupStepMeta {
  // Passing undefined keeps the default role, 'professionnel', while t still reaches the second
  // parameter.
  if (page === 'welcome') return { ...getProWelcomeCopy(undefined, t), stepName: KORVEL_PRO_BRAND.name };
  const { name, shortTagline } = KORVEL_PRO_BRAND;
  // A page that stepMeta can't answer gets the brand's name and short tagline, which don't pass
  // through t and bring no step name.
  return stepMeta('pro', STEPS, page, t) ?? { title: name, subtitle: shortTagline };
}

export function getProLaunchCopy(state: SignupLaunchState, t?: Translate): SignupLaunchCopy {
  // The email is asked for first, so someone who also awaits verification sees only this message
  // until the address is confirmed. Its keys and texts belong to this line, where the amateur copy
  // uses the shared emailPendingCopy.
  if (state.emailVerificationPending)
    return launchCopy(
      ['signup.pro.launch.email.title', 'Presque prêt'],
      ['signup.pro.launch.email.body', 'Confirmez votre email pour activer votre espace Korvel Pro.'],
      ['signup.pro.launch.email.finish', 'Entrer dans Korvel Pro'],
      t,
    );
  // The finish label names the profile because the body sends people there to photograph their
  // proof. This function supplies only the words; whoever handles the button has to lead to the
  // same place.
  if (state.verificationPending)
    return launchCopy(
      ['signup.pro.launch.verify.title', 'Compte créé. Vérification requise'],
      [
        'signup.pro.launch.verify.body',
        'Depuis votre profil, photographiez votre justificatif pro pour accéder à l’application et à la messagerie.',
      ],
      ['signup.pro.launch.verify.finish', 'Aller à mon profil'],
      t,
    );
  // Reached once neither the email nor the verification is pending.
  return launchCopy(
    ['signup.pro.launch.done.title', 'Compte Korvel Pro créé'],
    ['signup.pro.launch.done.body', 'Accédez au Mercato Pro, à vos outils métier et à la messagerie sécurisée.'],
    ['signup.pro.launch.done.finish', 'Entrer dans Korvel Pro'],
    t,
  );
}
