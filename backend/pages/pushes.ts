/** The push notices that wait in `push_outbox`, as the people's phones would show them. */
import { entryOfRole, ROLE_LABELS, type UserRole } from '../../src/core/roles.ts';
import {
  type NotificationRouterActions,
  routeNotificationData,
} from '../../src/features/messages/notices/routeNotification.ts';
import { parentNoticeActions } from '../../src/poles/parent/shell/parentNoticeActions.ts';
import { receiversOf } from '../functions/shared/pushes.ts';
import { date, record, text } from '../functions/shared/stored.ts';
import type { PlainRecord } from '../server/documents/records.ts';
import type { Backend } from '../server/index.ts';

/**
 * One push as its readers see it. The text is the same for everybody, but title and page depend on
 * the reader.
 */
export interface Push {
  sentAt: Date;
  body: string;
  /** Whoever sees the same, together. */
  shown: { title: string; page: string; people: string[] }[];
}

/** The page that a tap opens: what the application's own router asks of the person's shell. */
function pageOf(data: PlainRecord, role: UserRole, titleOf: (id: string) => string): string {
  let page = 'aucune page';
  // Makes an action that opens nothing and writes down its name and targets. A later call replaces
  // an earlier one, and if the router calls none, the first value of `page` stays.
  const note = (name: string) => (target?: object | string) => {
    const targets = typeof target === 'object' ? Object.values(target) : [target];
    // Empty targets are left out: `Matchs` with `derby` and no more gives `Matchs › Derby`.
    page = [name, ...targets.filter(Boolean).map(titleOf)].join(' › ');
  };
  const setActiveTab = note('Onglet');
  const actions: NotificationRouterActions =
    role === 'parent'
      ? parentNoticeActions({
          children: [],
          selected: undefined,
          // No children are passed, so there is no selection to follow.
          setSelectedUid: () => {},
          openEvent: note('Événement'),
          setActiveTab,
        })
      : {
          role,
          openMatchs: note('Matchs'),
          openCarpool: note('Covoiturage'),
          openMercato: note('Mercato'),
          openProfile: note('Profil'),
          openDashboard: note('Accueil'),
          openChat: note('Conversation'),
          setActiveTab,
        };
  routeNotificationData(Object.fromEntries(Object.entries(data).map(([key, value]) => [key, text(value)])), actions);
  return page;
}

function read(backend: Backend, push: PlainRecord): Push {
  // An id without a titled event stands for itself, so tab and chapter names pass through
  // unchanged.
  const titleOf = (id: string) => text(backend.records.get(`team_events/${id}`)?.title) || id;
  // Keyed by title and page together, in the order in which the first reader of each turns up.
  const shown = new Map<string, Push['shown'][number]>();
  for (const { account, children, title } of receiversOf(backend, push)) {
    const role = text(account.role) as UserRole;
    const page = pageOf(record(push.data), role, titleOf);
    // A role without a label gives undefined, which the filter below drops.
    const person = [text(account.display_name), entryOfRole(ROLE_LABELS, role)?.toLowerCase()];
    if (children.length) person.push(`tuteur de ${children.join(' et ')}`);
    // A second reader with the same title and page joins the first one's entry.
    const same = shown.get(title + page) ?? { title, page, people: [] };
    same.people.push(person.filter(Boolean).join(', '));
    shown.set(title + page, same);
  }
  // Without a date the push counts as sent in 1970 and ends up last in the outbox.
  return { sentAt: date(push.created_at) ?? new Date(0), body: text(push.body), shown: [...shown.values()] };
}

/** The newest first. */
export const pushesOf = (backend: Backend): Push[] =>
  backend.records
    .list('push_outbox', [], { orderBy: 'created_at', descending: true })
    .map(({ data }) => read(backend, data));
