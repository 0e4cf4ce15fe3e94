import { callFunction } from '@/core/backend/functions';

export interface AssistantTurn {
  role: 'user' | 'assistant';
  content: string;
}

/** Asks the club's assistant on the server. Fails with a French message. */
export const sendClubAssistantMessage = (messages: readonly AssistantTurn[]): Promise<{ reply: string }> =>
  callFunction('clubAssistantChat', { messages }, 'europe-west1');
