/** What somebody is about to pay, kept on the server from the call that opens the payment page until the page is answered. */
import type { Backend, FunctionContext } from '../../server/index.ts';
import { list, number, record, text } from './stored.ts';

export interface Purchase {
  /** Decides what is written when the payment succeeds or is given up. */
  kind: string;
  /** The documents concerned, by the names that their kind gives them. They also come back in the link home. */
  ids: Record<string, string>;
  items: { label: string; cents: number }[];
  /** The return link to the application. */
  home: string;
}
export type Outcome = 'success' | 'cancel';
export interface Checkout extends Purchase {
  id: string;
  /** Unset until the buyer has decided. */
  outcome?: Outcome;
}

const pathOf = (id: string) => `payment_sessions/${id}`;

export function openCheckout({ backend, origin }: FunctionContext, purchase: Purchase): { url: string; id: string } {
  const { items, ...rest } = purchase;
  const id = backend.records.add('payment_sessions', {
    ...rest,
    items: items.map(item => ({ ...item })),
    created_at: backend.now(),
  });
  return { url: `${origin}/paiement/${id}`, id };
}

export function readCheckout({ records }: Backend, id: string): Checkout | undefined {
  const stored = records.get(pathOf(id));
  if (!stored) return undefined;
  const { outcome } = stored;
  return {
    id,
    kind: text(stored.kind),
    ids: Object.fromEntries(Object.entries(record(stored.ids)).map(([name, value]) => [name, text(value)])),
    items: list(stored.items)
      .map(record)
      .map(item => ({ label: text(item.label), cents: number(item.cents) })),
    home: text(stored.home),
    outcome: outcome === 'success' || outcome === 'cancel' ? outcome : undefined,
  };
}

export const closeCheckout = ({ records, now }: Backend, id: string, outcome: Outcome): void =>
  records.update(pathOf(id), { outcome, closed_at: now() });

export const linkHome = ({ home, ids }: Purchase, status: Outcome): string =>
  `${home}?${new URLSearchParams({ status, ...ids })}`;
