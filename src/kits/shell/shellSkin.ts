/** The colours that a pole lends to the bars of its shell. */
export interface ShellSkin {
  background: string;
  border: string;
  foreground: string;
  muted: string;
  /** Of icons and marks. */
  accent: string;
  /** Of words, which need more contrast. */
  accentInk: string;
  /** Behind what is selected. */
  accentSoft: string;
}
