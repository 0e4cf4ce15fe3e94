import type { GeoPoint } from '@/core/geo';
import { type Mail, mailAddress, mapPageAddress, phoneAddress } from './links.shared';

const openingLink = location.href;

/**
 * Only these schemes are opened: links come from other people too, and a `javascript:` one would
 * run as this page.
 */
const OPENED_IN_PLACE = ['mailto:', 'tel:', 'sms:'];
const OPENED_BESIDE = ['https:', 'http:'];

export async function openLink(url: string): Promise<boolean> {
  if (!URL.canParse(url)) return false;
  const { protocol } = new URL(url);
  if (OPENED_IN_PLACE.includes(protocol)) {
    location.assign(url); // another application opens it and the page stays
    return true;
  }
  if (!OPENED_BESIDE.includes(protocol)) return false;
  const page = window.open(url);
  if (page) page.opener = null;
  return page !== null;
}

export const openMail = (mail: Mail): Promise<boolean> => openLink(mailAddress(mail));
export const openPhone = (number: string): Promise<boolean> => openLink(phoneAddress(number));
export const openMap = (point: GeoPoint): Promise<boolean> => openLink(mapPageAddress(point));

export const getOpeningLink = async (): Promise<string | undefined> => openingLink;
/** A browser opens a link in a new page, never in a running one. */
export const onLink = () => (): void => undefined;
