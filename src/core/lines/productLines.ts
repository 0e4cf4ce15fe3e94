/** The universes in which people use the application, and when two of them count as the same. */
import { isProDeducedRole, isProStaffRole, type UserRole } from '../roles';

export type ProSplitLine = 'pro_player' | 'pro_club' | 'pro_staff';
/** Older records and devices still contain these. */
export type LegacyProductLine = 'pro' | 'homme' | 'woman';
export type ProductLine = 'amateur' | ProSplitLine | 'supporter' | 'sponsor' | 'parent' | 'sante' | LegacyProductLine;

const STORED_LINES = new Map<string | undefined, ProductLine>([
  ['amateur', 'amateur'],
  ['pro_player', 'pro_player'],
  ['pro_club', 'pro_club'],
  ['pro_staff', 'pro_staff'],
  ['pro', 'pro'],
  ['supporter', 'supporter'],
  ['sponsor', 'sponsor'],
  ['parent', 'parent'],
  ['famille', 'parent'],
  ['sante', 'sante'],
  ['health', 'sante'],
  ['homme', 'homme'],
  ['standard', 'homme'],
  ['woman', 'woman'],
  ['girl', 'woman'],
]);

export const normalizeStoredProductLine = (value?: string): ProductLine | undefined => STORED_LINES.get(value);

export const isProSplitLine = (line?: ProductLine): line is ProSplitLine =>
  line === 'pro_player' || line === 'pro_club' || line === 'pro_staff';
export const isProFamilyLine = (line?: ProductLine): line is ProSplitLine | 'pro' =>
  line === 'pro' || isProSplitLine(line);
export const isProProductLine = isProFamilyLine;
/** The former men's and women's lines, which the player's segment has replaced. */
export const isGenderedLine = (line?: ProductLine): line is 'homme' | 'woman' => line === 'homme' || line === 'woman';
export const needsProductLineMigration = (line?: ProductLine): line is LegacyProductLine =>
  line === 'pro' || isGenderedLine(line);
export const isAmateurProductLine = (line?: ProductLine): boolean => line === 'amateur';
export const isSupporterProductLine = (line?: ProductLine): boolean => line === 'supporter';
export const isRetiredProductLine = (line?: ProductLine): boolean => line === 'sante';
export const isJoueurPoleProductLine = (line?: ProductLine): boolean =>
  line === 'amateur' || line === 'pro_player' || isGenderedLine(line);

/** The professional line of a role; undefined for the roles outside that family. */
function proLineOf(role?: UserRole): ProSplitLine | undefined {
  if (role === 'player') return 'pro_player';
  if (role === 'club') return 'pro_club';
  return isProStaffRole(role) ? 'pro_staff' : undefined;
}

export const splitLegacyProByRole = (role?: UserRole): ProSplitLine => proLineOf(role) ?? 'pro_staff';
export const getProCarouselSegment = splitLegacyProByRole;
export const resolveProProductSegmentFromRole = (role?: UserRole): ProSplitLine => proLineOf(role) ?? 'pro_player';

/** The line to which an account belongs, whatever its record still says. */
export function canonicalizeUserProductLine(line: ProductLine | undefined, role?: UserRole): ProductLine {
  if (role === 'physio') return 'sante';
  if (role === 'supporter' || role === 'sponsor' || role === 'parent') return role;
  if (line === undefined) return isProDeducedRole(role) ? splitLegacyProByRole(role) : 'amateur';
  if (isProSplitLine(line)) return proLineOf(role) ?? line;
  if (line === 'pro') return splitLegacyProByRole(role);
  if (isGenderedLine(line)) return proLineOf(role) ?? 'amateur';
  return line === 'amateur' && role === 'coach' ? 'pro_staff' : line;
}

/** The line that a device's choice means for this role. */
export function canonicalizeActiveProductLine(line: ProductLine, role?: UserRole): ProductLine {
  if (line === 'pro') return splitLegacyProByRole(role);
  return isGenderedLine(line) && role === 'player' ? 'pro_player' : line;
}

/** A player's amateur and professional spaces count as one. */
export function productLinesEquivalent(
  userLine: ProductLine | undefined,
  activeLine: ProductLine,
  role?: UserRole,
): boolean {
  const own = canonicalizeUserProductLine(userLine, role);
  const active = canonicalizeActiveProductLine(activeLine, role);
  const isPlayerSpace = (line: ProductLine) => line === 'amateur' || line === 'pro_player';
  return own === active || (role === 'player' && isPlayerSpace(own) && isPlayerSpace(active));
}

/** The line to write back in place of a stored one. */
export function resolvePersistedProductLine(line: ProductLine, role?: UserRole): ProductLine {
  if (role === 'coach' && line === 'amateur') return 'pro_staff';
  return needsProductLineMigration(line) ? canonicalizeUserProductLine(line, role) : line;
}

export const isJoueurPolePlayer = (user?: { role: UserRole; product_line?: ProductLine }): boolean =>
  user?.role === 'player' && isJoueurPoleProductLine(canonicalizeUserProductLine(user.product_line, user.role));

type LineTable<Entry> = Record<LegacyProductLine | 'amateur' | 'supporter' | 'sante', Entry> & {
  sponsor?: Entry;
  parent?: Entry;
};

/** Completes a table by line in which one entry stands for the whole professional family. */
export const withProFamilyRecord = <Entry>(record: LineTable<Entry>): Record<ProductLine, Entry> => ({
  ...record,
  pro_player: record.pro,
  pro_club: record.pro,
  pro_staff: record.pro,
  sponsor: record.sponsor ?? record.pro,
  parent: record.parent ?? record.amateur ?? record.supporter ?? record.pro,
});
