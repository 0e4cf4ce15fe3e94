/** The road from spotting a player to an offer, as six steps of which a club takes the next one. */
import { round } from '../numbers';
import type { ClubApplicationStage } from '../records/applicationPipeline';
import type { ScoutRecommendation } from '../records/scoutReport';
import type { OpportunityBand } from './opportunityScore';
import { recommendFromOpportunityBand } from './scoutReports';

export type OneClickStepStatus = 'done' | 'ready' | 'suggested' | 'blocked';
export type OneClickStepId =
  'shortlist' | 'scout_report' | 'message_request' | 'schedule_trial' | 'share_docs' | 'pipeline_offer';

export interface OneClickStep {
  id: OneClickStepId;
  title: string;
  description: string;
  status: OneClickStepStatus;
  /** The stage that the application reaches with this step. */
  pipelineTarget?: ClubApplicationStage;
}

export interface OneClickRecruitmentPlan {
  playerUid: string;
  postId?: string;
  opportunityScore: number;
  opportunityBand: OpportunityBand;
  suggestedRecommendation: ScoutRecommendation;
  steps: OneClickStep[];
  /**
   * The step to offer first, picked from the statuses of the steps.
   */
  primaryAction: OneClickStepId;
}

export interface OneClickPlanInput {
  playerUid: string;
  postId?: string;
  opportunityScore: number;
  opportunityBand: OpportunityBand;
  currentPipelineStage?: ClubApplicationStage;
  alreadyShortlisted?: boolean;
  hasScoutReport?: boolean;
  hasOpenMessageThread?: boolean;
  trialScheduled?: boolean;
  docsShared?: boolean;
}

/**
 * The conditions of one step. Several may hold at once; the strongest one decides, and a step for
 * which none holds is blocked.
 */
interface Chances {
  done?: boolean;
  ready?: boolean;
  suggested?: boolean;
}

/**
 * The order of the checks is the rule: a finished step stays done even when its other conditions
 * hold too.
 */
function statusOf({ done, ready, suggested }: Chances): OneClickStepStatus {
  if (done) return 'done';
  if (ready) return 'ready';
  return suggested ? 'suggested' : 'blocked';
}

/**
 * Derives the status of each step from the band, the stage of the application and what the club
 * has already done. It stores nothing, so call it again with new facts after a step is taken.
 */
export function buildOneClickRecruitmentPlan(input: OneClickPlanInput): OneClickRecruitmentPlan {
  const { playerUid, postId, opportunityScore, opportunityBand, currentPipelineStage: stage } = input;
  const { hasScoutReport = false, trialScheduled = false } = input;
  const isExcellent = opportunityBand === 'excellent';
  const isStrong = isExcellent || opportunityBand === 'strong';
  // Somebody hired has passed the offer, so both stages count as offered.
  const isOffered = stage === 'offer' || stage === 'hired';
  const isOnTrial = stage === 'trial';
  // A later stage implies the earlier ones: a player on trial or with an offer counts as
  // shortlisted even when the flag is missing.
  const isShortlisted = input.alreadyShortlisted || stage === 'shortlist' || isOnTrial || isOffered;

  // The order matters beyond display, since the first fitting step becomes the primary action. The
  // shortlist is either done or ready, and contact is at least suggested; the other four can be
  // blocked.
  const steps: OneClickStep[] = [
    {
      id: 'shortlist',
      title: 'Ajouter à la shortlist',
      description: 'Gardez ce profil dans la liste de votre club.',
      status: statusOf({ done: isShortlisted, ready: true }),
      pipelineTarget: 'shortlist',
    },
    {
      id: 'scout_report',
      title: 'Créer un rapport scout',
      description: 'Notez ce que vous avez vu du joueur.',
      status: statusOf({ done: hasScoutReport, ready: isShortlisted || isStrong }),
    },
    {
      id: 'message_request',
      title: 'Contacter (demande sécurisée)',
      description: 'Le joueur reçoit votre demande et choisit d’y répondre.',
      status: statusOf({ done: input.hasOpenMessageThread, ready: isShortlisted || isStrong, suggested: true }),
    },
    {
      id: 'schedule_trial',
      title: 'Planifier un essai',
      description: 'Passe le suivi en essai et propose un créneau + covoiturage.',
      status: statusOf({
        done: trialScheduled || isOnTrial || isOffered,
        ready: hasScoutReport && isStrong,
        suggested: isExcellent,
      }),
      pipelineTarget: 'trial',
    },
    {
      id: 'share_docs',
      title: 'Partager documents',
      description: 'Licence, CV, consentement parental si mineur — espace sécurisé.',
      status: statusOf({ done: input.docsShared, ready: trialScheduled || isOnTrial }),
    },
    {
      id: 'pipeline_offer',
      title: 'Passer en offre',
      description: 'Formalise l’intérêt club après essai positif.',
      status: statusOf({ done: isOffered, ready: isOnTrial && hasScoutReport, suggested: isExcellent }),
      pipelineTarget: 'offer',
    },
  ];
  // A ready step anywhere in the list goes before a suggested one. With an excellent band, when
  // everything up to the documents is done but the stage is still the shortlist, only the offer is
  // left as suggested and is picked. When the remaining steps are all blocked or done, the
  // shortlist is the fallback, even if it is done itself.
  const firstThatIs = (status: OneClickStepStatus) => steps.find(step => step.status === status);
  return {
    playerUid,
    postId,
    opportunityScore,
    opportunityBand,
    suggestedRecommendation: recommendFromOpportunityBand(opportunityBand),
    steps,
    primaryAction: (firstThatIs('ready') ?? firstThatIs('suggested'))?.id ?? 'shortlist',
  };
}

/**
 * Blocked steps count in the total, so 3 done of 6 is 50 percent whatever the other three are. The
 * list must not be empty, as the share is divided by its length.
 */
export function oneClickProgress({ steps }: Pick<OneClickRecruitmentPlan, 'steps'>) {
  const done = steps.filter(({ status }) => status === 'done').length;
  return { done, total: steps.length, percent: round((100 * done) / steps.length) };
}
