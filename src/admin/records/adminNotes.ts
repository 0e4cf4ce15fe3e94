/** Operators' notes and tags on accounts and clubs, kept in collections that only operators read. */
import { deleteField, documentId, limit, orderBy, serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { findForAll } from '@/core/backend/findForAll';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { optionalText, optionalTextList, type Stored } from '@/core/records/read';
import { foldText } from '@/core/text';

export interface AdminNotes {
  admin_note?: string;
  admin_tags?: string[];
}

/** Only the fields that are present are written. */
export interface AdminNotesPatch {
  admin_note?: string | null;
  admin_tags?: string[] | null;
}

const FIELDS = ['admin_note', 'admin_tags'] as const;
const MOVES_PER_ROUND = 50;

const withId = (id: string, data: Stored) => ({ id, data });

const notesFrom = (data: Stored = {}): AdminNotes => ({
  admin_note: optionalText(data.admin_note),
  admin_tags: optionalTextList(data.admin_tags),
});

class AdminNotesStore {
  private readonly subjects;
  private readonly notes;

  constructor(subjects: string, notes: string) {
    this.subjects = new RecordSet(subjects, withId);
    this.notes = new RecordSet(notes, withId);
  }

  /** By id, for the records that a pane has loaded. An id without notes has no entry. */
  async read(ids: readonly string[]): Promise<Map<string, AdminNotes>> {
    const found = await findForAll(ids, some => this.notes.find(where(documentId(), 'in', some)));
    return new Map(found.map(({ id, data }) => [id, notesFrom(data)]));
  }

  /** All of them, which are few: most accounts and clubs have none. */
  async readAll(): Promise<Map<string, AdminNotes>> {
    return new Map((await this.notes.find()).map(({ id, data }) => [id, notesFrom(data)]));
  }

  /** The ids of the records with a tag that holds this text. */
  async findTagged(text: string): Promise<string[]> {
    const wanted = foldText(text);
    const holds = ({ admin_tags = [] }: AdminNotes) => admin_tags.some(tag => foldText(tag).includes(wanted));
    return [...(await this.readAll())].flatMap(([id, notes]) => (holds(notes) ? [id] : []));
  }

  /** Puts the notes beside the records that a pane has loaded. */
  async addTo<Row extends AdminNotes>(rows: readonly Row[], idOf: (row: Row) => string): Promise<Row[]> {
    const notes = await this.read(rows.map(idOf));
    return rows.map(row => ({ ...row, ...notes.get(idOf(row)) }));
  }

  /** In the caller's transaction, so that a record and its notes are saved together. */
  write(tx: Transaction, id: string, { admin_note, admin_tags }: AdminNotesPatch): void {
    const fields = {
      ...(admin_note !== undefined && { admin_note: admin_note?.trim() || null }),
      ...(admin_tags !== undefined && { admin_tags: admin_tags ?? [] }),
    };
    if (Object.keys(fields).length > 0)
      tx.set(this.notes.at(id), { ...fields, updated_at: serverTimestamp() }, { merge: true });
  }

  remove(tx: Transaction, id: string): void {
    tx.delete(this.notes.at(id));
  }

  /** Takes the notes off the older records that still carry them, and returns how many those were. Safe to repeat. */
  async moveFromRecords(): Promise<number> {
    let moved = 0;
    for (const field of FIELDS) {
      // Ordering by a field returns exactly the records that have it.
      const next = () => this.subjects.find(orderBy(field), limit(MOVES_PER_ROUND));
      for (let found = await next(); found.length > 0; found = await next()) {
        await Promise.all(found.map(({ id }) => transact(tx => this.move(tx, id))));
        moved += found.length;
      }
    }
    return moved;
  }

  /** A field that was saved in the new place is newer, and stays. */
  private async move(tx: Transaction, id: string): Promise<void> {
    const [subject, saved] = await Promise.all([this.subjects.getIn(tx, id), this.notes.getIn(tx, id)]);
    if (!subject) return;
    this.write(tx, id, notesFrom({ ...subject.data, ...saved?.data }));
    tx.update(this.subjects.at(id), { admin_note: deleteField(), admin_tags: deleteField() });
  }
}

export const userAdminNotes = new AdminNotesStore('users', 'user_admin_notes');
export const clubAdminNotes = new AdminNotesStore('clubs', 'club_admin_notes');
