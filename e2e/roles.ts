/** Who is walked by which of the roles' test files. Several files, because jest gives each file a worker of its own. */
import { type DemoAccount, demoAccounts } from '../backend/demo/accounts.ts';
import { uid } from '../backend/demo/people.ts';
import { journey, type PHONE, serveApplication } from './browser';
import { signIn } from './steps';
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

/** Whoever signs in finds all their pages in order. */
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
        await walk.everywhere();
        faults.push(...[...walk.faults].map(fault => `${email}, ${fault}`));
        await page.context().close();
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, walkOn));
    expect(faults).toEqual([]);
  });
}
