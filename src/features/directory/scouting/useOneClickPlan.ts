/*
 * Works out how far a club has come in recruiting one player and gives the caller an action for
 * each step. The shortlist entry, the scout reports, the team's events and a local flag feed
 * buildOneClickRecruitmentPlan, which runs again on every render. An action doesn't mark its own
 * step as done: it changes or leads to one of those sources, and the next render draws the new
 * plan from them.
 */
import { useMemo, useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { ClubApplicationStage } from '@/core/records/applicationPipeline';
import type { User } from '@/core/records/user';
import { buildOneClickRecruitmentPlan, type OneClickStepId, oneClickProgress } from '@/core/scoring/oneClickPlan';
import { computeOpportunityScore } from '@/core/scoring/opportunityScore';
import { useCommand } from '@/core/useCommand';
import { useReading } from '@/core/useReading';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { useTabCommands } from '@/navigation/tabNavigation';
import { showMessage } from '@/platform/dialog';
import { useTeamEvents } from '@/services/dashboard/useTeamEvents';
import { openContactConversation } from '@/services/messages/openContactConversation';
import { scoutReportsReading, shortlistReading } from '@/services/scouting/scoutingReadings';
import { scoutingShortlistService } from '@/services/scouting/scoutingShortlistService';

export interface Recruitment {
  staff: User;
  clubId: string;
  player: PublicUser;
  /** The post for which the player is considered. */
  postId?: string;
  /** Of the player's application. */
  currentPipelineStage?: ClubApplicationStage;
  /**
   * The scout_report step does nothing but call this; the plan counts the step once the reading
   * holds a report.
   */
  onOpenScoutReport: () => void;
}

/**
 * The road to an offer. A step is done when its record says so: the club's list, its reports, a convocation of the
 * player. A conversation counts once it has opened.
 */
export function useOneClickPlan(recruitment: Recruitment) {
  const { staff, clubId, player, postId, currentPipelineStage, onOpenScoutReport } = recruitment;
  const { openChat, openMatchs, openMercato } = useTabCommands();
  const openChatHere = useWhileOnScreen(openChat);
  // Until this reading has a value, the shortlist step counts as not done. The same goes for the
  // reports, where an empty list also means not done.
  const entry = useReading(shortlistReading(clubId, player.uid));
  const reports = useReading(scoutReportsReading(clubId, player.uid));
  const { events } = useTeamEvents(staff.uid, clubId);
  // Kept in this hook's state alone, so it starts at false again when the component is mounted
  // anew.
  const [hasContacted, setContacted] = useState(false);
  const { run, isBusy } = useCommand();

  const opportunity = useMemo(() => computeOpportunityScore({ player, viewer: staff }), [player, staff]);
  // A trial counts as scheduled when at least one of the team's events lists the player's uid
  // among its invitees.
  const plan = buildOneClickRecruitmentPlan({
    playerUid: player.uid,
    postId,
    opportunityScore: opportunity.score,
    opportunityBand: opportunity.band,
    currentPipelineStage,
    alreadyShortlisted: Boolean(entry.value),
    hasScoutReport: Boolean(reports.value?.length),
    hasOpenMessageThread: hasContacted,
    trialScheduled: events.some(({ invitee_uids }) => invitee_uids.includes(player.uid)),
  });

  // The Record type demands an action for each step id, so a new id in OneClickStepId won't
  // compile until it has one here.
  const actions: Record<OneClickStepId, () => unknown> = {
    async shortlist() {
      // A score of 72 is written twice: as the note "Opportunité 72%" and as the number 72.
      const fields = { first_notes: `Opportunité ${opportunity.score}%`, scouting_score: opportunity.score };
      await scoutingShortlistService.upsert(clubId, player.uid, staff.uid, fields);
      // The plan looks at the reading, not at the write. Without this refresh the step would stay
      // open after a successful upsert.
      await entry.refresh();
    },
    scout_report: onOpenScoutReport,
    message_request: () =>
      openContactConversation(staff, player, player.display_name, threadId => {
        // Set inside the callback, which receives the thread's id, so an attempt that never gets
        // that far leaves the step open.
        setContacted(true);
        openChatHere(threadId);
      }),
    // Opens the convocations and no more; the step is done when an event that invites the player
    // turns up.
    schedule_trial: () => openMatchs({ homeTab: 'convocations' }),
    // The void drops the dialog's result, so the command doesn't wait for the message to be
    // closed.
    share_docs: () =>
      void showMessage(
        'Documents',
        'Ouvrez la candidature associée pour partager licence, CV et consentements dans le coffre sécurisé.',
      ),
    pipeline_offer: () => openMercato('home'),
  };

  return {
    opportunity,
    steps: plan.steps,
    percent: oneClickProgress(plan).percent,
    // The async wrapper lets plain and promised actions go through the same run, and turns a
    // synchronous throw into a rejection that run receives.
    take: (step: OneClickStepId) => run('Action impossible.', async () => actions[step]()),
    isBusy,
    error: entry.error ?? reports.error,
    // Reads both again, whichever of them failed, and rejects if either fails once more.
    retry: () => Promise.all([entry.refresh(), reports.refresh()]),
  };
}
