/*
 * Binds the shared Composer to one assistant conversation: the box shows the chat's draft, edits
 * go back through setDraft, and sending hands that same draft to send. The chat empties the draft
 * once it accepts a question and puts it back if the answer is rejected, so no state is held here.
 */
import { StyleSheet, View } from 'react-native';
import { Composer } from '@/design/field/Composer';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import type { ChatLook } from './ChatBubble';
import type { AssistantChat } from './useAssistantChat';

interface Props {
  chat: Pick<AssistantChat, 'draft' | 'setDraft' | 'isBusy' | 'send'>;
  look: ChatLook;
  label: string;
  /** Inside a panel that has margins of its own. */
  isFlush?: boolean;
  /** The question outlives the panel. */
  isKept?: boolean;
}

/**
 * Handed to the Composer as its maxLength. The chat's send checks no length, so a text that
 * reaches it another way isn't bounded by this.
 */
const MOST_CHARACTERS = 1200;

/** Below an assistant's conversation. Read-only while an answer is awaited. */
export const ChatInput = ({ chat, look, label, isFlush, isKept }: Props) => (
  <View style={[styles.place, isFlush && styles.flush]}>
    <Composer
      isKept={isKept}
      label={label}
      sendLabel="Envoyer"
      maxLength={MOST_CHARACTERS}
      text={chat.draft}
      onChangeText={chat.setDraft}
      onSend={() => void chat.send(chat.draft)}
      isLocked={chat.isBusy}
      isSending={chat.isBusy}
      returnSends
      accent={look.accent}
      look={{
        box: { backgroundColor: look.surface, borderColor: look.border, color: look.text },
        placeholderInk: look.textMuted,
      }}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { ...PAGE_COLUMN, paddingVertical: spacing.sm },
  flush: { paddingHorizontal: 0 },
});
