/** The calls behind a home screen and the directory of players, through the real client and access rules, and what each of them reads. */
import { actorOf } from '@tests/events';
import type { Kit } from '@tests/kit';
import type { MessageThread } from '@/core/records/messaging';
import { dashboardReading } from '@/services/dashboard/dashboardReading';
import { buildDashboard, clubIdOf, NO_RECORDS } from '@/services/dashboard/dashboardRules';
import { playersDirectoryService } from '@/services/directory/playersDirectoryService';
import { teamEventsService } from '@/services/events/teamEventsService';
import { followThreads } from '@/services/messages/followThreads';
import { messagesService } from '@/services/messages/messagesService';
import type { Documents } from '../server/documents/store.ts';

/**
 * Returns how many items it shows, so that a call that fails quietly isn't taken for a cheap one.
 */
type Call = () => Promise<number>;

/** As the tab bar's badge does. */
async function countUnread(uid: string): Promise<number> {
  let stop: (() => void) | undefined;
  const threads = await new Promise<MessageThread[]>((onChange, onFailure) => {
    stop = followThreads({ onChange, onFailure }, uid);
  }).finally(() => stop?.());
  return threads.filter(thread => thread.unread).length;
}

export function homeCalls(kit: Kit, uid: string) {
  const { user } = actorOf(kit, { uid, email: '' });
  const ownEvents = () => teamEventsService.listForUser(uid, clubIdOf(user));
  return {
    'Own coming events': async () => (await ownEvents()).length,
    'Pending answers': async () =>
      buildDashboard(user, { ...NO_RECORDS, teamEvents: await ownEvents() }).pendingConvocations.length,
    Threads: async () => (await messagesService.listThreads(uid)).length,
    'Unread count': () => countUnread(uid),
    'Whole dashboard': async () => {
      const { calendarItems, detections, openMatches, myApplications } = await dashboardReading(user).refresh();
      return [calendarItems, detections, openMatches, myApplications].flat().length;
    },
    'Players’ directory': async () => (await playersDirectoryService.fetchPage()).users.length,
  } satisfies Record<string, Call>;
}

export interface Cost {
  shown: number;
  read: number;
}

/** What the queries find, and each document that the client or the access rules open by its name. */
async function costOf(docs: Documents, call: Call): Promise<Cost> {
  const finds = jest.spyOn(docs, 'find');
  const gets = jest.spyOn(docs, 'get');
  try {
    const shown = await call();
    const found = finds.mock.results.flatMap(({ value }) => value);
    return { shown, read: found.length + new Set(gets.mock.calls.flat()).size };
  } finally {
    finds.mockRestore();
    gets.mockRestore();
  }
}

export async function homeCosts(kit: Kit, uid: string): Promise<Record<string, Cost>> {
  const costs: Record<string, Cost> = {};
  for (const [name, call] of Object.entries(homeCalls(kit, uid))) costs[name] = await costOf(kit.backend.docs, call);
  return costs;
}
