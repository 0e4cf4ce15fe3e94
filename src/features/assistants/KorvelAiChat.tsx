/** How far the button reaches above the tab bar; the help's bubble stands above it. */
export const KORVEL_AI_HEIGHT = 56;

/** A placeholder for the assistant's button and sheet. It renders nothing yet. */
export const KorvelAiChat = () => null;
