/** Brings an account of the former men's, women's and single professional lines up to date, once. */
import { doc, serverTimestamp } from 'firebase/firestore';
import { getDb } from '../backend/documents';
import { transact } from '../backend/writes';
import { needsProductLineMigration, type ProductLine, resolvePersistedProductLine } from '../lines/productLines';
import { type User, userFromFirestore } from '../records/user';
import type { ProfileGender } from '../records/userProfile';
import { isFeminineAppSpace } from '../spaces/appSpaces';

export function inferGenderFromLegacyUser(user: User): ProfileGender | undefined {
  if (user.profile.gender) return undefined;
  const storedLine = user.legacy_product_line ?? user.product_line;
  if (storedLine === 'woman') return 'women';
  if (storedLine === 'homme') return 'men';
  if (isFeminineAppSpace(user.app_space)) return 'women';
  // Every account starts in the men's space, so that one says nothing; nor does the boys' space of whoever coaches them.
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
  return transact(async (tx, db) => {
    const place = doc(db, 'users', user.uid);
    // What the person has said on another device in the meantime wins over a guess.
    const said = userFromFirestore(user.uid, (await tx.get(place)).data() ?? {}).profile.gender;
    const gender = said ? undefined : inferred;
    if (line || gender)
      tx.update(place, { product_line: line, 'profile.gender': gender, updated_at: serverTimestamp() });
    return migrated(user, line, said ?? gender);
  });
}

export const productLineMigrationService = { resolveTargetLine, migrateUserIfNeeded };
