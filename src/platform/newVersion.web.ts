import { confirm } from './dialog';
import { showPageNotice } from './pageNotice';

const firstScriptsOf = (html: string) => [...html.matchAll(/src="([^"]*\/index-\w+\.js)"/g)].map(([, src = '']) => src);

export async function hasNewVersion(): Promise<boolean> {
  try {
    // A Wi-Fi portal or an error page names no such scripts, and so isn't taken for a version.
    const served = firstScriptsOf(await (await fetch('/', { cache: 'no-store' })).text());
    return served.some(script => ![...document.scripts].some(({ src }) => src.endsWith(script)));
  } catch {
    return false;
  }
}

export async function loadNewVersion(): Promise<void> {
  const agrees = await confirm({
    title: 'Recharger la page ?',
    message: 'Ce que vous n’avez pas enregistré sera perdu.',
    confirm: 'Recharger',
    cancel: 'Plus tard',
  });
  if (agrees) location.reload();
}

let notice: HTMLElement | undefined;

/** Called when a script fails to load. A notice, because a dialog would interrupt typing for a failed prefetch. */
export async function offerNewVersion(): Promise<void> {
  if (!(await hasNewVersion()) || notice?.isConnected) return;
  notice = showPageNotice({
    title: 'Korvel a été mis à jour',
    body: 'Appuyez ici pour recharger la page.',
    stays: true,
    onPress: () => void loadNewVersion(),
  });
}
