import { type AssistantTurn, askAssistant } from './chat/askAssistant';

/** Asks the club's assistant on the server. Fails with a French message. */
export const sendClubAssistantMessage = (messages: readonly AssistantTurn[]): Promise<{ reply: string }> =>
  askAssistant('clubAssistantChat', { messages });
