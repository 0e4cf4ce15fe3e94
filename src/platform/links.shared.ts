import type { GeoPoint } from '@/core/geo';

export interface Mail {
  to: string;
  subject?: string;
  body?: string;
}

export function mailAddress({ to, subject, body }: Mail): string {
  const fields = Object.entries({ subject, body })
    .filter(([, text]) => text)
    .map(([name, text]) => `${name}=${encodeURIComponent(text ?? '')}`);
  return `mailto:${encodeURIComponent(to).replaceAll('%40', '@')}${fields.length > 0 ? `?${fields.join('&')}` : ''}`;
}

/** French numbers are often written "+33 (0)6 …", where the zero is only dialled without the prefix. */
export const phoneAddress = (number: string): string =>
  `tel:${number.replace(/^(\s*\+.*?)\(0\)/, '$1').replace(/[^\d+*#]/g, '')}`;

const coordinates = ({ latitude, longitude }: GeoPoint) => `${latitude},${longitude}`;

/** Opens the phone's own map application. */
export function mapAddress(point: GeoPoint, label = ''): string {
  const place = coordinates(point);
  return `geo:${place}?q=${place}(${encodeURIComponent(label.trim()) || place})`;
}

/** The same place on a page of the web. */
export const mapPageAddress = (point: GeoPoint): string =>
  `https://www.google.com/maps/search/?api=1&query=${coordinates(point)}`;
