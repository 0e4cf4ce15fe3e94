import { useRef, useState } from 'react';
import type { AssistantTurn } from './askAssistant';

export interface ChatMessage extends AssistantTurn {
  id: number;
}

/**
 * Answers a question, with the conversation that ends with it. Without an answer the question stands alone. A rejection
 * takes it back into the box; whoever rejects tells the person why.
 */
type Answer = (question: string, turns: readonly AssistantTurn[]) => Promise<string | undefined>;

/** A conversation with an assistant, for as long as it is shown. One question is answered at a time. */
export function useAssistantChat(answer: Answer) {
  const [messages, setMessages] = useState<readonly ChatMessage[]>([]);
  const [draft, setDraft] = useState('');
  const [isBusy, setBusy] = useState(false);
  const isAsking = useRef(false); // a second tap may come before the next render

  async function send(text: string): Promise<void> {
    const content = text.trim();
    if (!content || isAsking.current) return;
    isAsking.current = true;
    const id = (messages.at(-1)?.id ?? 0) + 1;
    const asked: ChatMessage[] = [...messages, { id, role: 'user', content }];
    setMessages(asked);
    setDraft('');
    setBusy(true);
    try {
      const reply = await answer(
        content,
        asked.map(turn => ({ role: turn.role, content: turn.content })),
      );
      if (reply) setMessages([...asked, { id: id + 1, role: 'assistant', content: reply }]);
    } catch {
      setMessages(messages);
      setDraft(text);
    } finally {
      isAsking.current = false;
      setBusy(false);
    }
  }
  return { messages, draft, setDraft, isBusy, send };
}

export type AssistantChat = ReturnType<typeof useAssistantChat>;
