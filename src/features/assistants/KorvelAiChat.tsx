/** A placeholder for the assistant's button and sheet. It renders nothing yet. */
export const KorvelAiChat = () => null;
