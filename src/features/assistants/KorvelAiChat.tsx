/** The place of the assistant's button and sheet. It draws nothing yet. */
export const KorvelAiChat = () => null;
