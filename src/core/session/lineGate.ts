/** A session opens only where the account fits the line that was chosen on the device. */
import { isPartnerPoleTestAccount, isPlatformAdminEmail } from '../accounts/listedAccounts';
import { resolvePlayerSegment } from '../accounts/segmentOfPlayer';
import { isFeminineAppSpace } from '../lines/appSpaces';
import { isRoleAllowedForProductLine, productLineLabel } from '../lines/lineRoles';
import { segmentOfLine } from '../lines/playerSegment';
import {
  canonicalizeActiveProductLine,
  canonicalizeUserProductLine,
  type ProductLine,
  productLinesEquivalent,
} from '../lines/productLines';
import type { User } from '../records/user';
import type { UserRole } from '../roles';

/** The lines that a partner's account may enter, and as what. */
const PARTNER_ROLES: Partial<Record<ProductLine, UserRole>> = {
  sponsor: 'sponsor',
  pro_player: 'player',
  pro_club: 'club',
  pro_staff: 'coach',
  pro: 'coach',
};

/**
 * A stored line wins over the space. Without one, a women's space gives `pro_player` to a player
 * and `amateur` to any other role; otherwise the role helps to settle the line.
 */
export function getUserProductLine({ product_line, app_space, role }: User): ProductLine {
  if (!product_line && isFeminineAppSpace(app_space)) return role === 'player' ? 'pro_player' : 'amateur';
  return canonicalizeUserProductLine(product_line, role);
}

export const isProductLineGateExempt = isPlatformAdminEmail;

/**
 * The order matters. A listed administrator passes before any check, and a partner's answer is
 * final: it depends on the table alone, so neither the line nor the role of the record can open or
 * close anything for them.
 */
export function profileMatchesActiveLine(user: User, activeLine: ProductLine): boolean {
  if (isProductLineGateExempt(user.email)) return true;
  if (isPartnerPoleTestAccount(user.email)) return PARTNER_ROLES[activeLine] !== undefined;
  const own = getUserProductLine(user);
  if (!productLinesEquivalent(own, activeLine, user.role)) return false;
  // The chosen line is resolved for the role before the role is checked: for a coach, `pro` stands
  // for `pro_staff`.
  if (!isRoleAllowedForProductLine(user.role, canonicalizeActiveProductLine(activeLine, user.role))) return false;
  const segment = resolvePlayerSegment(user, own);
  const expected = segmentOfLine(activeLine);
  // Only two known and different segments refuse. A player without a segment, or a line that
  // expects none, passes here.
  return !segment || !expected || segment === expected;
}

export function getProductLineMismatchMessage(
  userLine: ProductLine,
  activeLine: ProductLine,
  role: UserRole = 'player',
): string {
  // When the lines are equivalent the refusal has another cause, such as the role, so the text
  // must not send the user to the line they already chose.
  if (productLinesEquivalent(userLine, activeLine, role))
    return 'Ce compte n’est pas compatible avec cet espace. Choisissez le bon pôle au lancement, ou utilisez l’accès Administration pour un compte administrateur.';
  const label = productLineLabel(canonicalizeUserProductLine(userLine, role));
  return `Ce compte a été créé sur ${label}. Choisissez « ${label} » au lancement pour vous connecter.`;
}

export class ProductLineMismatchError extends Error {
  override readonly name = 'ProductLineMismatchError';
  readonly code = 'auth/product-line-mismatch';

  /**
   * `role` only shapes the message and isn't kept. Both lines stay readable on the error, so a
   * caller needn't parse the French text.
   */
  constructor(
    readonly userLine: ProductLine,
    readonly activeLine: ProductLine,
    role: UserRole = 'player',
  ) {
    super(getProductLineMismatchMessage(userLine, activeLine, role));
  }
}

export function assertProfileMatchesActiveLine(user: User, activeLine: ProductLine): void {
  if (profileMatchesActiveLine(user, activeLine)) return;
  // A partner is pointed to `sponsor`, a line in the table, because the record's own line may be
  // closed to them.
  const userLine = isPartnerPoleTestAccount(user.email) ? 'sponsor' : getUserProductLine(user);
  throw new ProductLineMismatchError(userLine, activeLine, user.role);
}

/**
 * Falls back to the record's role for everybody but partners, and for partners on a line that the
 * table lacks.
 */
export const getEffectiveRoleForProductLine = (user: User, line: ProductLine): UserRole =>
  (isPartnerPoleTestAccount(user.email) && PARTNER_ROLES[line]) || user.role;

/** The record as screens see it: unchanged for everybody but a partner. */
export function getSessionProfile(user: User, activeLine: ProductLine): User {
  if (!isPartnerPoleTestAccount(user.email)) return user;
  // The role comes first because the line is resolved with it: a partner on `pro` becomes a coach,
  // and so gets `pro_staff`. The result is a new object at each call, which is why
  // `useSessionProfile` memoises it.
  const role = getEffectiveRoleForProductLine(user, activeLine);
  return { ...user, role, product_line: canonicalizeActiveProductLine(activeLine, role) };
}
