/** The files that a club's staff share with the team: rules, plans, anything that isn't medical. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { loadStorageService } from '@/core/files/loadStorageService';
import { type TeamDocument, teamDocumentFromFirestore } from '@/core/records/teamDocument';
import type { PickedFile } from '@/platform/pickers.shared';

const DOCUMENTS = 'team_documents';

const documents = new RecordSet(DOCUMENTS, teamDocumentFromFirestore);

export type NewTeamDocument = Pick<
  TeamDocument,
  'club_id' | 'team_id' | 'title' | 'kind' | 'storage_path' | 'download_url' | 'mime_type'
>;

/** Each character that a path can't hold everywhere becomes an underscore. */
export const safeFileName = (name: string): string => name.replace(/[^A-Za-z0-9._-]/g, '_');

/** The newest first. Rejects if the read fails. */
async function listForClub(clubId: string, max = 40): Promise<TeamDocument[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, DOCUMENTS), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, orderBy('created_at', 'desc'), limit(max)),
    // Without an order there can be no limit: it would cut off the newest.
    simpler: ofClub,
    read: teamDocumentFromFirestore,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
}

/** Returns the new record's id. */
async function create(uploadedBy: string, uploadedByName: string, input: NewTeamDocument): Promise<string> {
  requireDb();
  const { id } = await documents.add({
    club_id: input.club_id,
    team_id: input.team_id ?? null,
    title: input.title.trim(),
    kind: input.kind,
    storage_path: input.storage_path,
    download_url: input.download_url ?? null,
    mime_type: input.mime_type ?? null,
    uploaded_by: uploadedBy,
    uploaded_by_name: uploadedByName,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

async function uploadAndCreate(
  uploadedBy: string,
  uploadedByName: string,
  clubId: string,
  file: PickedFile,
  kind = 'other',
): Promise<string> {
  const storage = await loadStorageService();
  const title = file.name || 'document';
  const { path } = await storage.uploadTeamVaultFile(clubId, file, safeFileName(title));
  try {
    return await create(uploadedBy, uploadedByName, {
      club_id: clubId,
      title,
      kind,
      storage_path: path,
      mime_type: file.mimeType,
    });
  } catch (failure) {
    // Without its record nobody would ever find the file.
    await bestEffort('[teamDocuments] delete', () => storage.deleteTeamVaultFile(path));
    throw failure;
  }
}

/** Its author and those who run the club may. The record goes first: without it nobody finds the file. */
async function remove({ id, storage_path }: Pick<TeamDocument, 'id' | 'storage_path'>): Promise<void> {
  await transact(async tx => void tx.delete(documents.at(id)));
  await bestEffort('[teamDocuments] delete', async () =>
    (await loadStorageService()).deleteTeamVaultFile(storage_path),
  );
}

/** Whoever has this address can open the file, so it is asked for at each opening and stored nowhere. */
const addressOf = async ({ storage_path }: Pick<TeamDocument, 'storage_path'>): Promise<string> =>
  (await loadStorageService()).addressOfPrivateFile(storage_path);

export const teamDocumentsService = { listForClub, create, uploadAndCreate, remove, addressOf };
