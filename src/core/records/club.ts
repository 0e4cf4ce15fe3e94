/** A document of `clubs`. */
import type { GeoPoint } from '../geo';
import { looseFlag, numericOnly, type Stored, textList, textOnly, toDate, toMap, toText } from './read';

/**
 * The colours are taken as stored texts: their format isn't checked when the document is read.
 */
export interface Club {
  id: string;
  name: string;
  city: string;
  department?: string;
  /** 0, 0 while the club has given no position. */
  location: GeoPoint;
  logo_url?: string;
  /** "#RRGGBB" */
  primary_color?: string;
  secondary_color?: string;
  verified: boolean;
  categories: string[];
  sponsor_ids: string[];
  owner_uid: string;
  created_at: Date;
}

export function clubFromFirestore(id: string, data: Stored): Club {
  // Each coordinate falls back by itself: a stored latitude of 45 without a longitude gives 45, 0.
  // A single 0 therefore doesn't show that the club has no position, and 0, 0 has to be tested as
  // a pair.
  const { latitude, longitude } = toMap(data.location);
  return {
    id,
    name: toText(data.name),
    city: toText(data.city),
    department: textOnly(data.department),
    location: { latitude: numericOnly(latitude) ?? 0, longitude: numericOnly(longitude) ?? 0 },
    logo_url: textOnly(data.logo_url),
    primary_color: textOnly(data.primary_color),
    secondary_color: textOnly(data.secondary_color),
    verified: looseFlag(data.verified),
    categories: textList(data.categories),
    sponsor_ids: textList(data.sponsor_ids),
    owner_uid: toText(data.owner_uid),
    created_at: toDate(data.created_at),
  };
}
