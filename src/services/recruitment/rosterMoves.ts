/** The steps of an internal move, and what its player reads of each. */
import type { InternalMove, InternalMoveStatus } from '@/core/records/rosterBoard';
import { roleAmong } from '@/core/roles';

/**
 * Each step bears the name of a status. Extract ties the two together: if a status were renamed,
 * its step would leave this union and the tables below would no longer compile.
 */
export type MoveStep = Extract<InternalMoveStatus, 'accepted' | 'completed' | 'declined'>;

/** From which status each step leads on. The access rules repeat this table. */
const STEPS: Record<MoveStep, readonly InternalMoveStatus[]> = {
  accepted: ['proposed', 'discussing'],
  completed: ['accepted', 'pending_club'],
  declined: ['proposed', 'discussing', 'accepted', 'pending_club'],
};

export const MOVE_STEP_LABELS: Record<MoveStep, string> = {
  accepted: 'Valider',
  completed: 'Marquer intégré',
  declined: 'Refuser',
};

/**
 * A proposed move can be accepted or declined, but not completed before it has been accepted or is
 * pending_club.
 */
export const isMoveStepOpen = (from: InternalMoveStatus, step: MoveStep): boolean => STEPS[step].includes(from);

/**
 * The array fixes the order of the result. From "accepted" it gives completed and declined; from
 * "completed" or "declined" it gives an empty list, as no step leads on from there.
 */
export const openMoveSteps = (from: InternalMoveStatus): MoveStep[] =>
  (['accepted', 'completed', 'declined'] as const).filter(step => isMoveStepOpen(from, step));

/** Coaches propose; the club's management decides. */
export const decidesMoves = roleAmong('club', 'organizer');

type Move = Pick<InternalMove, 'player_name' | 'from_team_label' | 'to_team_label' | 'proposed_by_name'>;

export const proposalNotice = ({ player_name, from_team_label, to_team_label, proposed_by_name }: Move): string =>
  `${proposed_by_name} propose ${player_name} (${from_team_label} vers ${to_team_label}).`;

/**
 * Only the text for an acceptance names the actor. The last line serves whatever the two
 * conditions let through, so a new step would read as a refusal until it gets its own condition.
 */
export function stepNotice(step: MoveStep, { player_name, to_team_label }: Move, actorName: string): string {
  if (step === 'accepted') return `${actorName} a validé votre intégration vers ${to_team_label}.`;
  if (step === 'completed') return `Intégration effectuée : ${player_name} vers ${to_team_label}.`;
  return `Proposition refusée pour ${to_team_label}.`;
}
