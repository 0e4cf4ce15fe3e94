/** The stages through which a club moves an application, and the coarser status that is stored beside them. */
import { oneOf } from './read';

/**
 * The order counts: legacyStatusToPipelineStage takes the first stage that fits, so moving
 * shortlist behind trial would change what IN_PROGRESS leads to.
 */
export const CLUB_APPLICATION_ACTIVE_STAGES = ['inbox', 'reviewing', 'shortlist', 'trial', 'offer'] as const;
export const CLUB_APPLICATION_TERMINAL_STAGES = ['hired', 'rejected', 'withdrawn'] as const;
const STAGES = [...CLUB_APPLICATION_ACTIVE_STAGES, ...CLUB_APPLICATION_TERMINAL_STAGES];

export type ClubApplicationStage = (typeof STAGES)[number];

export type ApplicationStatus = 'PENDING' | 'VIEWED' | 'IN_PROGRESS' | 'ACCEPTED' | 'REJECTED';

/** What the club reads. */
export const CLUB_APPLICATION_STAGE_LABELS: Record<ClubApplicationStage, string> = {
  inbox: 'Observé',
  reviewing: 'Contacté',
  shortlist: 'Pré-sélection',
  trial: 'Essai',
  offer: 'Proposition',
  hired: 'Intégré',
  rejected: 'Refusé',
  withdrawn: 'Retiré',
};

/** What the player reads. */
export const APPLICATION_STATUS_LABEL: Record<ApplicationStatus, string> = {
  PENDING: 'Envoyée',
  VIEWED: 'Vue',
  IN_PROGRESS: 'En cours',
  ACCEPTED: 'Retenu',
  REJECTED: 'Refusée',
};

/**
 * One column may gather several stages. Its advanceTo must be a move that MOVES allows from each
 * of them: contacted advances to trial, which both reviewing and shortlist may reach.
 */
export interface AmateurRecruitmentColumn {
  key: 'observed' | 'contacted' | 'trial' | 'integrated';
  label: string;
  stages: readonly ClubApplicationStage[];
  advanceTo?: ClubApplicationStage;
}

/** Rejected and withdrawn applications leave the board. */
export const AMATEUR_RECRUITMENT_COLUMNS: readonly AmateurRecruitmentColumn[] = [
  { key: 'observed', label: 'Observé', stages: ['inbox'], advanceTo: 'reviewing' },
  { key: 'contacted', label: 'Contacté', stages: ['reviewing', 'shortlist'], advanceTo: 'trial' },
  { key: 'trial', label: 'Essai', stages: ['trial', 'offer'], advanceTo: 'hired' },
  { key: 'integrated', label: 'Intégré', stages: ['hired'] },
];

/**
 * The stages that may directly follow each one. Staying put isn't listed, because
 * canTransitionClubApplication allows it before it looks here. Rejected counts as terminal and
 * still has a way back to the inbox.
 */
const MOVES: Record<ClubApplicationStage, readonly ClubApplicationStage[]> = {
  inbox: ['reviewing', 'shortlist', 'rejected', 'withdrawn'],
  reviewing: ['shortlist', 'trial', 'rejected', 'inbox', 'withdrawn'],
  shortlist: ['trial', 'offer', 'reviewing', 'rejected', 'withdrawn'],
  trial: ['offer', 'hired', 'shortlist', 'rejected', 'withdrawn'],
  offer: ['hired', 'trial', 'rejected', 'withdrawn'],
  hired: [],
  rejected: ['inbox'],
  withdrawn: [],
};

/**
 * Several stages share a status, so a stage can't be recovered from it: withdrawn is stored as
 * REJECTED and would come back as rejected.
 */
const STATUS_OF_STAGE: Record<ClubApplicationStage, ApplicationStatus> = {
  inbox: 'PENDING',
  reviewing: 'VIEWED',
  shortlist: 'IN_PROGRESS',
  trial: 'IN_PROGRESS',
  offer: 'IN_PROGRESS',
  hired: 'ACCEPTED',
  rejected: 'REJECTED',
  withdrawn: 'REJECTED',
};

/** A stored stage isn't validated, so it may be any string. */
function entryOfStage<Entry>(table: Record<ClubApplicationStage, Entry>, stage?: string): Entry | undefined {
  // Checking against the list first keeps inherited names such as 'constructor' from reaching the
  // table.
  const known = oneOf(stage, STAGES);
  return known && table[known];
}

export const isTerminalClubApplicationStage = (stage: ClubApplicationStage): boolean =>
  oneOf(stage, CLUB_APPLICATION_TERMINAL_STAGES) !== undefined;

/**
 * Equal stages pass before any lookup, even if the word is no known stage. Otherwise an unknown
 * origin has no moves, so the answer is false.
 */
export const canTransitionClubApplication = (from: ClubApplicationStage, to: ClubApplicationStage): boolean =>
  from === to || (entryOfStage(MOVES, from) ?? []).includes(to);

/**
 * Returns the target for the caller to use and stores nothing itself. The same stage twice doesn't
 * throw.
 */
export function transitionClubApplication(from: ClubApplicationStage, to: ClubApplicationStage): ClubApplicationStage {
  if (!canTransitionClubApplication(from, to)) throw new Error(`Transition candidature invalide : ${from} → ${to}`);
  return to;
}

/** The earliest stage that has this status. */
export const legacyStatusToPipelineStage = (status: string | undefined): ClubApplicationStage =>
  STAGES.find(stage => STATUS_OF_STAGE[stage] === status) ?? 'inbox';

/**
 * A missing or unknown stage counts as PENDING, the status of the inbox.
 */
export const pipelineStageToLegacyStatus = (stage: string | undefined): ApplicationStatus =>
  entryOfStage(STATUS_OF_STAGE, stage) ?? 'PENDING';

/**
 * The status is used only when pipeline_stage is null or undefined. An unknown stage doesn't fall
 * back to it but gives undefined, so the caller must cope with a missing label.
 */
export const applicationPipelineLabel = (application: {
  status: string;
  pipeline_stage?: string;
}): string | undefined =>
  entryOfStage(
    CLUB_APPLICATION_STAGE_LABELS,
    application.pipeline_stage ?? legacyStatusToPipelineStage(application.status),
  );
