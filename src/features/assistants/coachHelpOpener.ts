/** The help panel is mounted far from the coach's shell, which opens it. */
let opener: (() => void) | undefined;

export function registerCoachHelpOpener(open: (() => void) | undefined): void {
  opener = open;
}

export const openCoachHelpChatbot = (): void => opener?.();
