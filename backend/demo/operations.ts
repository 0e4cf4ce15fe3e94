/** What waits for the operators: a proof, money that a club asks of its members, the shop's orders, and a report. */
import type { PlainRecord, Records } from '../server/documents/records.ts';
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { addDays, dayOf, daysBefore, frenchTime } from './time.ts';

/**
 * The id names the document and isn't a field in it. dueInDays counts from today and may be
 * negative; paidDaysAgo is left out while nothing has been paid.
 */
type PaymentRow = [id: string, label: string, member: string, euros: number, dueInDays: number, paidDaysAgo?: number];

/**
 * Karim's row is the settled one: due 20 days ago and paid 22 days ago, so two days early. The
 * others have no last entry and stay pending.
 */
const payments: PaymentRow[] = [
  ['licence-theo', 'Licence Seniors', 'Théo Lemaire', 145, 12],
  ['licence-chloe', 'Licence Seniors F', 'Chloé Bertin', 145, 12],
  ['stage-noah', 'Déplacement U15', 'Noah Gaudry', 28.5, 5],
  ['licence-karim', 'Licence Seniors', 'Karim Benali', 145, -20, 22],
];

/**
 * The skipped first entry is the id, which operationDocuments puts in the path. paidDaysAgo is
 * tested for truth, so status and paid_at both take 0 for unpaid: the smallest count that marks a
 * payment is 1.
 */
function paymentOf([, label, member, amount_eur, dueInDays, paidDaysAgo]: PaymentRow, now: Date): PlainRecord {
  const created_at = daysBefore(now, 34, '18:00');
  return {
    club_id: 'as-valserre',
    label,
    amount_eur,
    due_at: frenchTime(addDays(dayOf(now), dueInDays), '12:00'),
    member_uid: uid(member),
    member_name: member,
    status: paidDaysAgo ? 'paid' : 'pending',
    paid_at: paidDaysAgo ? daysBefore(now, paidDaysAgo, '19:10') : null,
    created_by_uid: uid('Bruno Salmon'),
    created_at,
    updated_at: created_at,
  };
}

const orderOf = (buyer: string, status: string, daysAgo: number, now: Date): PlainRecord => ({
  buyer_uid: uid(buyer),
  product_line: 'amateur',
  lines: [{ product_id: 'jersey-home', qty: 1, price_eur: 59.9 }],
  total_eur: 59.9,
  status,
  created_at: daysBefore(now, daysAgo, '20:15'),
});

/**
 * addHighlight updates the report under the same path, reel_reports/clip-samuel, so both places
 * must change together. The report's key ends on the first ten characters of the uid: samuel-okoye
 * gives samuel-oko.
 */
export const operationDocuments = (now: Date): DemoDocument[] => [
  ...payments.map((row): DemoDocument => [`team_payment_requests/${row[0]}`, paymentOf(row, now)]),
  ['shop_orders/maillot-karim', orderOf('Karim Benali', 'paid', 9, now)],
  ['shop_orders/maillot-chloe', orderOf('Chloé Bertin', 'cancelled', 4, now)],
  [
    'reel_reports/clip-samuel',
    {
      bookmark_key: `korvel-highlight-${uid('Samuel Okoye')}-0-${uid('Samuel Okoye').slice(0, 10)}`,
      reporter_uid: uid('Michel Dubreuil'),
      reason: 'La musique couvre des propos déplacés.',
      source_url: '',
      created_at: daysBefore(now, 1, '20:45'),
    },
  ],
];

/** A child's parents have signed their consent some months after the sign-up. */
export function addProof(records: Records, port: number, now: Date): void {
  const child = `users/${uid('Tom Delorme')}`;
  const uploaded_at = daysBefore(now, 1, '21:05');
  records.set(`${child}/documents/accord`, {
    type: 'id',
    verification_check: 'parental_consent',
    storage_url: `http://localhost:${port}/papers/accord-parental`,
    uploaded_at,
  });
  // document_id repeats the last part of the path set just above, so a new name for the document
  // has to go in both places.
  records.update(child, {
    'player_verification.parental_consent': { status: 'pending', document_id: 'accord' },
    updated_at: uploaded_at,
  });
}
