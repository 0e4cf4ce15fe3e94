import type { AdminTone } from '../kit/AdminBadge';

/** What was stored otherwise is shown as it is. */
export const PAYMENT_STATUSES: ReadonlyMap<string, { name: string; tone: AdminTone }> = new Map([
  ['pending', { name: 'En attente', tone: 'warn' }],
  ['paid', { name: 'Payé', tone: 'success' }],
]);
