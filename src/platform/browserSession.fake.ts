class FakeBrowser {
  /** The pages that were shown. */
  opened: { url: string; returnTo: string }[] = [];
  /** The address to which the next page leads, or what the person does there; without one the person closes it. */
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
