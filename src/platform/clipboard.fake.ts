/** The text that was copied last. */
export const fakeClipboard = {
  text: undefined as string | undefined,
  reset() {
    this.text = undefined;
  },
};

export async function copyText(text: string): Promise<void> {
  fakeClipboard.text = text;
}
