/** Brings an account of the former men's, women's and single professional lines up to date, once. */
import { type Changes, changeAccount } from '../accounts/accountDocument';
import { getDb } from '../backend/documents';
import { isFeminineAppSpace } from '../lines/appSpaces';
import { needsProductLineMigration, type ProductLine, resolvePersistedProductLine } from '../lines/productLines';
import type { User } from '../records/user';
import type { ProfileGender } from '../records/userProfile';

export function inferGenderFromLegacyUser(user: User): ProfileGender | undefined {
  if (user.profile.gender) return undefined;
  const storedLine = user.legacy_product_line ?? user.product_line;
  if (storedLine === 'woman') return 'women';
  if (storedLine === 'homme') return 'men';
  if (isFeminineAppSpace(user.app_space)) return 'women';
  // Every account starts in the men's space, so that implies no gender. The boys' space implies one
  // only for a player.
  return user.role === 'player' && user.app_space === 'boys' ? 'men' : undefined;
}

const resolveTargetLine = ({ product_line, role }: User): ProductLine | undefined =>
  needsProductLineMigration(product_line) ? resolvePersistedProductLine(product_line, role) : undefined;

const migrated = (user: User, line?: ProductLine, gender?: ProfileGender): User => ({
  ...user,
  product_line: line ?? user.product_line,
  profile: { ...user.profile, gender: gender ?? user.profile.gender },
});

async function migrateUserIfNeeded(user: User): Promise<User> {
  const line = resolveTargetLine(user);
  const inferred = inferGenderFromLegacyUser(user);
  if (!line && !inferred) return user;
  if (!getDb()) return migrated(user, line, inferred);
  return changeAccount(user.uid, ({ user: stored, write }) => {
    // A gender that the user has set on another device in the meantime wins over the guess.
    const said = stored.profile.gender;
    const gender = said ? undefined : inferred;
    const changes: Changes = [
      [['product_line'], line],
      [['profile', 'gender'], gender],
    ];
    if (line || gender) write(changes.filter(([, value]) => value));
    return migrated(user, line, said ?? gender);
  });
}

export const productLineMigrationService = { resolveTargetLine, migrateUserIfNeeded };
