/** What the club's copilot recognises by itself, whether or not the server answers. */

import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { ClubNavId } from '@/kits/club/clubNav';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { isAhead, nextEvents } from '@/services/events/comingEvents';

/** Runs only once the person has confirmed it. */
export interface ClubAiSensitiveAction {
  title: string;
  body: string;
  confirmLabel: string;
  /** Opens this pane… */
  nav?: ClubNavId;
  /** …or reminds the players of this training. */
  remindsOf?: string;
}

/**
 * What a question leads to, as plain data: the caller does the navigating and the asking. The
 * rules below set safeNav or sensitive or neither, but not both.
 */
export interface ClubAiReplyPlan {
  reply: string;
  /** Opened at once. */
  safeNav?: ClubNavId;
  sensitive?: ClubAiSensitiveAction;
  /** Nothing was recognised, so the reply only lists what would be. */
  isGeneral?: boolean;
}

/**
 * Only the fields that the rules read, so a plain object is enough to try them out.
 */
type Workspace = Pick<
  ClubWorkspace,
  'isRead' | 'briefingHeadline' | 'briefingSummary' | 'statusLabel' | 'teamsWithoutCoach' | 'events'
>;

/**
 * Carries no action, and no isGeneral either: the question was recognised, only the club's data is
 * lacking. A caller that drops general replies therefore still shows this one.
 */
const NOT_READ: ClubAiReplyPlan = {
  reply: 'Votre club n’est pas encore chargé. Réessayez dans un instant.',
};

/** The next one that hasn't started. */
export const trainingToRemind = (events: readonly TeamEvent[], at = now()): TeamEvent | undefined =>
  nextEvents(events, at).find(event => event.event_type === 'training' && isAhead(event, at));

/**
 * The training is chosen when the question is asked, and its id travels in remindsOf. The one
 * reminded is thus the one named in the dialog, even if it has begun by the time the person
 * confirms.
 */
function planReminders({ events }: Workspace): ClubAiReplyPlan {
  const training = trainingToRemind(events);
  // With nothing to remind of, the action turns into opening a pane, and remindsOf stays unset so
  // that nothing can be sent.
  if (!training)
    return {
      reply: 'Aucune séance à rappeler tout de suite. Je peux ouvrir les entraînements pour en créer une.',
      sensitive: {
        title: 'Entraînements',
        body: 'Ouvrir la liste des entraînements ?',
        confirmLabel: 'Ouvrir',
        nav: 'trainings',
      },
    };
  return {
    reply: `Je peux envoyer un rappel de convocation pour « ${training.title} ». Confirmation obligatoire.`,
    sensitive: {
      title: 'Envoyer les rappels',
      body: `Confirmer l’envoi des rappels pour « ${training.title} » ? Les joueurs en attente seront notifiés.`,
      confirmLabel: 'Envoyer',
      remindsOf: training.id,
    },
  };
}

/**
 * The count changes only the reply. The same action is offered with 0 teams lacking a coach as
 * with 2, and it opens a pane without writing anything.
 */
const planCoach = ({ teamsWithoutCoach }: Workspace): ClubAiReplyPlan => ({
  reply:
    teamsWithoutCoach > 0
      ? `${formatCount(teamsWithoutCoach, 'équipe')} sans coach. Je peux ouvrir l’affectation — confirmation avant toute écriture.`
      : 'Toutes les équipes ont un coach. Vous pouvez quand même revoir les affectations.',
  sensitive: {
    title: 'Affectation coach',
    body: 'Ouvrir l’écran Coach pour affecter ou retirer un coach ? Aucun joueur ne sera déplacé.',
    confirmLabel: 'Voir les coachs',
    nav: 'coaches',
  },
});

const planBriefing = ({ briefingHeadline, briefingSummary, statusLabel }: Workspace): ClubAiReplyPlan => ({
  reply: `${briefingHeadline} — ${briefingSummary} Statut : ${statusLabel}.`,
});

/** The first whose words occur wins: "rappel au coach" asks for reminders. They also match inside longer words. */
const INTENTS: readonly { words: readonly string[]; plan: (workspace: Workspace) => ClubAiReplyPlan }[] = [
  {
    words: ['déplac', 'transfert', 'bouger'],
    // Uses nothing from the workspace, so it needs no isRead check and answers the same before the
    // club is loaded.
    plan: () => ({
      reply:
        'Je peux suggérer un mouvement entre équipes, mais jamais l’appliquer sans votre confirmation explicite. Aucun joueur ne sera déplacé automatiquement.',
      sensitive: {
        title: 'Mouvement d’effectif',
        body: 'L’IA ne déplace pas les joueurs. Ouvrir le recrutement pour une proposition manuelle ?',
        confirmLabel: 'Voir recrutement',
        nav: 'recruitment',
      },
    }),
  },
  {
    words: ['brief', 'aujourd', 'résumé'],
    // The headline, summary and status are quoted word for word in the reply, so they must have
    // been read first.
    plan: workspace => (workspace.isRead ? planBriefing(workspace) : NOT_READ),
  },
  {
    words: ['notif', 'alerte'],
    plan: () => ({ reply: 'Voici le centre de notifications du club.', safeNav: 'notifications' }),
  },
  {
    words: ['convoc', 'rappel', 'relance', 'présence'],
    // Without the check, events that haven't been read could pass for a club with no training to
    // come.
    plan: workspace => (workspace.isRead ? planReminders(workspace) : NOT_READ),
  },
  { words: ['coach', 'affect'], plan: workspace => (workspace.isRead ? planCoach(workspace) : NOT_READ) },
  {
    words: ['match'],
    // Has to stand before the trainings, since "match d’entraînement" holds the words of both, and
    // after the coaches, which take "coach du match".
    plan: () => ({
      reply: 'Je peux ouvrir le calendrier des matchs et les invitations inter-clubs.',
      safeNav: 'matches',
    }),
  },
  {
    words: ['entraî', 'entrain'],
    // Both spellings are listed because accents aren't folded. "entraîneur" matches as well, so a
    // question about the trainer leads to the trainings.
    plan: () => ({ reply: 'Je peux ouvrir les entraînements et la feuille de présence.', safeNav: 'trainings' }),
  },
];

const GENERAL: ClubAiReplyPlan = {
  reply:
    'Je recommande, je ne décide pas. Essayez « briefing », « rappels convocation », « affecter coach » ou « notifications ». Toute action sensible demandera votre OK.',
  isGeneral: true,
};

/**
 * Performs nothing itself. Apart from the clock, which decides the training to remind of, the plan
 * depends only on the two arguments.
 */
export function planClubAiReply(text: string, workspace: Workspace): ClubAiReplyPlan {
  // Case is dropped but accents stay, so the words above must be in lower case with their accents:
  // "Déplacer" becomes "déplacer" and contains "déplac", while "deplacer" matches nothing.
  const asked = text.trim().toLowerCase();
  // An empty text contains none of the words and ends at GENERAL, like any other text that no rule
  // recognises.
  return INTENTS.find(({ words }) => words.some(word => asked.includes(word)))?.plan(workspace) ?? GENERAL;
}
