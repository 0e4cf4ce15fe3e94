import type { Club } from '@/core/records/club';
import { ClubCrest } from '@/features/clubs/ClubCrest';
import type { NetworkSuggestion } from '@/services/network/suggestionRules';
import { InitialAvatar } from '../InitialAvatar';

interface Props {
  suggestion: NetworkSuggestion;
  club?: Club;
  size: number;
}

/** A person's photo, or the crest of the club that looks for an opponent. */
export const SuggestionFace = ({ suggestion: { displayName, photoUrl, clubId }, club, size }: Props) =>
  clubId ? (
    <ClubCrest club={club ?? { name: displayName }} size={size} />
  ) : (
    <InitialAvatar name={displayName} photoUrl={photoUrl} size={size} />
  );
