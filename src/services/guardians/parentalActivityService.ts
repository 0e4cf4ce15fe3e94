/** What a minor has been doing lately: conversations, applications and team events. */
import { unlessRefused } from '@/core/backend/failures';
import { APPLICATION_STATUS_LABEL } from '@/core/records/applicationPipeline';
import type { MessageThread } from '@/core/records/messaging';
import type { ParentalSettings } from '@/core/records/user';
import { DAY_MS, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { eventLists } from '../events/eventLists';
import { readThreads } from '../messages/inbox';
import { readApplicationsOf } from '../recruitment/recruitmentService';

export type ApprovedContact = NonNullable<ParentalSettings['approved_contacts']>[number];

export interface ActivityItem {
  /**
   * The id of the conversation, application or event that the line stands for.
   */
  key: string;
  title: string;
  meta: string;
}

export interface ParentalActivitySummary {
  /** Undefined for a guardian who may not read the child's conversations. */
  messagesCount?: number;
  applicationsCount: number;
  /**
   * Counts the events read, not those shown: `recent` takes two of them at most.
   */
  eventsCount: number;
  /** The people with whom the minor has a conversation, whenever it was. */
  contacts: ApprovedContact[];
  /**
   * Up to three conversations, then two applications, then two events. The groups follow one
   * another and aren't merged by date, so an older conversation stands above a newer event.
   */
  recent: ActivityItem[];
}

const MAX_EVENTS = 12;
const LONGEST_PERIOD_DAYS = 90;

/** In periods of 24 hours, not calendar days. */
export function formatRelativeDay(date: Date, time = now()): string {
  // Rounds down: 47 hours ago gives 1 and "Hier", 48 hours gives 2. A date still to come gives a
  // negative number and is written out as a date, like one seven or more days old.
  const days = Math.floor((time.getTime() - date.getTime()) / DAY_MS);
  if (days === 0) return "Aujourd'hui";
  if (days === 1) return 'Hier';
  return days > 1 && days < 7 ? `Il y a ${days} j` : formatDate(date, 'day');
}

/** A group isn't a person, and makes no contact. Having written to somebody approves nobody. */
function contactsOf(threads: readonly MessageThread[]): ApprovedContact[] {
  const partners = threads.filter(({ other_user_id }) => other_user_id !== '');
  const contacts = partners.map(({ other_user_id: uid, participant_name: name }) => ({
    uid,
    name,
    role: 'Messagerie',
    approved: false,
  }));
  // One contact for each person. Where somebody has several conversations, the name comes from the
  // last in the list and the place from the first.
  return [...new Map(contacts.map(contact => [contact.uid, contact])).values()];
}

/**
 * Gathers the three sources for the last `days` periods of 24 hours. It relies on the order in
 * which each source lists its records, as `recent` takes the first few without sorting.
 */
async function getSummary(uid: string, days = LONGEST_PERIOD_DAYS): Promise<ParentalActivitySummary> {
  // An exact moment and not a midnight: asked at 15:00 for seven days, the report begins at 15:00
  // a week earlier.
  const since = new Date(now().getTime() - days * DAY_MS);
  // The reads run side by side. A refusal is tolerated for the conversations alone; if
  // applications or events can't be read, the whole summary fails.
  const [allThreads, allApplications, events] = await Promise.all([
    unlessRefused(readThreads(uid)),
    readApplicationsOf(uid),
    eventLists.listBegunSince(uid, since, MAX_EVENTS),
  ]);
  // Stays undefined after a refusal, which lets `messagesCount` tell "may not read" from 0. The
  // unfiltered list is kept for the contacts, who count whatever their conversation's age.
  const threads = allThreads?.filter(({ updated_at }) => updated_at >= since);
  const applications = allApplications.filter(({ created_at }) => created_at >= since);
  // Joins the parts of the second line: "Événement" and "Il y a 6 j" become "Événement · Il y a 6
  // j".
  const item = (key: string, title: string, ...meta: string[]) => ({ key, title, meta: meta.join(' · ') });
  return {
    messagesCount: threads?.length,
    applicationsCount: applications.length,
    eventsCount: events.length,
    contacts: contactsOf(allThreads ?? []),
    recent: [
      ...(threads ?? [])
        .slice(0, 3)
        .map(thread =>
          item(thread.id, `Conversation · ${thread.participant_name}`, formatRelativeDay(thread.updated_at)),
        ),
      ...applications
        .slice(0, 2)
        .map(({ id, status, created_at }) =>
          item(id, 'Candidature Mercato', APPLICATION_STATUS_LABEL[status] ?? status, formatRelativeDay(created_at)),
        ),
      ...events
        .slice(0, 2)
        .map(({ id, title, event_type, starts_at }) =>
          item(id, title, event_type === 'detection' ? 'Détection' : 'Événement', formatRelativeDay(starts_at)),
        ),
    ],
  };
}

export const parentalActivityService = { getSummary };
