/** Screens anywhere in the club's pole offer the copilot, whose sheet belongs to the shell. */
let copilotOpener: (() => void) | undefined;

export function registerClubCopilotOpener(open: (() => void) | undefined): void {
  copilotOpener = open;
}

/** Returns whether an opener was registered. */
export function openClubHelpChatbot(): boolean {
  copilotOpener?.();
  return copilotOpener !== undefined;
}
