/** The stages through which a club moves an application, and the coarser status that is stored beside them. */

export type ClubApplicationStage =
  'inbox' | 'reviewing' | 'shortlist' | 'trial' | 'offer' | 'hired' | 'rejected' | 'withdrawn';

export type ApplicationStatus = 'PENDING' | 'VIEWED' | 'IN_PROGRESS' | 'ACCEPTED' | 'REJECTED';

const STAGE_OF_STATUS = new Map<string | undefined, ClubApplicationStage>([
  ['VIEWED', 'reviewing'],
  ['IN_PROGRESS', 'shortlist'],
  ['ACCEPTED', 'hired'],
  ['REJECTED', 'rejected'],
]);

export const legacyStatusToPipelineStage = (status: string | undefined): ClubApplicationStage =>
  STAGE_OF_STATUS.get(status) ?? 'inbox';
