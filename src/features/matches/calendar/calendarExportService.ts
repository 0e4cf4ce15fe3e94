/** Puts one event into a person's own calendar, without asking for access to it. */
import { settings } from '@/core/settings';
import { formatDateForOthers } from '@/i18n/format';
import { openLink } from '@/platform/links';
import { hasShareSheet, share } from '@/platform/share';
import { icsText } from './icsFormat';

/**
 * Both dates must be valid, as `toISOString` throws a RangeError on an invalid one. A missing
 * description or location gets different words in the link, the file and the message.
 */
export interface CalendarExportEvent {
  id: string;
  title: string;
  description?: string;
  location?: string;
  startDate: Date;
  endDate: Date;
}

/** 20260912T130000Z */
const compactTime = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');

/**
 * `URLSearchParams` encodes the values, so a title such as "Lyon & Bron" cannot start a new
 * parameter.
 */
function getGoogleCalendarUrl(event: CalendarExportEvent): string {
  // `||` on the description replaces an empty one too, while an absent location simply becomes
  // empty.
  const query = new URLSearchParams({
    action: 'TEMPLATE',
    text: event.title,
    dates: `${compactTime(event.startDate)}/${compactTime(event.endDate)}`,
    details: event.description || 'Événement Korvel Football',
    location: event.location ?? '',
  });
  // The question mark is added here, so the configured address must not bring a query of its own.
  return `${settings.calendarTemplateUrl}?${query}`;
}

/**
 * Event texts pass through `icsText`, because a raw line break in one would start a new line of
 * the file. The output depends only on the event and the settings, not on the clock.
 */
const generateIcsContent = (event: CalendarExportEvent): string =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Korvel//Football Match Calendar//FR',
    'BEGIN:VEVENT',
    `UID:${icsText(event.id)}@${settings.calendarUidDomain}`,
    `DTSTAMP:${compactTime(event.startDate)}`,
    `DTSTART:${compactTime(event.startDate)}`,
    `DTEND:${compactTime(event.endDate)}`,
    `SUMMARY:${icsText(event.title)}`,
    `DESCRIPTION:${icsText(event.description || 'Événement Korvel')}`,
    `LOCATION:${icsText(event.location ?? '')}`,
    'STATUS:CONFIRMED',
    'END:VEVENT',
    'END:VCALENDAR',
  ].join('\r\n');

/** Through the share sheet; where there is none, the link is opened. */
async function exportEventToCalendar(event: CalendarExportEvent): Promise<void> {
  // The link is built first, since it is both a part of the message and the fallback.
  const { title, startDate, location } = event;
  const link = getGoogleCalendarUrl(event);
  // `share` would copy the text there, which puts nothing into a calendar.
  if (!hasShareSheet()) return void openLink(link);
  // The time is written out for people, while the link holds it in UTC. `||` matters for the
  // place: an item without a city arrives with an empty string, which `??` would let through
  // instead of "Stade".
  const message = [
    `${title} • ${formatDateForOthers(startDate, 'longWeekdayTime')}`,
    `Lieu : ${location || 'Stade'}`,
    `Ajouter au calendrier : ${link}`,
  ].join('\n');
  // Only a rejected share opens the link; closing the sheet does not reject, so nothing more
  // happens then.
  await share({ title, message }).catch(() => openLink(link));
}

export const calendarExportService = { getGoogleCalendarUrl, generateIcsContent, exportEventToCalendar };
