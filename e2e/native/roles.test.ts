/** The phones' release bundles open every tab of every role without a fault. */
import { demoAccounts } from '../../backend/demo/accounts.ts';
import { PLATFORMS, serveCommunity } from './steps';

const community = serveCommunity();

/**
 * One account for each set of tabs. Children have the players', and their record changes by itself as they sign in, so
 * that a write may lose its race and be logged.
 */
const ROLES = ['joueur', 'pro', 'coach', 'club', 'president', 'organisateur', 'parent', 'supporter', 'sponsor'];

test.each(PLATFORMS)('on %s', async platform => {
  for (const { email, name, universe } of demoAccounts) {
    if (!ROLES.includes(email.replace('@korvel.test', ''))) continue;
    const phone = await community.phoneOf(platform, name, universe);
    const tabs = await phone.until('the tabs', () => phone.ids(/^(main|shell)-tab-/));
    for (const tab of tabs) {
      await phone.tapId(tab);
      await phone.until(`the page of ${tab}`, () => !phone.has('Chargement'));
    }
    phone.engine.stop();
  }
});
