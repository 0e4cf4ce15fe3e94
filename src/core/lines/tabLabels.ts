/** What a tab is called, which depends on who looks at it and in which line. */
import type { MessageKey, Translate } from '@/i18n/translate';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { UserRole } from '../roles';
import { isFemalePlayerPresentation, type PlayerSegment } from './playerSegment';
import { isProFamilyLine, type ProductLine } from './productLines';

/**
 * Holds message keys, not finished texts. A tab left out is not an error: the lookup moves on to
 * the next, more general label.
 */
type Labels = Partial<Record<MainTabKey, MessageKey>>;
type LabelsByRole = Partial<Record<UserRole, Labels>>;

/**
 * Serves clubs on the amateur line and on the professional ones. It has no feed entry, so that
 * label differs between the two: tabs.form on amateur, tabs.feed elsewhere.
 */
const CLUB_LABELS: Labels = {
  home: 'tabs.home',
  recrutement: 'tabs.role.recruitment',
  matchs: 'tabs.matchs',
  profil: 'profile.chapters.showcase',
  messages: 'tabs.role.communication',
  covoiturage: 'tabs.role.carpool',
  shop: 'tabs.shop',
};

/**
 * Shared by the amateur line, where it reaches every role without a label of its own, and by
 * professional players. A change here shows in both.
 */
const PLAYER_LABELS: Labels = {
  reels: 'discover.quick.reels',
  matchs: 'tabs.matchs',
  messages: 'tabs.messages',
  covoiturage: 'tabs.covoiturage',
  progression: 'tabs.progression',
  shop: 'tabs.shop',
  profil: 'tabs.me',
};

const AMATEUR_LABELS: Labels = {
  ...PLAYER_LABELS,
  home: 'tabs.home',
  recrutement: 'tabs.team',
  sante: 'universe.sante',
  feed: 'tabs.form',
};

/** Overrides the labels that the amateur line gives to everybody. */
const AMATEUR_ROLE_LABELS: LabelsByRole = {
  club: CLUB_LABELS,
  coach: { home: 'tabs.team', covoiturage: 'tabs.role.carpool', recrutement: 'universe.pro_club' },
};

/**
 * Recruitment is absent, so supporters see the general tabs.recrutement.
 */
const SUPPORTER_LABELS: Labels = {
  home: 'tabs.home',
  matchs: 'tabs.matchs',
  feed: 'tabs.competitions',
  plus: 'tabs.clubs',
  reels: 'tabs.videos',
  profil: 'tabs.profil',
};

/**
 * Unlike the amateur line, there is no common professional table behind these: an agent's matches
 * tab goes straight to tabs.matchs.
 */
const PRO_ROLE_LABELS: LabelsByRole = {
  club: CLUB_LABELS,
  coach: { home: 'tabs.team', covoiturage: 'tabs.covoiturage', matchs: 'matchs.chapter.calendrier' },
  agent: { home: 'tabs.role.mandates' },
  recruiter: { home: 'tabs.role.tracking' },
  organizer: { home: 'tabs.role.arena', covoiturage: 'tabs.covoiturage' },
  player: { ...PLAYER_LABELS, home: 'tabs.role.career', recrutement: 'tabs.role.opportunities' },
};

/** A line's own words for its tabs. */
function labelOfLine(tab: MainTabKey, line: ProductLine, role?: UserRole): MessageKey | undefined {
  // The role's word comes first, then the line's. An amateur coach gets tabs.team for home from
  // his own entry, but tabs.matchs from the common table; without a role, the common table answers
  // at once.
  if (line === 'amateur') return (role && AMATEUR_ROLE_LABELS[role]?.[tab]) ?? AMATEUR_LABELS[tab];
  if (line === 'supporter') return SUPPORTER_LABELS[tab];
  // Other lines, such as homme or sante, have no words of their own even when a role is given.
  return role && isProFamilyLine(line) ? PRO_ROLE_LABELS[role]?.[tab] : undefined;
}

/**
 * Returns finished French text rather than a message key. The first rule that matches wins, so the
 * order of the checks is part of the result.
 */
export function getMercatoTabLabel(line: ProductLine, role?: UserRole, segment?: PlayerSegment): string {
  if (isFemalePlayerPresentation(segment, line)) return 'Mercato F';
  if (line === 'sante') return 'Annuaire santé';
  if (line === 'amateur') return 'Mercato Amateur';
  if (line === 'pro' || line === 'pro_club' || line === 'pro_staff') return 'Mercato Pro';
  // Stands after the lines settled above, so a player on pro_club still reads "Mercato Pro", while
  // one on pro_player or supporter reads "Candidater".
  if (role === 'player') return 'Candidater';
  return line === 'pro_player' || line === 'homme' ? 'Mercato Pro' : 'Mercato';
}

/**
 * The fallback builds its key from the tab's name, so each MainTabKey needs a message under tabs.
 */
export const getTabShortLabel = (
  tab: MainTabKey,
  line: ProductLine,
  role: UserRole | undefined,
  t: Translate,
): string => t(labelOfLine(tab, line, role) ?? `tabs.${tab}`);
