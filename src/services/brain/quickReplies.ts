/** Answers offered above the keyboard of a conversation. */
import { roleAmong, type UserRole } from '@/core/roles';
import type { IconName } from '@/design/iconNames';

const MAX_REPLIES = 4;

export interface ChatQuickReply {
  id: string;
  text: string;
  icon: IconName;
}

interface Conversation {
  /** The last message received. */
  lastIncoming?: string;
  otherName: string;
  otherRole?: UserRole;
}

/**
 * These words are looked for inside a message in lower case, so they must be in lower case too. A
 * stem covers its longer forms: "dispo" also finds "disponible". One message may speak of several
 * topics, as "convocation" does by matching both "convoc" and a word of the mercato list.
 */
const APPOINTMENT_WORDS = ['rdv', 'dispo', 'disponible', 'créneau', 'rendez-vous', 'kiné', 'consultation'];
const MATCH_WORDS = ['match', 'amicaux', 'composition', 'convoc'];
const MERCATO_WORDS = ['candidature', 'poste', 'essai', 'convocation', 'entraînement'];

const leadsTeam = roleAmong('coach', 'club');
const heals = roleAmong('physio');
const scouts = roleAmong('agent', 'recruiter');

/**
 * The order of the blocks is their priority, since only the first four offers are kept: topics of
 * the message first, then the other person's role, then general courtesies.
 */
export function buildChatQuickReplies({ lastIncoming = '', otherName, otherRole }: Conversation): ChatQuickReply[] {
  const message = lastIncoming.toLowerCase();
  const speaksOf = (words: readonly string[]) => words.some(word => message.includes(word));
  // "Léa Martin" becomes "Léa". A name that starts with a space has an empty first part, and then
  // the whole name is used.
  const firstName = otherName.split(' ')[0] || otherName;
  const replies: ChatQuickReply[] = [];
  // Does nothing once the list is full or when the same text is already there, so the blocks below
  // need not count for themselves.
  function offer(id: string, text: string, icon: IconName): void {
    if (replies.length < MAX_REPLIES && !replies.some(reply => reply.text === text)) replies.push({ id, text, icon });
  }

  // Takes three of the four places. A message that also mentions a match gets only "match-yes"
  // from the next block.
  if (speaksOf(APPOINTMENT_WORDS)) {
    offer('rdv-yes', 'Oui, je suis dispo', 'calendar');
    offer('rdv-week', 'On peut caler ça cette semaine', 'calendar');
    offer('rdv-slots', 'Quels créneaux vous conviennent ?', 'time');
  }
  if (speaksOf(MATCH_WORDS)) {
    offer('match-yes', 'Je confirme ma présence', 'checkmark-circle');
    offer('match-no', 'Je ne pourrai pas venir', 'close');
  }
  if (speaksOf(MERCATO_WORDS)) {
    offer('mercato-yes', 'Très intéressé(e) !', 'star');
    offer('mercato-more', 'Pouvez-vous m’en dire plus ?', 'chat');
  }
  // Two role replies and the two general ones fill the list exactly when the message touches no
  // topic.
  if (leadsTeam(otherRole)) {
    offer('coach-ok', 'Bien reçu, coach', 'checkmark-circle');
    offer('coach-motivated', 'Motivé(e) pour la suite', 'football');
  }
  if (heals(otherRole)) {
    offer('physio-noted', 'C’est noté, merci', 'checkmark-circle');
    offer('physio-slot', 'Je confirme le créneau', 'calendar');
  }
  if (scouts(otherRole)) {
    offer('agent-talk', 'Oui, parlons-en', 'handshake');
    offer('agent-details', 'Envoyez-moi les détails', 'mail');
  }
  // Offered whatever the message and the role, so the list is never empty. Without a topic or a
  // matching role it holds just these two.
  offer('thanks', `Merci ${firstName} !`, 'heart');
  offer('soon', 'Parfait, à très vite', 'chat');
  return replies;
}
