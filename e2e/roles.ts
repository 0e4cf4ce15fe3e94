/** Who is walked by which of the roles' test files. Several files, because jest gives each file a worker of its own. */
import type { Page } from 'playwright-core';
import { type DemoAccount, demoAccounts } from '../backend/demo/accounts.ts';
import { uid } from '../backend/demo/people.ts';
import { journey, PHONE, serveApplication } from './browser';
import { shownText, signIn } from './steps';
import { Walk } from './walk';

/** Pages open side by side in each file. More would take longer each, since all cores are busy. */
const AT_ONCE = 3;

/** All players have the same shell, in words and colours of their own. */
const isPlayer = ({ universe, operator }: DemoAccount) => universe === 'Joueur' && !operator;
export const players = demoAccounts.filter(isPlayer);
export const others = demoAccounts.filter(account => !isPlayer(account));

/** Those with the longest way first, so that none is left walking alone. */
const byLength = (accounts: readonly DemoAccount[]) =>
  accounts.toSorted((a, b) => Number(b.role === 'Club') - Number(a.role === 'Club'));

/** On a phone's first screen: a name, and the heading. */
const HOMES: Record<string, readonly [string, string]> = {
  'pro@korvel.test': ['Adrien Castel', 'Bonjour Adrien'],
  'coach@korvel.test': ['Bonjour Coach Nicolas,', 'Tableau de bord'],
  'organisateur@korvel.test': ['Bonjour Coach Gérard,', 'Portail coach'],
  'club@korvel.test': ['AS Valserre', 'AS Valserre'],
  'president@korvel.test': ['AS Valserre', 'Bonjour Hélène'],
  'parent@korvel.test': ['Lucas Mercadier', 'Enfants liés'],
  'supporter@korvel.test': ['12e Homme', '12e Homme'],
  'sponsor@korvel.test': ['Morin Sports', 'Accueil'],
  'admin@korvel.test': ['Bonjour, Camille', 'Bonjour, Camille'],
};

async function findsHomeAgain(page: Page, [name, heading]: readonly [string, string]): Promise<void> {
  await shownText(page, name).waitFor();
  await page.reload();
  await page.getByRole('heading', { name: heading, exact: true }).waitFor();
  await shownText(page, name).waitFor();
}

/** Whoever signs in stands in the right shell, also after a reload, and finds all their pages in order. */
export function walkAs(name: string, accounts: readonly DemoAccount[], viewport: typeof PHONE): void {
  const application = serveApplication();

  journey(name, async () => {
    const faults: string[] = [];
    const walks = new Map<string, Walk>();
    application.backend.faults.onRefusal = (request, { message }, reader = '') =>
      walks.get(reader)?.note(`${request} was refused: ${message}`);
    const waiting = byLength(accounts);
    const walkOn = async () => {
      for (let account = waiting.shift(); account; account = waiting.shift()) {
        const { email, name: person, universe } = account;
        const page = await application.open(viewport);
        const walk = new Walk(page);
        walks.set(uid(person), walk);
        await signIn(page, universe, email);
        const home = HOMES[email];
        if (home && viewport === PHONE) await findsHomeAgain(page, home);
        await walk.everywhere();
        faults.push(...[...walk.faults].map(fault => `${email}, ${fault}`));
        await page.context().close();
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, walkOn));
    expect(faults).toEqual([]);
  });
}
