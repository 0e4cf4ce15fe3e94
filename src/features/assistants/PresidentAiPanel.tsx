/*
 * Gives the president a chat whose requests carry the conversation and a summary of the club's
 * figures. Typed questions go straight to the chat object, while the draft buttons first store a
 * draft in `asked`, which opens a confirmation; confirming sends the draft's prompt through the
 * same chat. Insights and an introduction fill the space until the first message. A failed request
 * is shown to the user here and ends as an empty answer, not as a rejection.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shownTeams } from '@/core/records/team';
import { showFailure } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentConfirmModal } from '@/kits/president/components/PresidentConfirmModal';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { PRESIDENT_TOKENS, presidentRadius, presidentSpace } from '@/kits/president/look/presidentTokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { type AssistantTurn, askAssistant } from './chat/askAssistant';
import type { ChatLook } from './chat/ChatBubble';
import { ChatInput } from './chat/ChatInput';
import { ChatMessages } from './chat/ChatMessages';
import { ChatScroll } from './chat/ChatScroll';
import { useAssistantChat } from './chat/useAssistantChat';

interface Props {
  workspace: ClubWorkspace;
  insights?: readonly string[];
}

/** What the assistant is told of the club with every question. */
interface PresidentContextHint {
  clubName?: string;
  /**
   * Teams left after `shownTeams`, which may be fewer than the workspace holds.
   */
  teamsCount: number;
  playersCount: number;
  coachesCount: number;
  pendingMemberships: number;
  teamsWithoutCoach: number;
}

/**
 * Needs the whole conversation, not just the latest question, and the hint travels beside the
 * messages instead of among them. So the figures don't appear as a turn in the chat.
 */
export const sendPresidentAssistantMessage = (
  messages: readonly AssistantTurn[],
  contextHint: PresidentContextHint,
): Promise<{ reply: string }> => askAssistant('presidentAssistantChat', { messages, contextHint });

/**
 * Called for each question, not once at mount, so the hint is built from the workspace that the
 * sending closure holds. Only numbers and the club's name are passed on, no lists of people.
 * Without a club the name is undefined and the counts are still sent.
 */
const hintOf = (workspace: ClubWorkspace): PresidentContextHint => ({
  clubName: workspace.club?.name,
  teamsCount: shownTeams(workspace.teams).length,
  playersCount: workspace.counts.players,
  coachesCount: workspace.coaches.length,
  pendingMemberships: workspace.pendingMemberships,
  teamsWithoutCoach: workspace.teamsWithoutCoach,
});

/**
 * `label` and `icon` make the button, `title` heads the confirmation, and `prompt` is the text
 * sent once the president agrees.
 */
interface Draft {
  label: string;
  icon: IconName;
  title: string;
  prompt: string;
}

/**
 * The limits on an answer are written into the prompts themselves: the first asks for a draft
 * only, the second for no invented figures. Rewording a prompt can therefore change what the
 * assistant is allowed to do. Labels are React keys and must differ.
 */
const DRAFTS: readonly Draft[] = [
  {
    label: 'Préparer un message',
    icon: 'mail',
    title: 'Préparer un message ?',
    prompt: 'Prépare un message court aux adhérents sur l’état du club cette semaine (brouillon uniquement).',
  },
  {
    label: 'Préparer un rapport',
    icon: 'document',
    title: 'Préparer un rapport ?',
    prompt:
      'Prépare une trame de rapport de direction (points sportifs, humains, admin) sans inventer de chiffres hors contexte.',
  },
];

/**
 * Caps the list from the front, so the order of `insights` decides what is seen: of five, the
 * first three appear, numbered 1 to 3; of two, both do. The text itself is the React key, so no
 * two insights shown should be identical.
 */
const SHOWN_INSIGHTS = 3;

const LOOK: ChatLook = {
  accent: PRESIDENT_TOKENS.accent,
  accentInk: PRESIDENT_TOKENS.champagne,
  surface: PRESIDENT_TOKENS.surfaceRaised,
  border: PRESIDENT_TOKENS.border,
  text: PRESIDENT_TOKENS.foreground,
  textMuted: PRESIDENT_TOKENS.muted,
};

/** The president's assistant. It writes drafts and sends nothing. */
export function PresidentAiPanel({ workspace, insights = [] }: Props) {
  // Holds the draft awaiting confirmation and doubles as the modal's open state: undefined means
  // closed, and the title then falls back to an empty string.
  const [asked, setAsked] = useState<Draft>();
  const chat = useAssistantChat(async (_question, turns) => {
    try {
      return (await sendPresidentAssistantMessage(turns, hintOf(workspace))).reply;
    } catch (failure) {
      // The failure is reported here because the catch keeps it from reaching the chat hook.
      showFailure(failure, { title: 'Assistant Président', fallback: 'Assistant indisponible pour le moment.' });
      // Stands for no answer, so the hook gets a resolved promise without a reply.
      return undefined;
    }
  });
  // Insights and introduction go together when the first message arrives. The draft buttons don't
  // depend on this and stay available throughout the conversation.
  const isEmpty = chat.messages.length === 0;
  return (
    <View style={styles.fill}>
      <ChatScroll followsEnd={!isEmpty} contentStyle={styles.flush}>
        {isEmpty && insights.length > 0 && (
          <PresidentSectionCard title="Centre de décision">
            {insights.slice(0, SHOWN_INSIGHTS).map((insight, index) => (
              <PresidentText key={insight} muted>
                {`${index + 1}. ${insight}`}
              </PresidentText>
            ))}
          </PresidentSectionCard>
        )}
        {isEmpty && (
          <PresidentText muted>
            Posez une question de direction. L’IA s’appuie sur les chiffres de votre club.
          </PresidentText>
        )}
        <ChatMessages chat={chat} look={LOOK} />
      </ChatScroll>
      <View style={styles.drafts}>
        {DRAFTS.map(draft => (
          <PressableSpring
            key={draft.label}
            accessibilityRole="button"
            haptic
            onPress={() => setAsked(draft)}
            style={styles.draft}
          >
            <Icon name={draft.icon} size={16} color={PRESIDENT_TOKENS.accent} />
            <PresidentText variant="label" champagne>
              {draft.label}
            </PresidentText>
          </PressableSpring>
        ))}
      </View>
      <ChatInput isFlush chat={chat} look={LOOK} label="Conseil exécutif…" />
      <PresidentConfirmModal
        visible={asked !== undefined}
        title={asked?.title ?? ''}
        body="Brouillon uniquement. Aucun envoi automatique aux adhérents ni publication."
        confirmLabel="Confirmer"
        onCancel={() => setAsked(undefined)}
        onConfirm={() => {
          // Closes the modal first. The setter doesn't change `asked` in this render's closure, so
          // the next line still reads the confirmed draft.
          setAsked(undefined);
          if (asked) void chat.send(asked.prompt);
        }}
      />
    </View>
  );
}

/**
 * In `drafts` the zero padding comes after the `PAGE_COLUMN` spread and has to stay there, as
 * later keys win. It matches `flush` on the scroll and `isFlush` on the input, which keeps the
 * three aligned.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  flush: { paddingHorizontal: 0 },
  drafts: { ...PAGE_COLUMN, flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 0, gap: presidentSpace.sm },
  draft: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: presidentSpace.sm,
    minHeight: 44,
    paddingHorizontal: presidentSpace.md,
    borderRadius: presidentRadius.pill,
    backgroundColor: PRESIDENT_TOKENS.accentSoft,
  },
});
