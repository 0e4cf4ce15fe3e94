/** Where each visible tab goes on the phone's bar. */
import { canonicalizeActiveProductLine, isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import { getVisibleMainTabs } from '@/core/lines/visibleTabs';
import type { UserRole } from '@/core/roles';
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

export interface MobileRailLayout {
  left: MainTabKey[];
  center?: MainTabKey;
  right: MainTabKey[];
  /** Behind the menu button. */
  overflow: MainTabKey[];
  /** The one row of a fixed layout, in place of left, centre and right. An empty one counts as none. */
  flat?: MainTabKey[];
}

type FlatRule = [primary: MainTabs, overflow?: MainTabs];
type FlatRules = Partial<Record<UserRole, FlatRule>>;

const SCOUT_TABS: MainTabs = ['home', 'recrutement', 'matchs', 'feed', 'messages', 'shop', 'profil'];

const AMATEUR_RULES: FlatRules = {
  player: [AMATEUR_PLAYER_SHELL_TABS, AMATEUR_PLAYER_OVERFLOW_TABS],
  coach: [AMATEUR_COACH_SHELL_TABS, AMATEUR_COACH_OVERFLOW_TABS],
  club: [AMATEUR_CLUB_SHELL_TABS, AMATEUR_CLUB_OVERFLOW_TABS],
};
const PRO_RULES: FlatRules = {
  player: [PRO_PLAYER_SHELL_TABS, PRO_PLAYER_OVERFLOW_TABS],
  club: [PRO_CLUB_SHELL_TABS, PRO_CLUB_OVERFLOW_TABS],
  coach: [PRO_COACH_SHELL_TABS],
  agent: [SCOUT_TABS],
  recruiter: [SCOUT_TABS],
  organizer: [PRO_ORGANIZER_SHELL_TABS],
};

/** The line is canonical, so a player of the former men's and women's lines arrives as a professional one. */
function flatRuleOf(line?: ProductLine, role?: UserRole): FlatRule | undefined {
  if (line === 'supporter') return [SUPPORTER_SHELL_TABS];
  if (line === 'amateur') return role && AMATEUR_RULES[role];
  if (line === 'sante' && role === 'physio') return [['home', 'matchs', 'feed', 'messages', 'profil']];
  if (line === 'pro_club' && role !== 'player') return PRO_RULES.club;
  return isProFamilyLine(line) ? role && PRO_RULES[role] : undefined;
}

const among = (tabs: MainTabs, wanted: MainTabs) => [...new Set(wanted)].filter(tab => tabs.includes(tab));

function buildFlatRailLayout(tabs: MainTabs, [primary, overflow = []]: FlatRule): MobileRailLayout {
  return { left: [], right: [], flat: among(tabs, primary), overflow: among(tabs, [...overflow, 'famille']) };
}

const USUAL_PREFERENCE: MainTabs = ['home', 'covoiturage', 'matchs', 'recrutement'];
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

/** The centre and the right choose first, so that no tab stands twice. */
function buildClassicRailLayout(tabs: MainTabs, line?: ProductLine): MobileRailLayout {
  const [center] = among(tabs, ['reels']);
  const personal = among(tabs, ['messages', 'profil']);
  const right = personal.length > 0 ? personal : among(tabs, ['shop']);
  const free = tabs.filter(tab => tab !== center && !right.includes(tab));
  const preference = CLASSIC_RAIL_LINE_PREFERENCES.get(line) ?? USUAL_PREFERENCE;
  const left = among(free, [...preference, ...CLASSIC_RAIL_FALLBACK_TABS]).slice(0, 2);
  return { left, center, right, overflow: free.filter(tab => !left.includes(tab)) };
}

export function getMobileRailLayout(
  line: ProductLine | undefined,
  role?: UserRole,
  visibleTabs: MainTabs = getVisibleMainTabs(line ?? 'amateur', role),
): MobileRailLayout {
  const canonical = line && canonicalizeActiveProductLine(line, role);
  const rule = flatRuleOf(canonical, role);
  return rule ? buildFlatRailLayout(visibleTabs, rule) : buildClassicRailLayout(visibleTabs, canonical);
}

/**
 * The layout as one row of so many places, and what is left for the menu, which takes a place itself. Every visible
 * tab is in exactly one of the two, also one that the layout doesn't name or the window has no room for.
 */
export function fitRailLayout(
  { flat, left, center, right, overflow }: MobileRailLayout,
  visibleTabs: MainTabs,
  places: number,
) {
  const wanted = flat ?? [...left, ...(center ? [center] : []), ...right];
  const all = [...new Set([...wanted, ...overflow, ...visibleTabs])];
  const row = wanted.slice(0, all.length > wanted.length || wanted.length > places ? places - 1 : places);
  return { row, menu: all.slice(row.length) };
}
