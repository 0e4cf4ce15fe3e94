import { confirm } from './dialog';
import { showPageNotice } from './pageNotice';

const firstScriptOf = (html: string) => /src="([^"]*\/index-\w+\.js)"/.exec(html)?.[1];

export async function hasNewVersion(): Promise<boolean> {
  try {
    // A Wi-Fi portal or an error page names no first script, and so isn't taken for a version.
    const served = firstScriptOf(await (await fetch('/', { cache: 'no-store' })).text());
    return served !== undefined && ![...document.scripts].some(({ src }) => src.endsWith(served));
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
