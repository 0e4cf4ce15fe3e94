/** What waits for the operators: money that a club asks of its members, and a report. */
import type { PlainRecord } from '../server/documents/records.ts';
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { addDays, dayOf, daysBefore, frenchTime } from './time.ts';

type PaymentRow = [id: string, label: string, member: string, euros: number, dueInDays: number, paidDaysAgo?: number];

const payments: PaymentRow[] = [
  ['licence-theo', 'Licence Seniors', 'Théo Lemaire', 145, 12],
  ['licence-chloe', 'Licence Seniors F', 'Chloé Bertin', 145, 12],
  ['stage-noah', 'Déplacement U15', 'Noah Gaudry', 28.5, 5],
  ['licence-karim', 'Licence Seniors', 'Karim Benali', 145, -20, 22],
];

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

export const operationDocuments = (now: Date): DemoDocument[] => [
  ...payments.map((row): DemoDocument => [`team_payment_requests/${row[0]}`, paymentOf(row, now)]),
  [
    'reel_reports/clip-samuel',
    {
      bookmark_key: `korvel-highlight-${uid('Samuel Okoye')}`,
      reporter_uid: uid('Michel Dubreuil'),
      reason: 'La musique couvre des propos déplacés.',
      source_url: '',
      created_at: daysBefore(now, 1, '20:45'),
    },
  ],
];
