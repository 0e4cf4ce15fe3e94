/** The sponsor shell's pages: how they are addressed, listed in the drawer and titled. */
import type { IconName } from '@/design/iconNames';

/**
 * A new tab also needs an entry in TAB_META, or that table no longer compiles.
 */
export type SponsorTab = 'pilotage' | 'offres' | 'clubs' | 'reseau' | 'marque';
/** The pages of the "reseau" tab. */
export type SponsorSegment = 'messages' | 'prospects' | 'contacts';

/**
 * The type does not tie a segment to its tab: `{ tab: 'clubs', segment: 'messages' }` compiles, so
 * callers must pair them properly.
 */
export interface SponsorRoute {
  tab: SponsorTab;
  segment?: SponsorSegment;
}

/**
 * Names the counter an item shows; the number itself is not held here.
 */
export type SponsorBadgeKey = 'offers' | 'messages' | 'prospects';

export interface SponsorNavSection {
  /**
   * Sections group drawer items and are not tabs: 'commercial' holds both 'offres' and 'clubs'.
   */
  id: 'pilotage' | 'commercial' | 'reseau' | 'marque';
  label: string;
}

/**
 * Extends the route, so an item can be passed wherever a route is expected, as SPONSOR_ROUTE_ORDER
 * does below.
 */
export interface SponsorNavItem extends SponsorRoute {
  id: string;
  label: string;
  description: string;
  icon: IconName;
  section: SponsorNavSection['id'];
  badgeKey?: SponsorBadgeKey;
}

export interface SponsorPageMeta {
  title: string;
  subtitle: string;
}

export const SPONSOR_NAV_SECTIONS: readonly SponsorNavSection[] = [
  { id: 'pilotage', label: 'Pilotage' },
  { id: 'commercial', label: 'Commercial' },
  { id: 'reseau', label: 'Réseau' },
  { id: 'marque', label: 'Marque' },
];

/**
 * The order matters beyond the drawer, since SPONSOR_ROUTE_ORDER is derived from it: moving an
 * entry changes the direction of transitions. 'reseau' appears only with a segment, so the bare
 * key 'reseau' is not in that order.
 */
export const SPONSOR_NAV_ITEMS: readonly SponsorNavItem[] = [
  {
    id: 'pilotage',
    tab: 'pilotage',
    label: 'Accueil',
    description: 'Chiffres et priorité du jour',
    icon: 'home',
    section: 'pilotage',
  },
  {
    id: 'offres',
    tab: 'offres',
    label: 'Mes offres',
    description: 'Campagnes marque',
    icon: 'briefcase',
    section: 'commercial',
    badgeKey: 'offers',
  },
  {
    id: 'clubs',
    tab: 'clubs',
    label: 'Financement clubs',
    description: 'Objectifs terrain',
    icon: 'handshake',
    section: 'commercial',
  },
  {
    id: 'messages',
    tab: 'reseau',
    segment: 'messages',
    label: 'Messages',
    description: 'Clubs en conversation',
    icon: 'chat',
    section: 'reseau',
    badgeKey: 'messages',
  },
  {
    id: 'prospects',
    tab: 'reseau',
    segment: 'prospects',
    label: 'Prospects',
    description: 'Clubs à activer',
    icon: 'people',
    section: 'reseau',
    badgeKey: 'prospects',
  },
  {
    id: 'contacts',
    tab: 'reseau',
    segment: 'contacts',
    label: 'Contacts',
    description: 'Partenaires actifs',
    icon: 'handshake',
    section: 'reseau',
  },
  {
    id: 'marque',
    tab: 'marque',
    label: 'Marque & compte',
    description: 'Identité et documents légaux',
    icon: 'business',
    section: 'marque',
  },
];

/**
 * Used when a route has no segment; 'reseau' has an entry for that case too.
 */
const TAB_META: Record<SponsorTab, SponsorPageMeta> = {
  pilotage: { title: 'Accueil', subtitle: 'Priorité et indicateurs' },
  offres: { title: 'Mes offres', subtitle: 'Campagnes marque' },
  clubs: { title: 'Financement', subtitle: 'Objectifs clubs' },
  reseau: { title: 'Réseau', subtitle: 'Messages et prospects' },
  marque: { title: 'Marque', subtitle: 'Compte et identité' },
};

const SEGMENT_META: Record<SponsorSegment, SponsorPageMeta> = {
  messages: { title: 'Messages', subtitle: 'Conversations avec les clubs' },
  prospects: { title: 'Prospects', subtitle: 'Clubs recommandés à contacter' },
  contacts: { title: 'Contacts', subtitle: 'Clubs partenaires · activation terrain' },
};

/** What the shell's pages leave free under their content, in place of a tab bar's inset. */
export const SPONSOR_NAV_INSET = 24;

/**
 * Leaves the `segment` key out entirely when there is none, instead of storing it as undefined.
 */
export const sponsorTabRoute = (tab: SponsorTab, segment?: SponsorSegment): SponsorRoute =>
  segment ? { tab, segment } : { tab };

/**
 * The segment decides alone when present: 'reseau' with 'prospects' is titled "Prospects", and
 * 'reseau' by itself "Réseau".
 */
export const resolveSponsorPageMeta = (tab: SponsorTab, segment?: SponsorSegment): SponsorPageMeta =>
  segment ? SEGMENT_META[segment] : TAB_META[tab];

/**
 * Gives 'reseau:messages' with a segment and 'offres' without. A position in SPONSOR_ROUTE_ORDER
 * must be looked up with this same form.
 */
export const sponsorRouteKey = ({ tab, segment }: SponsorRoute): string => (segment ? `${tab}:${segment}` : tab);

/** From left to right, for the direction of the pages' transition. */
export const SPONSOR_ROUTE_ORDER: readonly string[] = SPONSOR_NAV_ITEMS.map(sponsorRouteKey);

/**
 * Both parts must match exactly. Two missing segments count as equal, which suits tabs without
 * segments, but a bare 'reseau' route is not active while 'reseau:messages' is shown.
 */
export const isSponsorRouteActive = (
  route: SponsorRoute,
  activeTab: SponsorTab,
  activeSegment?: SponsorSegment,
): boolean => route.tab === activeTab && route.segment === activeSegment;
