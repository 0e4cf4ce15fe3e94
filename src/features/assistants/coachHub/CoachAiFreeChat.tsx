/*
 * Runs a chat page whose replies are worked out by buildLocalKorvelAiReply. One useAssistantChat
 * state is shared by the list and the box, so what is sent below appears above.
 */
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import type { ChatLook } from '../chat/ChatBubble';
import { ChatInput } from '../chat/ChatInput';
import { ChatMessages } from '../chat/ChatMessages';
import { ChatScroll } from '../chat/ChatScroll';
import { useAssistantChat } from '../chat/useAssistantChat';
import { buildLocalKorvelAiReply } from '../korvelAi';

/**
 * While this runs the chat is busy, so the spinner shows and the box is locked.
 */
const ANSWERS_AFTER_MS = 600;

/** Answers from the device alone. */
async function answer(question: string): Promise<string> {
  // Only the question is taken, not the earlier turns that the chat also passes, so a reply can't
  // draw on what was said before.
  await new Promise(resolve => setTimeout(resolve, ANSWERS_AFTER_MS));
  return buildLocalKorvelAiReply(question).reply;
}

export function CoachAiFreeChat({ onBack }: { onBack: () => void }) {
  const { accent, accentInk, surface, border, foreground, muted } = useCoachTokens();
  const chat = useAssistantChat(answer);
  const look: ChatLook = { accent, accentInk, surface, border, text: foreground, textMuted: muted };
  return (
    <CoachPane title="Chat IA" onBack={onBack}>
      <ChatScroll followsEnd={chat.messages.length > 0}>
        <ChatMessages chat={chat} look={look} greeting="Bonjour Coach, comment puis-je vous aider aujourd'hui ?" />
      </ChatScroll>
      <ChatInput chat={chat} look={look} label="Posez votre question..." />
    </CoachPane>
  );
}
