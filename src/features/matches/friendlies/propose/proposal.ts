/** The proposal form's values, and the match draft built from them. */

import { type GeoPoint, knownPosition } from '@/core/geo';
import { round } from '@/core/numbers';
import { parseFrenchDate } from '@/core/parse';
import type { Club } from '@/core/records/club';
import type { FriendlyMatchKind, FriendlyMatchLevelType, VenueSide } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { timeLabelProblem } from '@/services/friendlies/friendlyFormat';
import type { FriendlyMatchDraft } from '@/services/friendlies/friendlyMatchesService';
import { FRIENDLY_LEVEL_TYPES, USUAL_KICK_OFF } from '../friendlyLabels';

/**
 * Stands in again in draftOf when the user has emptied the category.
 */
const USUAL_CATEGORY = 'Seniors';

export interface Proposal {
  clubName: string;
  teamId?: string;
  teamLabel: string;
  category: string;
  /** Without one, the match is offered to every club. */
  invited?: Club;
  /**
   * As typed, in the form jj/mm/aaaa. It stays text here; draftOf receives the parsed date
   * separately.
   */
  date: string;
  time: string;
  place: string;
  venueSide: VenueSide;
  kind: FriendlyMatchKind;
  levelType: FriendlyMatchLevelType;
  comment: string;
}

/**
 * A home match with no opponent, date or place. The club name can be given at once, so that a
 * caller may start with a provisional one.
 */
export const firstProposal = (clubName = ''): Proposal => ({
  clubName,
  teamLabel: '',
  category: USUAL_CATEGORY,
  date: '',
  time: USUAL_KICK_OFF,
  place: '',
  venueSide: 'home',
  kind: 'amical',
  levelType: 'loisir',
  comment: '',
});

/** With another side or opponent. The place follows the host's town, unless somebody has typed another one. */
export function withEncounter(
  before: Proposal,
  changes: Partial<Pick<Proposal, 'venueSide' | 'invited'>>,
  ownTown = '',
): Proposal {
  // The host is the invited club when the match is away, otherwise the user's own club. Away with
  // nobody invited yet, there is no host's town.
  const hostTown = ({ venueSide, invited }: Proposal) => (venueSide === 'away' ? (invited?.city ?? '') : ownTown);
  const after = { ...before, ...changes };
  // A place equal to the old host's town was filled in rather than typed, so it moves along: at
  // home in Lyon with Bron invited, a change to away turns 'Lyon' into 'Bron'. It must be compared
  // with the host before the change, or a filled-in town would look typed.
  const place = before.place === hostTown(before) ? hostTown(after) : before.place;
  // A blank place takes the opponent's town even for a home match, which helps when the user's own
  // town isn't known.
  return { ...after, place: place.trim() ? place : (after.invited?.city ?? '') };
}

const REQUIRED = 'Champs requis. Indiquez votre club et le lieu.';

/**
 * One entry for each field that is checked, undefined when it is fine. Blanks count as missing for
 * the club and the place.
 */
export const problemsOf = ({ clubName, date, time, place }: Proposal): FieldProblems<keyof Proposal> => ({
  clubName: clubName.trim() ? undefined : REQUIRED,
  date: parseFrenchDate(date) ? undefined : 'Date invalide. Utilisez le format jj/mm/aaaa.',
  time: timeLabelProblem(time),
  place: place.trim() ? undefined : REQUIRED,
});

/** To about a kilometre: anybody can read a friendly, and a person's position is often their home. */
function surroundingsOf(user: User): GeoPoint | undefined {
  // Undefined without a known position, and the draft then has no location unless the invited club
  // has one.
  const point = knownPosition(user.location);
  // A hundredth of a degree of latitude is about 1.1 km, so 45.7578 becomes 45.76.
  return point && { latitude: round(point.latitude, 2), longitude: round(point.longitude, 2) };
}

/**
 * Taking the opponent out of the form decides the rest: with one, the draft is direct and carries
 * the club's id and name; without, it is open. The club's position goes before the user's rounded
 * one. Blank optional texts become undefined, while a blank time or category falls back to the
 * usual value.
 */
export const draftOf = ({ invited, ...form }: Proposal, date: Date, user: User): FriendlyMatchDraft => ({
  requester_uid: user.uid,
  requester_club_id: clubIdOf(user),
  requester_club_name: form.clubName.trim(),
  opponent_club_id: invited?.id,
  opponent_club_name: invited?.name,
  requester_team_id: form.teamId,
  requester_team_label: form.teamLabel.trim() || undefined,
  city: form.place.trim(),
  date,
  time_label: form.time.trim() || USUAL_KICK_OFF,
  category: form.category.trim() || USUAL_CATEGORY,
  level: FRIENDLY_LEVEL_TYPES[form.levelType],
  level_type: form.levelType,
  match_kind: form.kind,
  venue_side: form.venueSide,
  message: form.comment.trim() || undefined,
  mode: invited ? 'direct' : 'open',
  location: knownPosition(invited?.location) ?? surroundingsOf(user),
});
