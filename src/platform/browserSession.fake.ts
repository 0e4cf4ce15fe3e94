class FakeBrowser {
  /** The pages that were shown. */
  opened: { url: string; returnTo: string }[] = [];
  /**
   * The URL that the next page returns to, or a function that simulates the user; without one, the
   * user closes the page.
   */
  returns: string | ((url: string) => Promise<string | undefined>) | undefined;

  reset(): void {
    Object.assign(this, new FakeBrowser());
  }
}

export const fakeBrowser = new FakeBrowser();

export const getReturnAddress = (path: string): string => `korvel://${path}`;

export async function openBrowserSession(url: string, returnTo: string): Promise<string | undefined> {
  fakeBrowser.opened.push({ url, returnTo });
  const { returns } = fakeBrowser;
  return typeof returns === 'function' ? returns(url) : returns;
}
