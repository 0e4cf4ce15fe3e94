/*
 * Loads a post's applications with a visibility score for each player, and offers the changes that
 * its managers can make to them. Status changes and trials go through one shared wrapper that
 * marks the row and reloads the list afterwards. Shared documents take a separate path, because
 * their caller has to learn of a failure itself.
 */
import { computeKorvelPulse } from '@/core/accounts/pulse';
import { usersService } from '@/core/accounts/usersService';
import type { ApplicationStatus } from '@/core/records/applicationPipeline';
import type { RecruitmentApplication, SharedDocument } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { recordV3UserAction } from '@/services/brain/recordUserAction';
import { readApplicationsForPost, recruitmentService } from '@/services/recruitment/recruitmentService';
import type { Trial } from './TrialDialog';

/**
 * Pairs an application with a score that is computed at reading time and isn't part of the record.
 */
export interface Applicant {
  application: RecruitmentApplication;
  /** How visible the player is; 0 when their account is gone. */
  pulseScore: number;
}

const NOT_UPDATED = 'Mise à jour impossible.';

/**
 * A failed read is treated like a missing account, so one player who can't be read doesn't make
 * the whole list fail.
 */
async function pulseOf(uid: string): Promise<number> {
  const player = await usersService.getPublicById(uid).catch(() => null);
  return player ? computeKorvelPulse(player).score : 0;
}

/** The most visible first; equal ones stay newest first. */
async function readApplicants(postId: string): Promise<Applicant[]> {
  // The order of this reading survives among equal scores, since `Promise.all` keeps positions and
  // the sort is stable.
  const applications = await readApplicationsForPost(postId);
  const applicants = await Promise.all(
    applications.map(async application => ({ application, pulseScore: await pulseOf(application.player_uid) })),
  );
  return applicants.sort((a, b) => b.pulseScore - a.pulseScore);
}

/** The applications to a post, and what its managers do with each. */
export function useApplicationReview(postId: string, profile: User) {
  const applicants = useLatest(readApplicants, postId);
  const { run, isRowBusy } = useCommand();

  // The application's id names the row, so `isRowBusy` can be asked for one card at a time.
  const change = (application: RecruitmentApplication, work: () => Promise<void>) =>
    run({ row: application.id, fallback: NOT_UPDATED }, async () => {
      // An error of `work` still reaches the command after the reload, and awaiting the reload
      // keeps the command running until the list is fresh.
      try {
        await work();
      } finally {
        // Also after a refusal: a colleague may have decided.
        await applicants.reload();
      }
    });

  const setStatus = (application: RecruitmentApplication, status: ApplicationStatus, reason?: string) =>
    change(application, async () => {
      // The action is recorded only after the update succeeded, and only when the listed
      // application was still pending, so accepting one that was already viewed records nothing.
      await recruitmentService.updateApplicationStatus(application, status, reason);
      if (application.status !== 'PENDING') return;
      recordV3UserAction(profile, 'review_application');
    });

  // An invitation to a trial also moves the application to "in progress", whatever its status was.
  const scheduleTrial = (application: RecruitmentApplication, { date, place }: Trial) =>
    change(application, () =>
      recruitmentService.updateApplicationDetails(application.id, {
        status: 'IN_PROGRESS',
        trialDate: date,
        trialPlace: place,
        seen: application,
        pipelineStage: 'trial',
      }),
    );

  /** Takes the added documents, and rejects when they couldn't be stored. */
  async function shareDocuments(application: RecruitmentApplication, sharedDocuments: readonly SharedDocument[]) {
    // Opening the exchange counts as having seen the application: pending becomes viewed, while an
    // accepted one stays accepted. The pipeline stage is passed on unchanged.
    const { id, status, pipeline_stage: pipelineStage } = application;
    await recruitmentService.updateApplicationDetails(id, {
      status: status === 'PENDING' ? 'VIEWED' : status,
      sharedDocuments,
      pipelineStage,
    });
    // Not awaited, so the caller can go on as soon as the documents are stored.
    void applicants.reload();
  }

  return { applicants, isRowBusy, setStatus, scheduleTrial, shareDocuments };
}
