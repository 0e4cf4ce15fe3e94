/** Where a club finds each of its friendly matches, and which of them wait for its answer. */
import type { FriendlyMatch, FriendlyMatchStatus } from '@/core/records/friendlyMatch';
import { awaitedFirst, isRequester } from '@/services/friendlies/friendlyRules';

export type OrganizeSectionId = 'received' | 'sent' | 'countered' | 'confirmed' | 'pending';

interface OrganizeSection {
  id: OrganizeSectionId;
  label: string;
  keeps: (match: FriendlyMatch, clubId: string) => boolean;
}

const hasStatus =
  (...statuses: FriendlyMatchStatus[]) =>
  (match: FriendlyMatch) =>
    statuses.includes(match.status);

const isUnanswered = hasStatus('INVITED', 'OPEN');

export const ORGANIZE_SECTIONS: readonly OrganizeSection[] = [
  {
    id: 'received',
    label: 'Reçues',
    keeps: (match, clubId) => match.opponent_club_id === clubId && isUnanswered(match),
  },
  {
    id: 'sent',
    label: 'Envoyées',
    keeps: (match, clubId) => isRequester(match, clubId) && match.status !== 'ACCEPTED',
  },
  { id: 'countered', label: 'Contre-propositions', keeps: hasStatus('COUNTERED') },
  { id: 'confirmed', label: 'Confirmés', keeps: hasStatus('ACCEPTED', 'PLAYED') },
  { id: 'pending', label: 'En attente', keeps: hasStatus('INVITED', 'COUNTERED', 'OPEN') },
];

export function matchesOfSection(
  matches: readonly FriendlyMatch[],
  sectionId: OrganizeSectionId,
  clubId: string,
): FriendlyMatch[] {
  const section = ORGANIZE_SECTIONS.find(({ id }) => id === sectionId);
  return awaitedFirst(
    matches.filter(match => section?.keeps(match, clubId)),
    clubId,
  );
}

/** What the club is asked to answer, if anything. */
export function awaitedAnswer(match: FriendlyMatch, clubId: string): 'invitation' | 'counterProposal' | undefined {
  if (!isRequester(match, clubId)) return isUnanswered(match) ? 'invitation' : undefined;
  return match.status === 'COUNTERED' ? 'counterProposal' : undefined;
}

export const titleOf = (match: FriendlyMatch, clubId: string): string =>
  isRequester(match, clubId)
    ? `À ${match.opponent_club_name || 'adversaire ouvert'}`
    : `De ${match.requester_club_name}`;
