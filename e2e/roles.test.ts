/** Whoever signs in finds all their pages in order. */
import { type DemoAccount, demoAccounts } from '../backend/demo/accounts.ts';
import { uid } from '../backend/demo/people.ts';
import { journey, PHONE, serveApplication, WIDE } from './browser';
import { signIn } from './steps';
import { Walk } from './walk';

const application = serveApplication();

jest.setTimeout(900_000);

/** Side by side, because each waits most of the time. */
const AT_ONCE = 4;

/** Those with the longest way first, so that none is left walking alone. */
const byLength = (accounts: readonly DemoAccount[]) =>
  accounts.toSorted((a, b) => Number(b.role === 'Club') - Number(a.role === 'Club'));

async function walkAs(accounts: readonly DemoAccount[], viewport: typeof PHONE): Promise<string[]> {
  const faults: string[] = [];
  const walks = new Map<string, Walk>();
  application.backend.faults.onRefusal = (request, { message }, reader = '') =>
    walks.get(reader)?.note(`${request} was refused: ${message}`);
  const waiting = byLength(accounts);
  const walkOn = async () => {
    for (let account = waiting.shift(); account; account = waiting.shift()) {
      const { email, name, universe } = account;
      const page = await application.open(viewport);
      const walk = new Walk(page);
      walks.set(uid(name), walk);
      await signIn(page, universe, email);
      await walk.everywhere();
      faults.push(...[...walk.faults].map(fault => `${email}, ${fault}`));
      await page.context().close();
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, walkOn));
  return faults;
}

journey('every account, on a phone', async () => expect(await walkAs(demoAccounts, PHONE)).toEqual([]));

journey('every shell, in a wide window', async () => {
  // Players differ in words and colours only.
  const [player, ...others] = demoAccounts;
  const ofShells = others.filter(({ universe, operator }) => universe !== 'Joueur' || operator);
  expect(await walkAs([...(player ? [player] : []), ...ofShells], WIDE)).toEqual([]);
});
