/** What a tab is called, which depends on who looks at it and in which line. */
import { type Translate, trUnchecked } from '@/i18n/translate';
import { getSponsorTabLabel, MAIN_TAB_ITEMS, type MainTabKey } from '@/navigation/mainTabs';
import { isRetiredUserRole, isSponsorRole, type UserRole } from '../roles';
import { isFemalePlayerPresentation, type PlayerSegment } from './playerSegment';
import { isProFamilyLine, type ProductLine } from './productLines';

type Labels = Partial<Record<MainTabKey, string>>;
type LabelsByRole = Partial<Record<UserRole, Labels>>;

const fallbackLabel = (tab: MainTabKey): string => MAIN_TAB_ITEMS.find(({ id }) => id === tab)?.label ?? tab;

const CLUB_LABELS: Labels = {
  home: 'Accueil',
  recrutement: 'Recrut.',
  matchs: 'Matchs',
  profil: 'Vitrine',
  messages: 'Comm.',
  covoiturage: 'Covoit',
  shop: 'Shop',
};

const PLAYER_LABELS: Labels = {
  reels: 'Reels',
  matchs: 'Matchs',
  messages: 'Messages',
  covoiturage: 'Covoiturage',
  progression: 'Progression',
  shop: 'Shop',
  profil: 'Moi',
};

const AMATEUR_LABELS: Labels = {
  ...PLAYER_LABELS,
  home: 'Accueil',
  recrutement: 'Équipe',
  sante: 'Santé',
  feed: 'Perf.',
};

/** Overrides the labels that the amateur line gives to everybody. */
const AMATEUR_ROLE_LABELS: LabelsByRole = {
  club: CLUB_LABELS,
  coach: { home: 'Équipe', covoiturage: 'Covoit', recrutement: 'Club' },
};

const SUPPORTER_LABELS: Labels = {
  home: 'Accueil',
  matchs: 'Matchs',
  feed: 'Compét.',
  plus: 'Clubs',
  reels: 'Vidéos',
  profil: 'Profil',
};

const PRO_ROLE_LABELS: LabelsByRole = {
  club: CLUB_LABELS,
  coach: { home: 'Équipe', covoiturage: 'Covoiturage', matchs: 'Calendrier' },
  agent: { home: 'Mandats' },
  recruiter: { home: 'Suivi' },
  organizer: { home: 'Arena', covoiturage: 'Covoiturage' },
  player: { ...PLAYER_LABELS, home: 'Carrière', recrutement: 'Opportunités' },
};

/** A line's own words for its tabs, which are the same in every language. */
function labelOfLine(tab: MainTabKey, line: ProductLine, role?: UserRole): string | undefined {
  if (line === 'amateur') return (role && AMATEUR_ROLE_LABELS[role]?.[tab]) ?? AMATEUR_LABELS[tab];
  if (line === 'supporter') return SUPPORTER_LABELS[tab];
  return role && isProFamilyLine(line) ? PRO_ROLE_LABELS[role]?.[tab] : undefined;
}

export function getMercatoTabLabel(line: ProductLine, role?: UserRole, segment?: PlayerSegment): string {
  if (isFemalePlayerPresentation(segment, line)) return 'Mercato F';
  if (line === 'sante') return 'Annuaire santé';
  if (line === 'amateur') return 'Mercato Amateur';
  if (line === 'pro' || line === 'pro_club' || line === 'pro_staff') return 'Mercato Pro';
  if (role === 'player') return 'Candidater';
  return line === 'pro_player' || line === 'homme' ? 'Mercato Pro' : 'Mercato';
}

export function getTabShortLabel(tab: MainTabKey, line: ProductLine, role?: UserRole, t?: Translate): string {
  const own = labelOfLine(tab, line, role);
  if (own) return own;
  const translated = t && trUnchecked(t, `tabs.${tab}`, '');
  if (translated) return translated;
  if (isRetiredUserRole(role)) return fallbackLabel(tab);
  if (isSponsorRole(role)) return getSponsorTabLabel(tab);
  return tab === 'recrutement' ? getMercatoTabLabel(line, role) : fallbackLabel(tab);
}
