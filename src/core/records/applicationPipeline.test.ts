/*
 * Checks which moves between stages are allowed, and how a stage, its coarser status and its label
 * follow from one another. Tables of cases cover the moves and the conversions, and one loop holds
 * the board's columns against the same rules. Some cases use a word that is no stage, since stored
 * stages aren't validated.
 */
import {
  AMATEUR_RECRUITMENT_COLUMNS,
  applicationPipelineLabel,
  type ClubApplicationStage,
  canTransitionClubApplication,
  isTerminalClubApplicationStage,
  legacyStatusToPipelineStage,
  pipelineStageToLegacyStatus,
  transitionClubApplication,
} from './applicationPipeline';
import { applicationFromFirestore } from './recruitment';

// Staying at a stage counts as allowed even at an end, as with hired. Rejected leads back to the
// inbox alone.
test.each<[ClubApplicationStage, ClubApplicationStage, boolean]>([
  ['inbox', 'trial', false],
  ['offer', 'shortlist', false],
  ['trial', 'shortlist', true],
  ['hired', 'rejected', false],
  ['hired', 'hired', true],
  ['withdrawn', 'inbox', false],
  ['rejected', 'inbox', true],
  ['rejected', 'reviewing', false],
])('from %s to %s: %s', (from, to, isAllowed) => {
  expect(canTransitionClubApplication(from, to)).toBe(isAllowed);
  if (isAllowed) expect(transitionClubApplication(from, to)).toBe(to);
  else expect(() => transitionClubApplication(from, to)).toThrow(`Transition candidature invalide : ${from} → ${to}`);
});

test('the board can advance every application that is not at its end', () => {
  // A column without advanceTo may hold only terminal stages.
  for (const { stages, advanceTo } of AMATEUR_RECRUITMENT_COLUMNS)
    for (const stage of stages)
      expect(advanceTo ? canTransitionClubApplication(stage, advanceTo) : isTerminalClubApplicationStage(stage)).toBe(
        true,
      );
});

// The way back loses detail: offer becomes IN_PROGRESS, whose earliest stage is shortlist. Plain
// objects inherit a property named constructor, so an unguarded lookup would find a function
// instead of falling back to PENDING.
test.each([
  ['reviewing', 'VIEWED', 'reviewing'],
  ['offer', 'IN_PROGRESS', 'shortlist'],
  ['hired', 'ACCEPTED', 'hired'],
  ['withdrawn', 'REJECTED', 'rejected'],
  ['constructor', 'PENDING', 'inbox'],
])('the stage %s has the status %s, which leads back to %s', (stage, status, back) => {
  expect(pipelineStageToLegacyStatus(stage)).toBe(status);
  expect(legacyStatusToPipelineStage(status)).toBe(back);
});

test('the label follows the stage, and the status only where there is none', () => {
  expect(applicationPipelineLabel({ status: 'IN_PROGRESS', pipeline_stage: 'trial' })).toBe('Essai');
  expect(applicationPipelineLabel({ status: 'IN_PROGRESS' })).toBe('Pré-sélection');
  // Case matters: lowercase 'accepted' matches no status, so the label is that of the inbox.
  expect(applicationPipelineLabel({ status: 'accepted' })).toBe('Observé');
});

test('a stored word that is no stage has no label and leads nowhere', () => {
  const application = applicationFromFirestore('a', { pipeline_stage: 'constructor' });
  expect(applicationPipelineLabel(application)).toBeUndefined();
  expect(canTransitionClubApplication(application.pipeline_stage, 'inbox')).toBe(false);
});
