const load = () => import('expo-web-browser');

/** An address that leads from a page of the web back to the application. */
export const getReturnAddress = (path: string): string => `korvel://${path}`;

/**
 * Shows a page in a browser above the application until it leads to an address that begins with
 * `returnTo`. Returns that address, or undefined when the user closed the page.
 */
export async function openBrowserSession(url: string, returnTo: string): Promise<string | undefined> {
  const result = await (await load()).openAuthSessionAsync(url, returnTo);
  return result.type === 'success' ? result.url : undefined;
}
