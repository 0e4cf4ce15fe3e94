/** The place of a pole's help bubble. It draws nothing yet. */
export const PoleHelpChatbot = () => null;
