/** What a start fetches, and how long it takes, until its first screen is there. */
import type { BrowserContext } from 'playwright-core';
import type { Application } from './browser.ts';
import { button, GUEST_LOGIN, signIn } from './steps.ts';

/** Compressed bytes of script. */
export const FORM_LIMIT = 250_000;
export const ROLE_LIMIT = 500_000;

export const ROLES = [
  { role: 'player', universe: 'Joueur', email: 'joueur@korvel.test' },
  { role: 'coach', universe: 'Coach', email: 'coach@korvel.test' },
  { role: 'club', universe: 'Club', email: 'club@korvel.test' },
  { role: 'parent', universe: 'Parent', email: 'parent@korvel.test' },
  { role: 'sponsor', universe: 'Sponsor', email: 'sponsor@korvel.test' },
  { role: 'supporter', universe: 'Supporter', email: 'supporter@korvel.test' },
];

export interface Start {
  ms: number;
  /** The compressed size of each script that had arrived by then, whether or not the screen needed it. */
  scripts: Record<string, number>;
}

type Goal = 'sign-in form' | 'first screen';

declare global {
  /** Given to the page, because asking it again and again would cost it a tenth of the time measured. */
  var noteStart: (start: Start) => void;
}

/** Runs in the page before its scripts. */
function watchStart(goal: Goal): void {
  const has = (selector: string) => document.querySelector(selector) !== null;
  // A title or a tab bar, and no screen still loading its code. One that waits for its data counts
  // as shown.
  const hasFirstScreen = () =>
    has('[role=heading], [data-testid^=main-tab-], [data-testid^=shell-tab-]') &&
    !has('[role=progressbar][aria-label=Chargement]');

  let hasPressed = false;
  function askForForm(): void {
    const door = [...document.querySelectorAll<HTMLElement>('[role=button]')].find(
      ({ textContent }) => textContent === 'Déjà un compte ? Se connecter',
    );
    if (!door || hasPressed) return;
    hasPressed = true;
    requestAnimationFrame(() => setTimeout(() => door.click()));
  }

  performance.setResourceTimingBufferSize(5000);
  new MutationObserver((_, observer) => {
    if (goal === 'sign-in form') askForForm();
    if (!(goal === 'sign-in form' ? has('input') : hasFirstScreen())) return;
    observer.disconnect();
    const scripts = performance
      .getEntriesByType('resource')
      .filter(entry => entry instanceof PerformanceResourceTiming)
      .filter(({ name }) => name.endsWith('.js'))
      .map(({ name, encodedBodySize }) => [name, encodedBodySize]);
    const note = () => noteStart({ ms: performance.now(), scripts: Object.fromEntries(scripts) });
    requestAnimationFrame(() => setTimeout(note)); // once it is drawn
  }).observe(document, { childList: true, subtree: true });
}

export const total = (sizes: number[]) => sizes.reduce((sum, size) => sum + size, 0);
export const weightOf = ({ scripts }: Start) => total(Object.values(scripts));

type Served = Pick<Application, 'open'>;
export type Session = Awaited<ReturnType<BrowserContext['storageState']>>;

/** What a device keeps once this role has signed in on it. */
export async function sessionOf(application: Served, { universe, email }: (typeof ROLES)[number]): Promise<Session> {
  const page = await application.open();
  await signIn(page, universe, email);
  const session = await page.context().storageState({ indexedDB: true });
  await page.context().close();
  return session;
}

/** On a device that has nothing cached or compiled: to the first screen of the session, or without one to the form. */
export async function measureStart(application: Served, session?: Session, slowdown = 1): Promise<Start> {
  let hear = (_: Start) => {};
  const heard = new Promise<Start>(resolve => {
    hear = resolve;
  });
  const page = await application.open(undefined, async opening => {
    await opening.exposeFunction('noteStart', hear);
    if (session) await opening.context().setStorageState(session);
    await opening.addInitScript<Goal>(watchStart, session ? 'first screen' : 'sign-in form');
    const devTools = await opening.context().newCDPSession(opening);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  });
  const start = await heard;
  const isGuest = (await button(page, GUEST_LOGIN).count()) > 0;
  await page.context().close();
  if (session && isGuest) throw new Error('The start ended on another screen than the one to measure');
  return start;
}
