/** The assistant that is open to everybody: the server's answer, or one from the device that says so. */
import { foldText } from '@/core/text';
import { type AssistantTurn, askAssistant } from './chat/askAssistant';
import { parseCoachSessionPrompt } from './coachSession/coachSessionPrompt';
import { composedPlanFromPrompt } from './coachSession/composedSession';
import { localAiGuidePrefix } from './honestyCopy';

/**
 * Both sources answer in this shape, the server and the device, so a caller reads them alike.
 */
export interface AiChatReply {
  reply: string;
  /** The parts of the assistant that answered. */
  agents_used: string[];
  /**
   * Replies built here carry a name beginning with korvel-local, which is kept when the heading is
   * added.
   */
  model: string;
}

const INTRODUCTION = `Je suis Korvel AI, votre assistant tactique et opérationnel.

Vous pouvez me demander de concevoir des séances complètes (ex. Bloc bas, Pressing haut, Haute intensité, Finition), d'analyser vos compositions ou de vous guider dans l'application.`;

/**
 * Tested against the folded text, hence "seance" without its accent. There are no word boundaries,
 * so "tactiques" counts as well, and a single hit is enough to get a session instead of the
 * introduction.
 */
const TRAINING_WORDS =
  /seance|entrainement|bloc bas|bloc haut|bloodbath|dorer urid|pressing|possession|finition|atelier|tactique/;

const DIRECTIONS = `📍 **Où créer cette séance dans l'application :**
1. Rendez-vous dans le **Pôle Coach** (sélectionnable depuis le choix d'univers ou le menu).
2. Ouvrez **IA**, puis **Préparer une séance**.
3. Entrez votre consigne et appuyez sur **« Générer la séance »**.
4. Vous pouvez également ajuster le dispositif dans **Tactique IA** pour aligner votre bloc équipe.`;

/**
 * Starts with a line break, which together with the one from the join leaves a blank line between
 * the last block and the tips.
 */
const LOW_BLOCK_TIPS = `
💡 **Consignes clés pour le Bloc Bas :**
• Maintenir une compacité axiale stricte (15 à 20 mètres entre la ligne défensive et les milieux).
• Déclencher le pressing uniquement à l'entrée du ballon dans la zone médiane définie.
• Activer une projection verticale rapide dès la récupération du ballon.`;

const INTENSITY_TIPS = `
🔥 **Mode haute intensité :**
• Séries courtes à 95-100% de VMA.
• Temps de récupération incomplets pour développer la résistance lactique.`;

/**
 * Looks at the words of the text as well as the parsed theme, so a text that names the low block
 * gets its tips even when the parser settles on another theme.
 */
function tipsFor(folded: string, theme: string): string {
  // Comes first on purpose of order: a text such as "dorer urid bloc bas" fits both tests and gets
  // the low block's tips, never both sets.
  if (folded.includes('bloc bas') || theme === 'bloc_bas') return LOW_BLOCK_TIPS;
  return /bloodbath|dorer urid/.test(folded) || theme === 'bloodbath' ? INTENSITY_TIPS : '';
}

/** An introduction, or a whole session for a text about training. */
export function buildLocalKorvelAiReply(text: string): AiChatReply {
  const folded = foldText(text);
  if (!TRAINING_WORDS.test(folded))
    return { reply: INTRODUCTION, agents_used: ['analytics'], model: 'korvel-local-v2' };
  // The plan and the theme are both read from the text as it was typed; the folded copy serves the
  // word tests alone.
  const { title, totalMinutes, focus, blocks } = composedPlanFromPrompt(text);
  // One line per array item. A block takes two lines, or three when it has material, and is
  // numbered from 1.
  const proposal = [
    `📋 **Proposition de séance générée : ${title} (${totalMinutes} min)**`,
    `*Objectif principal : ${focus}*`,
    '',
    ...blocks.flatMap(({ label, minutes, objective, material }, index) => [
      `${index + 1}. **${label}** (${minutes} min)`,
      `   • Objectif : ${objective}`,
      ...(material ? [`   • Matériel : ${material}`] : []),
    ]),
    tipsFor(folded, parseCoachSessionPrompt(text).theme),
  ].join('\n');
  // The directions to the coach's screen come before the session, so they are read even if a long
  // plan is not scrolled to its end.
  return {
    reply: `${DIRECTIONS}\n\n${proposal}`,
    agents_used: ['coach', 'training'],
    model: 'korvel-local-tactical-v2',
  };
}

/** Never fails. An answer from the device is headed as one. */
export async function askKorvelAi(messages: readonly AssistantTurn[], teamId?: string): Promise<AiChatReply> {
  try {
    // The await is needed although the promise is returned: without it a rejection would leave the
    // function past the catch, and no local answer would be built.
    return await askAssistant<AiChatReply>('korvelAiChat', { messages, team_id: teamId });
  } catch (failure) {
    console.warn('[assistants] korvelAiChat:', failure);
    // Looks for the last turn of the user, since the list may end with one of the assistant's. The
    // local answer rests on that one text: earlier turns and the team play no part.
    const local = buildLocalKorvelAiReply(messages.findLast(({ role }) => role === 'user')?.content ?? '');
    // The heading is added here and not in buildLocalKorvelAiReply, whose own reply starts
    // directly with its content. The agents and the model stay as they were.
    return { ...local, reply: `${localAiGuidePrefix()}\n\n${local.reply}` };
  }
}
