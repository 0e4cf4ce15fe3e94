/** A practitioner's page at the outside booking service, typed as a username or pasted as a link. */
import { settings } from '@/core/settings';
import { openLink } from '@/platform/links';
import { isBlank, type Problem } from './fieldRules';

const { url: homeUrl, name: serviceName } = settings.bookingService;

export const BOOKING_SERVICE_NAME = serviceName;
const BOOKING_SIGNUP_URL = `${homeUrl}/signup`;
/**
 * In lower case because URL gives hostnames that way. The setting must have no path or closing
 * slash, or no hostname would equal it.
 */
const domain = homeUrl.replace(/^https?:\/\//, '').toLowerCase();

/**
 * One character, or 3 to 40 with no hyphen at either end; "ab" fails because the optional group
 * takes at least two more.
 */
const USERNAME = /^[a-z0-9]([a-z0-9-]{1,38}[a-z0-9])?$/;

export interface BookingLink {
  username: string;
  bookingUrl: string;
}

/** Undefined for a link to any other site. */
function usernameInLink(link: string): string | undefined {
  try {
    const { hostname, pathname } = new URL(link);
    // The dot before the domain lets a subdomain through, but not a longer name that merely ends
    // in the same letters.
    const isOfService = hostname === domain || hostname.endsWith(`.${domain}`);
    // "/Mon-Cabinet" splits into "" and "Mon-Cabinet", so the first non-empty piece is the
    // username; "/" has none.
    return isOfService ? pathname.split('/').find(Boolean) : undefined;
  } catch {
    return undefined;
  }
}

function usernameInText(text: string): string | undefined {
  const bare = text.replace(/^@/, '');
  const isPrefixed = bare.toLowerCase().startsWith(`${domain}/`);
  return bare.slice(isPrefixed ? domain.length + 1 : 0).split('/')[0];
}

/**
 * The address is rebuilt from the username, so a pasted subdomain, further path or query is
 * dropped.
 */
export function normalizeBookingLinkInput(text: string): BookingLink | undefined {
  const typed = text.trim();
  const found = /^https?:\/\//i.test(typed) ? usernameInLink(typed) : usernameInText(typed);
  const username = found?.trim().toLowerCase() ?? '';
  return USERNAME.test(username) ? { username, bookingUrl: `${homeUrl}/${username}` } : undefined;
}

export function validateBookingLinkInput(text: string): Problem {
  if (isBlank(text)) return `Indiquez votre username ${serviceName} (ex. cabinet-martin-kine)`;
  if (normalizeBookingLinkInput(text)) return undefined;
  return `Username ou lien ${serviceName} invalide (ex. mon-cabinet ou ${homeUrl}/mon-cabinet)`;
}

export async function openExternalUrl(url: string): Promise<void> {
  if (!(await openLink(url))) throw new Error('Impossible d’ouvrir ce lien.');
}

export const openBookingServiceSignup = (): Promise<void> => openExternalUrl(BOOKING_SIGNUP_URL);
