/*
 * Reads, searches, founds and rebrands clubs for the rest of the app. Lookups go straight to the
 * club records, while a text search filters the list that the directory remembers. Founding adds a
 * record after checking the actor and the form; changes of crest or colours run in a transaction
 * that also checks the person's right. Each of these writes ends by forgetting the remembered
 * list, so that the next search on this device shows it.
 */
import { limit, serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { normalizeCoachHexColor } from '@/design/colour';
import type { PickedFile } from '@/platform/pickers.shared';
import { accounts } from '../accounts/accountRecords';
import { requireDb } from '../backend/documents';
import { transact } from '../backend/writes';
import { loadStorageService } from '../files/loadStorageService';
import type { GeoPoint } from '../geo';
import type { Club } from '../records/club';
import type { User } from '../records/user';
import { canEditClubBranding, canManageClubEntity } from '../roles';
import { foldText } from '../text';
import { clubRecords, forgetClubs, readAllClubs } from './clubDirectory';
import { type ClubInput, validateClubInput } from './clubInput';

export interface NewClub extends ClubInput {
  owner_uid: string;
  location?: GeoPoint;
}

export interface BrandColors {
  primary: string;
  secondary: string;
}

const list = (max = 50): Promise<Club[]> => clubRecords.find(limit(max));

const getById = (id: string): Promise<Club | undefined> => clubRecords.get(id);

async function getByOwner(uid: string): Promise<Club | undefined> {
  // If the query fails, the first 50 clubs are searched instead, so a club beyond them is reported
  // as undefined. The promise rejects only when that second read fails too.
  const clubs = await clubRecords.find(where('owner_uid', '==', uid), limit(1)).catch(() => list());
  // Needed for the fallback, whose clubs may belong to anyone.
  return clubs.find(club => club.owner_uid === uid);
}

/** Everything that this person has founded. Rejects if the read fails. */
const listByOwner = (uid: string): Promise<Club[]> => clubRecords.find(where('owner_uid', '==', uid));

async function searchByName(text: string): Promise<Club[]> {
  // Query and fields are folded alike, so "étienne" finds "SAINT-ÉTIENNE".
  const wanted = foldText(text);
  // An empty string is contained in every name, so without this a blank search would read and
  // return all clubs.
  if (!wanted) return list();
  return (await readAllClubs()).filter(({ name, city }) =>
    [name, city].some(field => foldText(field).includes(wanted)),
  );
}

/** Linking the club to its owner's profile is the caller's next step. */
async function create(input: NewClub, actor?: User): Promise<string> {
  requireDb();
  // The role is judged before the identity, and both only when the caller passes `actor`.
  if (actor && !canManageClubEntity(actor.role)) throw new Error('Votre profil ne peut pas créer de club.');
  if (actor && actor.uid !== input.owner_uid) throw new Error('Identité propriétaire invalide.');
  const { name, city, department, categories } = validateClubInput(input);
  const { latitude, longitude } = input.location ?? { latitude: 0, longitude: 0 };
  const club = await clubRecords.add({
    name,
    city,
    department: department ?? null,
    location: { latitude, longitude },
    verified: false,
    categories,
    sponsor_ids: [],
    owner_uid: input.owner_uid,
    is_active: true,
    created_at: serverTimestamp(),
  });
  // After the write has succeeded: forgetting earlier would let a search in between remember the
  // list without the new club.
  forgetClubs();
  return club.id;
}

/**
 * Reads through `tx`, so that a change of the club or the account before the commit makes the
 * transaction run again with the new values. The owner passes without a read of the account.
 */
async function checkBranding(tx: Transaction, clubId: string, uid: string, refusal: string): Promise<void> {
  const club = await clubRecords.getIn(tx, clubId);
  if (!club) throw new Error('Club introuvable.');
  if (club.owner_uid === uid) return;
  const user = await accounts.getIn(tx, uid);
  if (!canEditClubBranding(user?.role, user?.profile.club_id, clubId)) throw new Error(refusal);
}

/**
 * The right is checked in the transaction that writes, so one lost since an earlier check still
 * counts.
 */
async function writeBranding(clubId: string, uid: string, refusal: string, fields: Record<string, string>) {
  await transact(async tx => {
    await checkBranding(tx, clubId, uid, refusal);
    tx.update(clubRecords.at(clubId), fields);
  });
  forgetClubs();
}

async function updateLogo(clubId: string, uid: string, file: PickedFile): Promise<string> {
  const refusal = 'Seuls les comptes Club rattachés à ce club peuvent changer le logo.';
  await transact(tx => checkBranding(tx, clubId, uid, refusal)); // nothing is uploaded for a change that will be refused
  // Kept outside a transaction, whose work may run several times and would then upload again.
  // `writeBranding` repeats the check afterwards, because the account or club may have changed
  // during the upload.
  const address = await (await loadStorageService()).uploadProfileImage(uid, file, 'avatars');
  await writeBranding(clubId, uid, refusal, { logo_url: address });
  return address;
}

async function updateBrandColors(clubId: string, uid: string, colors: BrandColors): Promise<BrandColors> {
  requireDb();
  // Both colours are judged before anything is read. The normalised values are stored and
  // returned, so a caller who passed `aabbcc` gets `#AABBCC`.
  const primary = normalizeCoachHexColor(colors.primary);
  const secondary = normalizeCoachHexColor(colors.secondary);
  if (!primary || !secondary) throw new Error('Couleurs invalides — utilisez un hex #RRGGBB.');
  const refusal = 'Seuls les comptes Club rattachés à ce club peuvent changer les couleurs.';
  await writeBranding(clubId, uid, refusal, { primary_color: primary, secondary_color: secondary });
  return { primary, secondary };
}

export const clubsService = {
  list,
  getById,
  getByOwner,
  listByOwner,
  searchByName,
  create,
  updateLogo,
  updateBrandColors,
};
