/** Where each visible tab goes on the phone's bar. */
import { canonicalizeActiveProductLine, isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { getVisibleMainTabs } from '@/core/session/visibleTabs';
import {
  AMATEUR_CLUB_OVERFLOW_TABS,
  AMATEUR_CLUB_SHELL_TABS,
  AMATEUR_COACH_OVERFLOW_TABS,
  AMATEUR_COACH_SHELL_TABS,
  AMATEUR_PLAYER_OVERFLOW_TABS,
  AMATEUR_PLAYER_SHELL_TABS,
  type MainTabKey,
  type MainTabs,
  PRO_CLUB_OVERFLOW_TABS,
  PRO_CLUB_SHELL_TABS,
  PRO_COACH_SHELL_TABS,
  PRO_ORGANIZER_SHELL_TABS,
  PRO_PLAYER_OVERFLOW_TABS,
  PRO_PLAYER_SHELL_TABS,
  SUPPORTER_SHELL_TABS,
} from './mainTabs';

/**
 * The layout comes in two shapes. A flat rule fills `flat` and `overflow` and leaves `left` and
 * `right` empty. The classic layout fills `left`, `right` and `overflow`, sets `center` when there
 * is a tab for it, and leaves `flat` undefined.
 */
export interface MobileRailLayout {
  left: MainTabKey[];
  center?: MainTabKey;
  right: MainTabKey[];
  /** Behind the menu button. */
  overflow: MainTabKey[];
  /** The one row of a fixed layout, in place of left, centre and right. An empty one counts as none. */
  flat?: MainTabKey[];
}

interface FlatRailRule {
  /**
   * Gets the canonical line, but the role as the caller gave it.
   */
  holds: (line?: ProductLine, role?: UserRole) => boolean;
  primary: MainTabs;
  overflow?: MainTabs;
}

/**
 * Without a wanted role the rule holds for every role, also for an undefined one, as with
 * 'supporter' and 'pro_club'.
 */
const onLine = (wantedLine: ProductLine, wantedRole?: UserRole) => (line?: ProductLine, role?: UserRole) =>
  line === wantedLine && (!wantedRole || role === wantedRole);
/**
 * The role has to be equal, so a missing role matches none of these rules.
 */
const onProLines = (wantedRole: UserRole) => (line?: ProductLine, role?: UserRole) =>
  isProFamilyLine(line) && role === wantedRole;

const SCOUT_TABS: MainTabs = ['home', 'recrutement', 'matchs', 'feed', 'messages', 'shop', 'profil'];

/**
 * The first matching rule wins. The line is canonical: a player of the men's or women's line is a
 * professional one.
 */
const FLAT_RAIL_RULES: readonly FlatRailRule[] = [
  { holds: onLine('supporter'), primary: SUPPORTER_SHELL_TABS },
  { holds: onLine('amateur', 'player'), primary: AMATEUR_PLAYER_SHELL_TABS, overflow: AMATEUR_PLAYER_OVERFLOW_TABS },
  { holds: onLine('amateur', 'coach'), primary: AMATEUR_COACH_SHELL_TABS, overflow: AMATEUR_COACH_OVERFLOW_TABS },
  { holds: onLine('amateur', 'club'), primary: AMATEUR_CLUB_SHELL_TABS, overflow: AMATEUR_CLUB_OVERFLOW_TABS },
  { holds: onLine('sante', 'physio'), primary: ['home', 'matchs', 'feed', 'messages', 'profil'] },
  { holds: onProLines('player'), primary: PRO_PLAYER_SHELL_TABS, overflow: PRO_PLAYER_OVERFLOW_TABS },
  { holds: onLine('pro_club'), primary: PRO_CLUB_SHELL_TABS, overflow: PRO_CLUB_OVERFLOW_TABS },
  { holds: onProLines('club'), primary: PRO_CLUB_SHELL_TABS, overflow: PRO_CLUB_OVERFLOW_TABS },
  { holds: onProLines('coach'), primary: PRO_COACH_SHELL_TABS },
  { holds: onProLines('agent'), primary: SCOUT_TABS },
  { holds: onProLines('recruiter'), primary: SCOUT_TABS },
  { holds: onProLines('organizer'), primary: PRO_ORGANIZER_SHELL_TABS },
];

/**
 * The result has the order of `wanted`, not of `tabs`, and names each tab once: among(['profil',
 * 'home'], ['home', 'feed', 'profil']) gives home, profil.
 */
const among = (tabs: MainTabs, wanted: MainTabs) => [...new Set(wanted)].filter(tab => tabs.includes(tab));

/** A tab that neither list names is not offered, except a minor's family tab. */
function buildFlatRailLayout(primary: MainTabs, tabs: MainTabs, overflow: MainTabs = []): MobileRailLayout {
  // 'famille' comes last in the overflow, and only if it is among the visible tabs. An overflow
  // list that names it already doesn't double it, since `among` drops repeats.
  return { left: [], right: [], flat: among(tabs, primary), overflow: among(tabs, [...overflow, 'famille']) };
}

const USUAL_PREFERENCE: MainTabs = ['home', 'covoiturage', 'matchs', 'recrutement'];
/**
 * A line without an entry, or no line at all, gets the usual preference.
 */
const CLASSIC_RAIL_LINE_PREFERENCES = new Map<ProductLine | undefined, MainTabs>([
  ['pro_player', ['home', 'reels', 'matchs', 'messages']],
  ['sponsor', ['home', 'matchs', 'messages', 'profil']],
  ['sante', ['home', 'matchs', 'feed', 'messages']],
  ['parent', ['home', 'messages', 'matchs', 'profil']],
]);
const CLASSIC_RAIL_FALLBACK_TABS: MainTabs = [
  'recrutement',
  'matchs',
  'covoiturage',
  'sante',
  'feed',
  'famille',
  'shop',
];

/** The centre and the right are filled first, so that no tab appears twice. */
function buildClassicRailLayout(tabs: MainTabs, line?: ProductLine): MobileRailLayout {
  // Stays undefined when 'reels' isn't visible.
  const [center] = among(tabs, ['reels']);
  const personal = among(tabs, ['messages', 'profil']);
  // The shop stands here only when neither messages nor profile is visible. Otherwise it is free
  // for the left or the overflow.
  const right = personal.length > 0 ? personal : among(tabs, ['shop']);
  const free = tabs.filter(tab => tab !== center && !right.includes(tab));
  const preference = CLASSIC_RAIL_LINE_PREFERENCES.get(line) ?? USUAL_PREFERENCE;
  // At most two tabs. The fallback list fills a place that the preference can't, and repeats have
  // to go before the cut: with only 'matchs' and 'feed' free, the usual preference gives these two
  // and not 'matchs' twice.
  const left = among(free, [...preference, ...CLASSIC_RAIL_FALLBACK_TABS]).slice(0, 2);
  // Whatever is free and didn't fit on the left ends up here, in the order of `tabs`, so no
  // visible tab gets lost.
  return { left, center, right, overflow: free.filter(tab => !left.includes(tab)) };
}

function buildMobileRailLayout(tabs: MainTabs, line?: ProductLine, role?: UserRole): MobileRailLayout {
  const canonical = line && canonicalizeActiveProductLine(line, role);
  const rule = FLAT_RAIL_RULES.find(({ holds }) => holds(canonical, role));
  return rule ? buildFlatRailLayout(rule.primary, tabs, rule.overflow) : buildClassicRailLayout(tabs, canonical);
}

/**
 * The fallback 'amateur' only serves to look up the tabs. The layout itself still gets the
 * undefined line, so the amateur rules don't apply to it. An empty `visibleTabs` counts as given.
 */
export const getMobileRailLayout = (line: ProductLine | undefined, role?: UserRole, visibleTabs?: MainTabs) =>
  buildMobileRailLayout(visibleTabs ?? getVisibleMainTabs(line ?? 'amateur', role), line, role);
