/*
 * Turns a stored order into a typed one without checking its lines. A missing status reads as
 * "pending", but a missing creation time stays undefined and isn't replaced by the current time.
 */
import { type Stored, timestampOnly, toNumber, toText } from './read';

/** An order of the shop, which the checkout writes. */
export interface ShopOrder {
  id: string;
  buyer_uid: string;
  product_line: string;
  lines: unknown[];
  total_eur: number;
  status: string;
  created_at?: Date;
}

export const shopOrderFromFirestore = (id: string, data: Stored): ShopOrder => ({
  id,
  buyer_uid: toText(data.buyer_uid),
  product_line: toText(data.product_line),
  lines: Array.isArray(data.lines) ? data.lines : [],
  total_eur: toNumber(data.total_eur),
  status: toText(data.status, 'pending'),
  created_at: timestampOnly(data.created_at),
});
