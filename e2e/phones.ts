import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { person, uid } from '../backend/demo/people.ts';
import type { Application } from './browser';
import { openMatchArea, openTab, signIn } from './steps.ts';

/** Anybody of the community, signed in on a phone of their own. */
export async function phoneOf(application: Omit<Application, 'close'>, name: string, universe: string): Promise<Page> {
  const { accounts } = application.backend;
  const { email } = person(name);
  if (!accounts.find(email)) accounts.create({ uid: uid(name), email, password: demoPassword, emailVerified: true });
  const page = await application.open();
  await signIn(page, universe, email);
  return page;
}

/** At the convocations of the match area, with their list read. */
export async function convocationsOf(
  application: Omit<Application, 'close'>,
  name: string,
  universe: string,
): Promise<Page> {
  const page = await phoneOf(application, name, universe);
  await (universe === 'Coach' ? openMatchArea(page) : openTab(page, 'matchs'));
  await page
    .getByRole('tab', { name: /^Convoc/ })
    .first()
    .click();
  await page.getByRole('group').filter({ visible: true }).first().waitFor();
  return page;
}

/** In another window, as a person would: the link of the newest e-mail to this address. */
export async function followMail(application: Omit<Application, 'close'>, address: string): Promise<Page> {
  const outbox = await application.open(undefined, undefined, '/outbox');
  await outbox.getByRole('article').filter({ hasText: address }).first().getByRole('link').click();
  return outbox;
}
