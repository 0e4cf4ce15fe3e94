/*
 * Loads the applications a club has received and moves them from stage to stage. The loaded pages
 * stay as they were read; stage changes are kept apart and laid over them on each render, so a
 * move shows without another read. A move first reads the stored application again, checks the
 * transition against it, and only then writes.
 */
import {
  CLUB_APPLICATION_STAGE_LABELS,
  type ClubApplicationStage,
  canTransitionClubApplication,
  pipelineStageToLegacyStatus,
} from '@/core/records/applicationPipeline';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { usePages } from '@/core/usePages';
import { useReloadOnClose } from '@/navigation/screens/useReloadOnClose';
import { showMessage } from '@/platform/dialog';
import { useChangesSince } from '@/services/favorites/useChangesSince';
import {
  type ApplicationDetails,
  readApplicationsOfClub,
  recruitmentService,
} from '@/services/recruitment/recruitmentService';

const readBoard = (clubId: string) => readApplicationsOfClub(clubId);

export type MoveDetails = Pick<ApplicationDetails, 'rejectionReason' | 'trialDate' | 'trialPlace'>;

/** The applications to a club's posts. Whoever has no club publishes under their own id. */
export function useRecruitmentBoard({ uid, profile }: User) {
  // `||` rather than `??`, so an empty club id also falls back to the user's own id.
  const board = usePages(readBoard, profile.club_id || uid);
  useReloadOnClose(board.reload);
  const read = loadedValue(board);
  const { changes, note } = useChangesSince<ClubApplicationStage>(read);
  const { run, isRowBusy } = useCommand();

  // Stays undefined until the board is read. An application with a noted change is copied with its
  // new stage; the others keep their identity.
  const applications = read?.map(application => {
    const pipeline_stage = changes.get(application.id);
    return pipeline_stage ? { ...application, pipeline_stage } : application;
  });
  const move = (id: string, pipelineStage: ClubApplicationStage, details: MoveDetails = {}) =>
    run({ row: id, fallback: 'Mise à jour impossible' }, async () => {
      // A colleague may have moved it since the board was read.
      const stored = await recruitmentService.getApplicationById(id);
      const from = stored?.pipeline_stage;
      // The check uses the stage just read from the store, not the one on screen. On a refusal
      // that stored stage is noted, so the row catches up with what a colleague did, and the
      // message names both stages as "from → to".
      if (from && !canTransitionClubApplication(from, pipelineStage)) {
        note(id, from);
        const labels = [from, pipelineStage].map(stage => CLUB_APPLICATION_STAGE_LABELS[stage]);
        return void showMessage('Transition impossible', labels.join(' → '));
      }
      // The older status is derived from the new stage and written in the same update, which keeps
      // the two fields in step.
      const status = pipelineStageToLegacyStatus(pipelineStage);
      await recruitmentService.updateApplicationDetails(id, { pipelineStage, status, seen: stored, ...details });
      // Noted only after the update has resolved, so a failed write leaves the row at its former
      // stage.
      note(id, pipelineStage);
    });
  return { board, applications, move, isRowBusy };
}
