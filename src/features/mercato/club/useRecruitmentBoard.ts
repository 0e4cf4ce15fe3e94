import {
  CLUB_APPLICATION_STAGE_LABELS,
  type ClubApplicationStage,
  canTransitionClubApplication,
  pipelineStageToLegacyStatus,
} from '@/core/records/applicationPipeline';
import type { RecruitmentApplication } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { showMessage } from '@/platform/dialog';
import { useChangesSince } from '@/services/favorites/useChangesSince';
import {
  type ApplicationDetails,
  readApplicationsForPost,
  recruitmentService,
} from '@/services/recruitment/recruitmentService';
import { useReloadOnReturn } from '../useReloadOnReturn';

const MAX_APPLICATIONS = 40;

async function readBoard(uid: string, clubId?: string): Promise<RecruitmentApplication[]> {
  const posts = await recruitmentService.listOpenPostsOfClub(clubId, uid);
  const lists = await Promise.all(posts.map(({ id }) => readApplicationsForPost(id, MAX_APPLICATIONS)));
  return lists.flat();
}

export type MoveDetails = Pick<ApplicationDetails, 'rejectionReason' | 'trialDate' | 'trialPlace'>;

/** The applications to the posts of a club and its staff. */
export function useRecruitmentBoard({ uid, profile }: User) {
  const board = useLatest(readBoard, uid, profile.club_id);
  useReloadOnReturn(board.reload);
  const read = loadedValue(board);
  const { changes, note } = useChangesSince<ClubApplicationStage>(read);
  const { run, isRowBusy } = useCommand();

  const applications = read?.map(application => {
    const pipeline_stage = changes.get(application.id);
    return pipeline_stage ? { ...application, pipeline_stage } : application;
  });
  const move = (id: string, pipelineStage: ClubApplicationStage, details: MoveDetails = {}) =>
    run({ row: id, fallback: 'Mise à jour impossible' }, async () => {
      // A colleague may have moved it since the board was read.
      const stored = await recruitmentService.getApplicationById(id);
      const from = stored?.pipeline_stage;
      if (from && !canTransitionClubApplication(from, pipelineStage)) {
        note(id, from);
        const labels = [from, pipelineStage].map(stage => CLUB_APPLICATION_STAGE_LABELS[stage]);
        return void showMessage('Transition impossible', labels.join(' → '));
      }
      const status = pipelineStageToLegacyStatus(pipelineStage);
      await recruitmentService.updateApplicationDetails(id, { pipelineStage, status, seen: stored, ...details });
      note(id, pipelineStage);
    });
  return { board, applications, move, isRowBusy };
}
