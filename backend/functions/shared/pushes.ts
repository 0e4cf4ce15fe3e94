/** Who gets a push notice that waits in `push_outbox`. The server that delivers them must find the same people. */
import type { PlainRecord } from '../../server/documents/records.ts';
import type { Backend } from '../../server/index.ts';
import { isMinor } from './people.ts';
import { isActive } from './rights.ts';
import { list, record, text } from './stored.ts';

export interface Receiver {
  uid: string;
  account: PlainRecord;
  /** The first names of the children for whom a guardian gets it; none for the person addressed. */
  children: string[];
  /** With those names in front. */
  title: string;
}

const clubOf = (account?: PlainRecord) => text(record(account?.profile).club_id) || undefined;

function membersOf({ records }: Backend, clubId: string): string[] {
  const memberships = records.list('memberships', [
    ['club_id', '==', clubId],
    ['status', '==', 'active'],
  ]);
  const accounts = records.list('users', [['profile.club_id', '==', clubId]]);
  // A founder may return to this club, but is in another one now.
  const isElsewhere = (uid: string) => ![undefined, clubId].includes(clubOf(records.get(`users/${uid}`)));
  const members = memberships.map(({ data }) => text(data.player_uid)).filter(uid => !isElsewhere(uid));
  return [...members, ...accounts.map(({ id }) => id)];
}

/** Everybody who may still come, and the organizer. */
function expectedAt({ records }: Backend, eventId: string): string[] {
  const { invitee_uids, rsvps, organizer_uid } = records.get(`team_events/${eventId}`) ?? {};
  const answers = record(rsvps);
  return [...list(invitee_uids).map(text), text(organizer_uid)].filter(uid => answers[uid] !== 'no');
}

/** A sponsor's receipts are in a list of their own, everybody else's below the goal. */
function giversTo({ records }: Backend, goalId: string): string[] {
  const ofSponsors = records.list('sponsor_contributions', [['goal_id', '==', goalId]]);
  const gifts = records.list(`club_funding_goals/${goalId}/gifts`);
  return [...ofSponsors.map(({ data }) => text(data.sponsor_uid)), ...gifts.map(({ data }) => text(data.giver_uid))];
}

function addresseesOf(backend: Backend, push: PlainRecord): string[] {
  if (push.recipient_club_id) return membersOf(backend, text(push.recipient_club_id));
  if (push.recipient_event_id) return expectedAt(backend, text(push.recipient_event_id));
  if (push.recipient_goal_id) return giversTo(backend, text(push.recipient_goal_id));
  return [text(push.recipient_uid)];
}

/** By their address, which only counts once it is confirmed, or by an operator's link. */
function guardiansOf({ accounts, records }: Backend, childUid: string, child: PlainRecord): string[] {
  const settings = record(child.parental_settings);
  const named = [settings.guardian_email, settings.guardian_email_secondary]
    .map(address => accounts.find(text(address).trim().toLowerCase()))
    .flatMap(account => (account?.emailVerified ? [account.uid] : []));
  const linked = records.list('users', [['parent_of', 'array-contains', childUid]]).map(({ id }) => id);
  return [...named, ...linked];
}

/** Each person once, also one who is a member of the club and a guardian of others. The sender knows already. */
export function receiversOf(backend: Backend, push: PlainRecord): Receiver[] {
  const accountOf = (uid: string) => {
    const account = backend.records.get(`users/${uid}`);
    return account && isActive(account) ? account : undefined;
  };
  const childrenOf = new Map<string, Set<string>>();
  const own = new Set<string>();
  for (const uid of new Set(addresseesOf(backend, push))) {
    const account = accountOf(uid);
    const hasGuardians = account && push.guardians && isMinor(account);
    if (account && !(hasGuardians && push.guardians === 'only')) own.add(uid);
    if (!hasGuardians) continue;
    const [firstName = ''] = text(account.display_name).trim().split(' ');
    for (const guardian of guardiansOf(backend, uid, account))
      childrenOf.set(guardian, (childrenOf.get(guardian) ?? new Set()).add(firstName));
  }
  return [...new Set([...own, ...childrenOf.keys()])].flatMap((uid): Receiver[] => {
    const account = uid === push.sender_uid ? undefined : accountOf(uid);
    const children = own.has(uid) ? [] : [...(childrenOf.get(uid) ?? [])];
    const title = [children.join(' et '), text(push.title)].filter(Boolean).join(' · ');
    return account ? [{ uid, account, children, title }] : [];
  });
}
