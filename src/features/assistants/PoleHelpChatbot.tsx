/** A placeholder for a pole's help bubble. It renders nothing yet. */
export const PoleHelpChatbot = () => null;
