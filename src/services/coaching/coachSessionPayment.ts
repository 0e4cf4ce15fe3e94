/** The card payment of a session, on a page of the server that leads back to the application. */
import { callFunction } from '@/core/backend/functions';
import { toMap, toText } from '@/core/records/read';
import { openBrowserSession } from '@/platform/browserSession';

const RETURN_LINK = 'korvel://coach-session';

export interface CoachSessionCheckoutReturn {
  status: 'success' | 'cancel';
  bookingId?: string;
}

/** Undefined for any other address. */
export function parseCoachSessionCheckoutReturn(url: string): CoachSessionCheckoutReturn | undefined {
  if (!url.startsWith(RETURN_LINK)) return undefined;
  const parameters = new URLSearchParams(url.split('?')[1]);
  const status = parameters.get('status');
  if (status !== 'success' && status !== 'cancel') return undefined;
  return { status, bookingId: parameters.get('bookingId') ?? undefined };
}

export interface CoachSessionPaymentResult {
  /** "dismissed" when the page was closed, which doesn't tell whether it was paid. */
  status: 'success' | 'cancel' | 'dismissed';
  sessionId: string;
}

/** The server records the payment and tells the coach. */
export async function startCoachSessionPayment(bookingId: string): Promise<CoachSessionPaymentResult> {
  const session = toMap(await callFunction('createCoachSessionCheckoutSession', { bookingId }));
  const address = await openBrowserSession(toText(session.url), RETURN_LINK);
  const status = (address && parseCoachSessionCheckoutReturn(address)?.status) || 'dismissed';
  return { status, sessionId: toText(session.sessionId) };
}
