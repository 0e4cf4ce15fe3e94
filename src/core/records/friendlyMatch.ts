/** A document of `friendly_matches`: a club's search for an opponent, or its invitation to one. */
import type { GeoPoint } from '../geo';
import {
  anyOf,
  isMap,
  looseFlag,
  optionalDate,
  optionalText,
  type Stored,
  textOnly,
  toDate,
  toGeoPoint,
  toText,
} from './read';

/**
 * Stored in capitals, unlike the other unions here. Comparisons are case-sensitive, so "open"
 * would not match.
 */
export type FriendlyMatchStatus = 'OPEN' | 'INVITED' | 'COUNTERED' | 'ACCEPTED' | 'DECLINED' | 'CANCELLED' | 'PLAYED';
export type FriendlyMatchLevelType = 'loisir' | 'competition' | 'mixte';
export type FriendlyMatchKind = 'amical' | 'preparation' | 'tournament' | 'other';
export type VenueSide = 'home' | 'away' | 'neutral';

/**
 * The opponent's terms are held beside the original ones: `date`, `city` and `venue_side` of the
 * match itself stay as they were while this exists.
 */
export interface CounterProposal {
  proposed_by_club_id: string;
  proposed_by_club_name: string;
  date: Date;
  time_label: string;
  city: string;
  venue_side?: VenueSide;
  team_label?: string;
  message?: string;
  created_at: Date;
}

export interface FriendlyMatch {
  id: string;
  requester_uid?: string;
  requester_club_id: string;
  requester_club_name: string;
  opponent_club_id?: string;
  opponent_club_name?: string;
  /** Whoever has answered for the opponent. */
  opponent_uid?: string;
  requester_team_id?: string;
  requester_team_label?: string;
  location?: GeoPoint;
  city: string;
  date: Date;
  /** The kick-off as it is shown, such as "18:00". */
  time_label?: string;
  category: string;
  level: string;
  level_type: FriendlyMatchLevelType;
  match_kind: FriendlyMatchKind;
  venue_side?: VenueSide;
  has_pitch: boolean;
  message?: string;
  status: FriendlyMatchStatus;
  counter_proposal?: CounterProposal;
  created_at: Date;
  updated_at?: Date;
}

/**
 * Anything but a map means that there is no proposal. A map with gaps still gives a whole object,
 * since the required texts and dates go through `toText` and `toDate`; only the side, team and
 * message can be undefined. Having a proposal therefore doesn't prove that its fields were filled
 * in.
 */
function mapCounterProposal(proposal: unknown): CounterProposal | undefined {
  if (!isMap(proposal)) return undefined;
  return {
    proposed_by_club_id: toText(proposal.proposed_by_club_id),
    proposed_by_club_name: toText(proposal.proposed_by_club_name),
    date: toDate(proposal.date),
    time_label: toText(proposal.time_label),
    city: toText(proposal.city),
    venue_side: anyOf<VenueSide>(proposal.venue_side),
    team_label: optionalText(proposal.team_label),
    message: optionalText(proposal.message),
    created_at: toDate(proposal.created_at),
  };
}

/**
 * Fields with a fallback are those that the type requires: without stored values a match is
 * "OPEN", "loisir" and "amical". `venue_side` has none, so an undecided ground stays undefined
 * instead of turning into "home". The status and the counter-proposal are read independently:
 * nothing here ties a proposal to "COUNTERED", so a caller has to check both. `anyOf` receives no
 * list to compare with, so a `switch` on these values should keep a default branch.
 */
export const friendlyMatchFromFirestore = (id: string, data: Stored): FriendlyMatch => ({
  id,
  requester_uid: textOnly(data.requester_uid),
  requester_club_id: toText(data.requester_club_id),
  requester_club_name: toText(data.requester_club_name),
  opponent_club_id: textOnly(data.opponent_club_id),
  opponent_club_name: textOnly(data.opponent_club_name),
  opponent_uid: textOnly(data.opponent_uid),
  requester_team_id: optionalText(data.requester_team_id),
  requester_team_label: optionalText(data.requester_team_label),
  location: toGeoPoint(data.location),
  city: toText(data.city),
  date: toDate(data.date),
  time_label: textOnly(data.time_label),
  category: toText(data.category),
  level: toText(data.level),
  level_type: anyOf<FriendlyMatchLevelType>(data.level_type) ?? 'loisir',
  match_kind: anyOf<FriendlyMatchKind>(data.match_kind) ?? 'amical',
  venue_side: anyOf<VenueSide>(data.venue_side),
  has_pitch: looseFlag(data.has_pitch),
  message: textOnly(data.message),
  status: anyOf<FriendlyMatchStatus>(data.status) ?? 'OPEN',
  counter_proposal: mapCounterProposal(data.counter_proposal),
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
