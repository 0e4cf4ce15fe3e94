/** What the tests on phones start with. */
import { demoPassword } from '../../backend/demo/accounts.ts';
import { fillCommunity } from '../../backend/demo/community.ts';
import { person, uid } from '../../backend/demo/people.ts';
import { type Backend, start } from '../../backend/server/index.ts';
import { settings } from '../../backend/start.ts';
import { Phone } from './phone';
import type { Platform } from './reactNativeModules';

export const PLATFORMS: Platform[] = ['ios', 'android'];

/** A fresh demonstration community for each test. A fault on any of its phones fails the test. */
export function serveCommunity() {
  let backend: Backend;
  const phones: Phone[] = [];
  beforeEach(async () => {
    backend = await start(settings({ passwordCost: 16 }));
    fillCommunity(backend);
  });
  afterEach(async () => {
    const used = phones.splice(0);
    for (const phone of used) phone.engine.stop();
    await backend.close();
    for (const phone of used) phone.expectNoFaults();
  });

  function startPhone(platform: Platform): Phone {
    const phone = new Phone(platform, backend.port);
    phones.push(phone);
    return phone;
  }

  /** Anybody of the community, signed in on a phone of their own. */
  async function phoneOf(platform: Platform, name: string, universe: string): Promise<Phone> {
    const { email } = person(name);
    if (!backend.accounts.find(email))
      backend.accounts.create({ uid: uid(name), email, password: demoPassword, emailVerified: true });
    const phone = startPhone(platform);
    await openSignIn(phone, universe);
    await phone.type('Email', email);
    await phone.type('Mot de passe', demoPassword);
    await phone.submit('Mot de passe');
    await phone.until('the end of the welcome', () => !phone.has('Connexion'));
    // Only a club's account has two universes to choose from.
    if (['Club', 'Président'].includes(universe)) await phone.tap('Fermer');
    return phone;
  }

  return { startPhone, phoneOf, records: () => backend.records };
}

export async function openSignIn(phone: Phone, universe: string): Promise<void> {
  await phone.see(/^L'application tout-en-un/);
  if (phone.has(`${universe}, changer d’univers`)) return phone.tap('Déjà un compte ? Se connecter');
  await phone.tap(/, changer d’univers$/);
  await phone.tap(universe);
  await phone.tap(`Entrer dans ${universe}`);
}
