/** Which pages a sign-up walks through for each role, in which order, and what each is called. */
import type { UserRole } from '@/core/roles';
import type { Translate } from '@/i18n/translate';
import { copyText } from './copyText';

/** No list of pages has `welcome` or `sponsor_pro`. */
export const SIGNUP_PAGE_LABELS = {
  welcome: 'Bienvenue',
  account: 'Identité',
  security: 'Sécurité',
  space: 'Espace',
  sport: 'Sport',
  location: 'Ville',
  family: 'Famille',
  coach_pro: 'Coach',
  club_pro: 'Club',
  agent_pro: 'Agent',
  recruiter_pro: 'Recruteur',
  organizer_pro: 'Orga',
  staff: 'Profil pro',
  medical_specialty: 'Spécialité',
  medical_practice: 'Cabinet',
  sponsor_pro: 'Sponsor',
  sponsor_company: 'Marque',
  sponsor_campaign: 'Campagne',
  sponsor_targeting: 'Ciblage',
  launch: 'Lancement',
};

/**
 * Taken from the labels, so a new page starts with its label there.
 */
export type SignupStepId = keyof typeof SIGNUP_PAGE_LABELS;
export type SignupFlowKind = 'player' | 'sponsor' | 'supporter' | 'staff';
export type SignupPhaseId = 'vous' | 'acces' | 'launch';
export type SignupBackKind = 'none' | 'close' | 'previous';

/**
 * The position is the number that `getPhaseIndex` returns: `vous` 0, `acces` 1, `launch` 2.
 */
const PHASES: readonly SignupPhaseId[] = ['vous', 'acces', 'launch'];

/**
 * Three roles are a kind of their own; all others, `parent` included, count as `staff`.
 */
export const getFlowKind = (role: UserRole): SignupFlowKind =>
  role === 'player' || role === 'sponsor' || role === 'supporter' ? role : 'staff';

/**
 * A role without an entry gets the general `staff` page, as `parent` does.
 */
const STAFF_PAGES: Partial<Record<UserRole, readonly SignupStepId[]>> = {
  coach: ['coach_pro'],
  club: ['club_pro'],
  agent: ['agent_pro'],
  recruiter: ['recruiter_pro'],
  organizer: ['organizer_pro'],
  physio: ['medical_specialty', 'medical_practice'],
};

/**
 * `parentalRequired` matters only to a player, and `role` only to the staff kind, so `flowKind`
 * has to be the one that `getFlowKind` gives for the role.
 */
function ownPages(flowKind: SignupFlowKind, role: UserRole, parentalRequired: boolean): readonly SignupStepId[] {
  if (flowKind === 'player') return ['space', 'sport', 'location', ...(parentalRequired ? ['family' as const] : [])];
  if (flowKind === 'sponsor') return ['sponsor_company', 'sponsor_campaign', 'sponsor_targeting'];
  return flowKind === 'supporter' ? [] : (STAFF_PAGES[role] ?? ['staff']);
}

/**
 * The shared pages frame the role's own. A player who needs the parental page gets `account`,
 * `security`, `space`, `sport`, `location`, `family` and `launch`, while a supporter has no own
 * pages and gets three in all.
 */
export const buildSignupSteps = (
  flowKind: SignupFlowKind,
  { role, parentalRequired = false }: { role: UserRole; parentalRequired?: boolean },
): SignupStepId[] => ['account', 'security', ...ownPages(flowKind, role, parentalRequired), 'launch'];

export const getSignupPageLabel = (page: SignupStepId, t?: Translate): string =>
  copyText(t, `signup.page.${page}`, SIGNUP_PAGE_LABELS[page]);

/**
 * Whatever is neither an access page nor the launch belongs to `vous`, `welcome` included.
 */
export function getCurrentPhase(page: SignupStepId): SignupPhaseId {
  if (page === 'account' || page === 'security') return 'acces';
  return page === 'launch' ? 'launch' : 'vous';
}

export const getPhaseIndex = (page: SignupStepId): number => PHASES.indexOf(getCurrentPhase(page));

/** What the back button does. Nothing leads back from an account that exists. */
export function resolveSignupBackKind({
  accountCreated,
  pageIndex,
}: {
  accountCreated: boolean;
  pageIndex: number;
}): SignupBackKind {
  // Tested before the index, so that an existing account closes the way back even at index 0.
  // Below, a negative index counts as the first page.
  if (accountCreated) return 'none';
  return pageIndex <= 0 ? 'close' : 'previous';
}
