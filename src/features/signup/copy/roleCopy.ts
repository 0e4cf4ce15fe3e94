/** The texts that follow the role rather than the product line. */
import type { UserRole } from '@/core/roles';
import type { Translate } from '@/i18n/translate';
import { copyText } from '../catalog/copyText';
import type { SignupStepId } from '../catalog/signupSteps';
import type { SignupPhase, SignupStepMeta, SignupWelcomeCopy } from './signupCopy';

/**
 * Takes from the step ids those that end in _pro, those that start with sponsor_, and
 * medical_specialty. So coach_pro and sponsor_company are accepted, while account is a type error.
 */
type RolePage = Extract<SignupStepId, `${string}_pro` | `sponsor_${string}` | 'medical_specialty'>;

/**
 * Partial, so the compiler doesn't ask for an entry when a new step id fits RolePage. Such a page
 * would get empty French texts in getStepMetaForRole until one is added here.
 */
const PAGES: Partial<Record<RolePage, readonly [title: string, subtitle: string, stepName: string]>> = {
  coach_pro: [
    'Profil coach',
    'Diplôme, ville et zone d’intervention. Vérification par l’équipe Korvel après l’email.',
    'Coach',
  ],
  club_pro: ['Votre structure', 'Nom du club, ville et département. Mandat contrôlé ensuite.', 'Club'],
  agent_pro: ['Profil agent', 'Licence, territoire et ville. Accès messagerie après validation.', 'Agent'],
  recruiter_pro: ['Profil recruteur', 'Spécialité, territoire et ville. Mandat contrôlé après l’email.', 'Recruteur'],
  organizer_pro: ['Profil organisateur', 'Structure, ville. Tournois et détections sur Korvel.', 'Orga'],
  medical_specialty: [
    'Votre spécialité',
    'Choisissez votre domaine. Le parcours suivant est dédié à ce métier.',
    'Spécialité',
  ],
  sponsor_company: [
    'Votre marque',
    'Identifiez votre entreprise. Ces infos personnalisent votre espace sponsor.',
    'Entreprise',
  ],
  sponsor_campaign: ['Objectifs & budget', 'Calibrons la formule adaptée à votre ambition marketing.', 'Campagne'],
  sponsor_targeting: [
    'Territoires & sports',
    'Précisez vos zones et univers sportifs pour un ciblage optimal.',
    'Ciblage',
  ],
  // Its texts for the lines without copy of their own; sponsors walk through the three pages above.
  sponsor_pro: [
    'Votre marque',
    'Identifiez votre entreprise. Ces infos personnalisent votre espace sponsor.',
    'Sponsor',
  ],
};

/**
 * Required promises all three texts, unlike the page heads of the product lines, where the step
 * name may be absent.
 */
export function getStepMetaForRole(page: RolePage, t?: Translate): Required<SignupStepMeta> {
  const [title, subtitle, stepName] = PAGES[page] ?? ['', '', ''];
  // For club_pro the title's key is signup.roleMeta.club_pro.title. The step name goes through two
  // lookups: the result for signup.page.club_pro, with 'Club' as its French text, becomes the
  // French text of the lookup under signup.roleMeta.
  const key = `signup.roleMeta.${page}`;
  return {
    title: copyText(t, `${key}.title`, title),
    subtitle: copyText(t, `${key}.subtitle`, subtitle),
    stepName: copyText(t, `${key}.stepName`, copyText(t, `signup.page.${page}`, stepName)),
  };
}

/** Only sponsors have these. */
const experienceText = (role: UserRole, t: Translate | undefined, name: string, french: string) =>
  copyText(t, `signup.experience.${role}.${name}`, french);

/**
 * The role only changes the key, as in signup.experience.sponsor.welcomeTitle. The French text
 * speaks of sponsors for whatever role is passed, so other roles shouldn't be sent here.
 */
export const getRoleWelcomeCopy = (role: UserRole, t?: Translate): SignupWelcomeCopy => ({
  title: experienceText(role, t, 'welcomeTitle', 'Espace sponsor'),
  subtitle: experienceText(
    role,
    t,
    'welcomeSubtitle',
    'Visibilité mesurée, campagnes géolocalisées et tableau de bord ROI.',
  ),
});

/**
 * Keys go by position: previewStep.0 is 'Marque' and previewStep.4 is 'Lancement'. Inserting or
 * reordering labels shifts them against their translations, which then have to move too.
 */
export const getRolePreviewSteps = (role: UserRole, t?: Translate): string[] =>
  ['Marque', 'Campagne', 'Ciblage', 'Compte', 'Lancement'].map((label, index) =>
    experienceText(role, t, `previewStep.${index}`, label),
  );

/**
 * The ids are fixed and don't depend on the language; only the labels are translated. Each id is
 * also the last part of its label's key, so renaming one means renaming the other.
 */
export const getRoleSignupPhases = (role: UserRole, t?: Translate): SignupPhase[] => [
  { id: 'vous', label: experienceText(role, t, 'phase.vous', 'Marque') },
  { id: 'acces', label: experienceText(role, t, 'phase.acces', 'Compte') },
  { id: 'launch', label: experienceText(role, t, 'phase.launch', 'Go') },
];
