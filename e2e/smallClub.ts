/** A club of a few people, for journeys that say who of them hears of what. */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { storeCard } from '../backend/demo/cards.ts';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Backend } from '../backend/server/index.ts';
import { childOf } from '../tests/families';
import { personOf, type Role } from '../tests/people';
import type { Application } from './browser';
import { signIn } from './steps';

/** An operator has checked the staff. How people get in is the subject of other journeys. */
export interface Member {
  role: Role;
  club?: string;
  team?: string;
  account?: PlainRecord;
}

const emailOf = (name: string) => `${name.normalize('NFD').replace(/\W/g, '').toLowerCase()}@korvel.test`;

/** The account of a child whose guardian is another of these people. */
export const child = (age: number, guardian: string, profile: PlainRecord = {}): PlainRecord => ({
  ...childOf({ email: emailOf(guardian) }, { screen_time_enabled: false }),
  profile: { gender: 'men', birth_date: `${new Date().getFullYear() - age}-01-01`, age, ...profile },
});

/** Everybody's uid and name are their key. */
export function storePeople({ accounts, records }: Backend, people: Record<string, Member>, now: Date): void {
  for (const [index, [name, { role, club: club_id, team, account }]] of Object.entries(people).entries()) {
    const email = emailOf(name);
    const stored: PlainRecord = { ...personOf(role, index, email, now), display_name: name, ...account };
    accounts.create({ uid: name, email, password: demoPassword, emailVerified: true });
    records.set(`users/${name}`, { ...stored, profile: { ...Object(stored.profile), ...(club_id && { club_id }) } });
    storeCard(records, name);
    if (!team) continue;
    const membership = { club_id, team_id: team, player_uid: name, player_name: name };
    records.set(`memberships/${name}`, { ...membership, status: 'active', requested_at: now, created_at: now });
  }
}

export async function phoneOf(application: Pick<Application, 'open'>, name: string, universe: string): Promise<Page> {
  const page = await application.open();
  await signIn(page, universe, emailOf(name));
  return page;
}
