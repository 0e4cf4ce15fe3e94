export const getReturnAddress = (path: string): string => `${location.origin}/${path}`;

const CHECKED_EVERY = 200;

/** The other window's URL, or an empty text while it is on another origin. */
function addressOf(page: Window): string {
  try {
    return page.location.href;
  } catch {
    return ''; // on somebody else's site
  }
}

/**
 * The page opens in a window of its own. It returns by leading to an address of this site or, since no browser follows
 * the application's own links, by sending one to the window that opened it: `opener.postMessage('korvel://shop?…', '*')`.
 */
export function openBrowserSession(url: string, returnTo: string): Promise<string | undefined> {
  const page = window.open(url, '_blank', 'popup,width=480,height=720');
  if (!page)
    return Promise.reject(new Error('Autorisez les fenêtres de ce site dans votre navigateur, puis réessayez.'));
  return new Promise(resolve => {
    const end = (address?: string) => {
      clearInterval(timer);
      window.removeEventListener('message', hear);
      page.close();
      resolve(address);
    };
    const arrive = (address: unknown) => {
      if (typeof address === 'string' && address.startsWith(returnTo)) end(address);
    };
    const hear = (message: MessageEvent<unknown>) => {
      if (message.source === page) arrive(message.data);
    };
    const timer = setInterval(() => (page.closed ? end() : arrive(addressOf(page))), CHECKED_EVERY);
    window.addEventListener('message', hear);
  });
}
