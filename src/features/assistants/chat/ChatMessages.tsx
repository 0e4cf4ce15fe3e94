/*
 * Draws a conversation as bubbles in a fixed order: the greeting if there is one, the messages,
 * then a waiting bubble while isBusy holds. The greeting comes from a prop and never enters
 * messages, so it isn't among the turns handed to the assistant.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ChatBubble, type ChatLook } from './ChatBubble';
import type { AssistantChat } from './useAssistantChat';

interface Props {
  chat: Pick<AssistantChat, 'messages' | 'isBusy'>;
  look: ChatLook;
  /** The assistant's first words, which aren't part of the conversation. */
  greeting?: string;
  /** Who answers, above each of the assistant's bubbles. */
  badge?: string;
  /** Beside the spinner, while an answer is awaited. */
  waiting?: string;
}

/**
 * The live region is polite, so a screen reader announces new bubbles without cutting off what it
 * is saying. The badge goes to the person's bubbles too, because ChatBubble leaves it out when
 * isOwn is set.
 */
export const ChatMessages = ({ chat, look, greeting, badge, waiting }: Props) => (
  <View aria-live="polite" style={styles.messages}>
    {greeting && <ChatBubble look={look} badge={badge} text={greeting} />}
    {chat.messages.map(({ id, role, content }) => (
      <ChatBubble key={id} look={look} isOwn={role === 'user'} badge={badge} text={content} />
    ))}
    {chat.isBusy && (
      <ChatBubble look={look}>
        <View style={styles.waiting}>
          <ActivityIndicator size="small" color={look.accentInk} accessibilityLabel={waiting ?? 'Réponse en cours'} />
          {waiting && (
            <KorvelText variant="caption" style={{ color: look.textMuted }}>
              {waiting}
            </KorvelText>
          )}
        </View>
      </ChatBubble>
    )}
  </View>
);

const styles = StyleSheet.create({
  messages: { gap: spacing.sm },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
