/** Internships and camps with limited places: `stage_offers`, `stage_applications`. */
import type { AppSpace } from '../lines/appSpaces';
import { anyOf, optionalNumber, type Stored, textOnly, toDate, toNumber, toText } from './read';

/** Only an open offer takes applications. */
export type StageOfferStatus = 'OPEN' | 'CLOSED';
/**
 * PENDING is also what an application reads as when its document has no usable status.
 */
export type StageApplicationStatus = 'PENDING' | 'ACCEPTED' | 'REJECTED' | 'WAITLIST';

/**
 * An absent price_eur stays undefined and so can be told from a stored 0. The two spot counts are
 * read independently: nothing here compares them or derives one from the other.
 */
export interface StageOffer {
  id: string;
  author_uid: string;
  club_id: string;
  club_name: string;
  title: string;
  description: string;
  city: string;
  category: string;
  start_date: Date;
  end_date: Date;
  price_eur?: number;
  spots_total: number;
  spots_taken: number;
  status: StageOfferStatus;
  target_space?: AppSpace;
  created_at: Date;
}

export interface StageApplication {
  id: string;
  stage_id: string;
  /**
   * Read with textOnly rather than toText, so it can be undefined, while stage_id and player_uid
   * always hold a string.
   */
  stage_author_uid?: string;
  player_uid: string;
  player_name: string;
  message: string;
  status: StageApplicationStatus;
  created_at: Date;
}

/**
 * The id comes from the argument; an id field inside the data is ignored. A missing status becomes
 * OPEN, so such an offer counts as one that takes applications. anyOf receives a type and no list
 * of values, so the union isn't compared with the stored text at run time.
 */
export const stageOfferFromFirestore = (id: string, data: Stored): StageOffer => ({
  id,
  author_uid: toText(data.author_uid),
  club_id: toText(data.club_id),
  club_name: toText(data.club_name),
  title: toText(data.title),
  description: toText(data.description),
  city: toText(data.city),
  category: toText(data.category),
  start_date: toDate(data.start_date),
  end_date: toDate(data.end_date),
  price_eur: optionalNumber(data.price_eur),
  spots_total: toNumber(data.spots_total),
  spots_taken: toNumber(data.spots_taken),
  status: anyOf<StageOfferStatus>(data.status) ?? 'OPEN',
  target_space: anyOf<AppSpace>(data.target_space),
  created_at: toDate(data.created_at),
});

export const stageApplicationFromFirestore = (id: string, data: Stored): StageApplication => ({
  id,
  stage_id: toText(data.stage_id),
  stage_author_uid: textOnly(data.stage_author_uid),
  player_uid: toText(data.player_uid),
  player_name: toText(data.player_name),
  message: toText(data.message),
  status: anyOf<StageApplicationStatus>(data.status) ?? 'PENDING',
  created_at: toDate(data.created_at),
});
