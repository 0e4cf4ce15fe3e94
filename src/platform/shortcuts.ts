export interface KeyPress {
  /** As browsers name it: "k", "ArrowDown". Letters are in lower case. */
  key: string;
  /** With Ctrl, or ⌘ on a Mac. */
  command: boolean;
}

/** Phones have no keyboard to speak of. */
export const onKeyPress = (_listener: (press: KeyPress) => boolean) => (): void => undefined;

/** The key to hold for a command, as it is written before a letter. */
export const commandKey: string | undefined = undefined;
