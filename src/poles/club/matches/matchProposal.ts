/** The short form by which a club proposes a friendly match. */
import { INVALID_DATE, parseDay } from '@/core/parse';
import type { Club } from '@/core/records/club';
import type { FriendlyMatchKind, VenueSide } from '@/core/records/friendlyMatch';
import { foldText } from '@/core/text';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { timeLabelProblem } from '@/services/friendlies/friendlyFormat';
import type { FriendlyMatchDraft } from '@/services/friendlies/friendlyMatchesService';

export interface MatchProposal {
  opponent: string;
  city: string;
  date: string;
  time: string;
  category: string;
  kind: FriendlyMatchKind;
  venue: VenueSide;
  message: string;
}

export const FIRST_PROPOSAL: MatchProposal = {
  opponent: '',
  city: '',
  date: '',
  time: '',
  category: 'U15',
  kind: 'amical',
  venue: 'home',
  message: '',
};

const REQUIRED = 'Ville, date et heure sont obligatoires.';

export function problemsOf({ city, date, time }: MatchProposal): FieldProblems<keyof MatchProposal> {
  const invalidDate = parseDay(date) ? undefined : INVALID_DATE;
  return {
    city: city.trim() ? undefined : REQUIRED,
    date: date.trim() ? invalidDate : REQUIRED,
    time: time.trim() ? timeLabelProblem(time) : REQUIRED,
  };
}

/** The other clubs of exactly this name. */
export function clubsNamed(name: string, clubs: readonly Club[], ownClubId: string): Club[] {
  const wanted = foldText(name);
  return clubs.filter(club => club.id !== ownClubId && foldText(club.name) === wanted);
}

interface Requester {
  uid: string;
  clubId: string;
  clubName: string;
}

/** Undefined when the date can't be read. An `invited` club is told; without one, the match goes on the open board. */
export function draftOf(
  proposal: MatchProposal,
  { uid, clubId, clubName }: Requester,
  invited?: Club,
): FriendlyMatchDraft | undefined {
  const date = parseDay(proposal.date);
  return (
    date && {
      requester_uid: uid,
      requester_club_id: clubId,
      requester_club_name: clubName,
      opponent_club_id: invited?.id,
      opponent_club_name: invited?.name ?? (proposal.opponent.trim() || undefined),
      city: proposal.city.trim(),
      date,
      time_label: proposal.time.trim(),
      category: proposal.category.trim(),
      level: 'Départemental',
      level_type: 'competition',
      match_kind: proposal.kind,
      venue_side: proposal.venue,
      message: proposal.message.trim() || undefined,
      mode: invited ? 'direct' : 'open',
    }
  );
}

/** Only a club that was found, and is the only one of its name, has been told. */
export function sentText(typed: string, named: readonly Club[]): string {
  const [invited, ...others] = named;
  const onBoard = 'Match publié sur le tableau ouvert.';
  if (others.length > 0) return `Plusieurs clubs s’appellent « ${typed.trim()} ». ${onBoard}`;
  if (invited) return `Invitation directe envoyée à ${invited.name}.`;
  return typed.trim() ? `Aucun club « ${typed.trim()} » n’a été trouvé sur Korvel. ${onBoard}` : onBoard;
}
