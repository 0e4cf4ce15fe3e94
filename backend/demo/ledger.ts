/** The money of a club, as its secretary writes it down. */
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { daysBefore } from './time.ts';

const CLUB = 'as-valserre';
/**
 * The uid of whoever wrote an entry is derived from this name, so it must be spelled as in the
 * list of people.
 */
const SECRETARY = 'Bruno Salmon';

/**
 * Amounts are in euros and positive for expenses too: the type, not the sign, tells whether money
 * comes in or goes out. Only the membership fees name a member.
 */
interface Entry {
  daysAgo: number;
  type: 'cotisation' | 'depense' | 'recette';
  amount: number;
  category: string;
  label: string;
  member?: string;
}
/**
 * Listed from the oldest to the newest. The position gives the document's number, starting at 1,
 * so a new entry in the middle renumbers those after it.
 */
const entries: Entry[] = [
  {
    daysAgo: 34,
    type: 'cotisation',
    amount: 145,
    category: 'Licence',
    label: 'Licence Seniors',
    member: 'Karim Benali',
  },
  {
    daysAgo: 33,
    type: 'cotisation',
    amount: 145,
    category: 'Licence',
    label: 'Licence Seniors F',
    member: 'Inès Caron',
  },
  { daysAgo: 31, type: 'cotisation', amount: 95, category: 'Licence', label: 'Licence U15', member: 'Lucas Mercadier' },
  { daysAgo: 26, type: 'depense', amount: 286.4, category: 'Équipement', label: 'Ballons et chasubles' },
  { daysAgo: 19, type: 'depense', amount: 120, category: 'Arbitrage', label: 'Arbitres du week-end' },
  { daysAgo: 12, type: 'recette', amount: 500, category: 'Sponsoring', label: 'Soutien de Morin Sports' },
  { daysAgo: 6, type: 'recette', amount: 412, category: 'Événement', label: 'Buvette de dimanche' },
  { daysAgo: 3, type: 'depense', amount: 340, category: 'Déplacement', label: 'Minibus des U15' },
];

export const ledgerDocuments = (now: Date): DemoDocument[] =>
  entries.map(({ daysAgo, type, amount, category, label, member }, index) => {
    // One moment serves as the entry's date, its creation and its last update, so no entry looks
    // edited. Without a member, the two member fields are null rather than left out.
    const entry_date = daysBefore(now, daysAgo, '18:30');
    return [
      `club_finance_entries/ecriture-${index + 1}`,
      {
        club_id: CLUB,
        type,
        amount_eur: amount,
        label,
        category,
        entry_date,
        created_by_uid: uid(SECRETARY),
        created_by_name: SECRETARY,
        member_uid: member ? uid(member) : null,
        member_name: member ?? null,
        team_id: null,
        status: 'active',
        created_at: entry_date,
        updated_at: entry_date,
        deleted_at: null,
      },
    ];
  });
