import { Linking } from 'react-native';
import type { GeoPoint } from '@/core/geo';
import { type Mail, mailAddress, mapAddress, mapPageAddress, phoneAddress } from './links.shared';

/** Hands the link to the system; false when no application opens it. */
export const openLink = (url: string): Promise<boolean> =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );

export const openMail = (mail: Mail): Promise<boolean> => openLink(mailAddress(mail));
export const openPhone = (number: string): Promise<boolean> => openLink(phoneAddress(number));

/** Shows the place in the phone's map application, or on a web page where there is none. */
export const openMap = async (point: GeoPoint, label?: string): Promise<boolean> =>
  (await openLink(mapAddress(point, label))) || openLink(mapPageAddress(point));

/** The link that opened the application, if one did. */
export const getOpeningLink = async (): Promise<string | undefined> =>
  (await Linking.getInitialURL().catch(() => null)) || undefined;

/**
 * Reports the links that are opened while the application runs, until the returned function is
 * called.
 */
export function onLink(tell: (url: string) => void): () => void {
  const links = Linking.addEventListener('url', ({ url }) => tell(url));
  return () => links.remove();
}
