import type { GeoPoint } from '@/core/geo';
import { fakeEvent } from './fakeEvent';
import { type Mail, mailAddress, mapAddress, phoneAddress } from './links.shared';

const links = fakeEvent<string>();

/** Which links were opened, and the ones through which the application itself is reached. */
export const fakeLinks = {
  opened: [] as string[],
  /** Set when no application of the device opens links. */
  refused: false,
  openingLink: undefined as string | undefined,
  arrive: links.send,
  reset() {
    this.opened = [];
    this.refused = false;
    this.openingLink = undefined;
    links.reset();
  },
};

export async function openLink(url: string): Promise<boolean> {
  if (!fakeLinks.refused) fakeLinks.opened.push(url);
  return !fakeLinks.refused;
}

export const openMail = (mail: Mail): Promise<boolean> => openLink(mailAddress(mail));
export const openPhone = (number: string): Promise<boolean> => openLink(phoneAddress(number));
export const openMap = (point: GeoPoint, label?: string): Promise<boolean> => openLink(mapAddress(point, label));
export const getOpeningLink = async (): Promise<string | undefined> => fakeLinks.openingLink;
export const onLink = links.listen;
