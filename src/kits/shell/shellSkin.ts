/** The colours that a pole sets for the bars of its shell. */
export interface ShellSkin {
  background: string;
  border: string;
  foreground: string;
  muted: string;
  /** For icons and marks. */
  accent: string;
  /** For text, which needs more contrast. */
  accentInk: string;
  /** Behind what is selected. */
  accentSoft: string;
}
