/*
 * Checks the three outputs of the export: the calendar link, the file's text and the shared
 * message. One event without description or location runs through them, so the fallback words are
 * covered as well. The fake share sheet can be dismissed, broken or missing, and the fake links
 * record whether the fallback opened.
 */
import { resetDevice } from '@/platform/fakes';
import { fakeLinks } from '@/platform/links.fake';
import { fakeShares } from '@/platform/share.fake';
import { type CalendarExportEvent, calendarExportService } from './calendarExportService';

/**
 * They can be taken off the object because none of them uses `this`.
 */
const { getGoogleCalendarUrl, generateIcsContent, exportEventToCalendar } = calendarExportService;

/**
 * The start carries 250 ms to prove that fractions of a second are dropped from the compact times.
 */
const derby: CalendarExportEvent = {
  id: 'event-derby',
  title: 'Lyon & Bron',
  startDate: new Date('2026-09-12T13:00:00.250Z'),
  endDate: new Date('2026-09-12T15:00:00Z'),
};
/**
 * In the query a space becomes `+`, the title's `&` becomes `%26` and the slash between the dates
 * `%2F`. The missing location stays as an empty parameter.
 */
const LINK =
  'https://calendar.google.com/calendar/render?action=TEMPLATE&text=Lyon+%26+Bron' +
  '&dates=20260912T130000Z%2F20260912T150000Z&details=%C3%89v%C3%A9nement+Korvel+Football&location=';

afterEach(resetDevice);

it('writes the link and the file in UTC, with words of its own for what is missing', () => {
  expect(getGoogleCalendarUrl(derby)).toBe(LINK);
  expect(generateIcsContent(derby).split('\r\n')).toEqual([
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Korvel//Football Match Calendar//FR',
    'BEGIN:VEVENT',
    'UID:event-derby@korvel',
    'DTSTAMP:20260912T130000Z',
    'DTSTART:20260912T130000Z',
    'DTEND:20260912T150000Z',
    'SUMMARY:Lyon & Bron',
    'DESCRIPTION:Événement Korvel',
    'LOCATION:',
    'STATUS:CONFIRMED',
    'END:VEVENT',
    'END:VCALENDAR',
  ]);
});

// Each text field in turn carries a comma, a semicolon, a backslash, the three kinds of line break
// and a null character.
it.each([
  ['id', 'UID'],
  ['title', 'SUMMARY'],
  ['description', 'DESCRIPTION'],
  ['location', 'LOCATION'],
])('the %s adds no line to the file', (field, property) => {
  // Splitting on a lone `\r` or `\n` as well makes a break that slipped through count as an extra
  // line; the file must keep its 14.
  const lines = generateIcsContent({ ...derby, [field]: 'a,b;c\\n\r\nEND:VEVENT\rd\ne\u0000' }).split(/\r\n?|\n/);
  expect(lines).toHaveLength(14);
  expect(lines).toContainEqual(expect.stringContaining(String.raw`${property}:a\,b\;c\\n\nEND:VEVENT\nd\ne`));
  expect(lines.join('')).not.toContain('\u0000');
});

// 13:00Z reads 15:00 in French summer time. A closed sheet is the person's choice, not a failure,
// so the link must stay unopened.
it('shares the local time and the link, and opens nothing when the person closes the sheet', async () => {
  fakeShares.dismissed = true;
  await exportEventToCalendar(derby);
  expect(fakeShares.shared).toEqual([
    {
      title: 'Lyon & Bron',
      message: `Lyon & Bron • samedi 12 septembre à 15:00\nLieu : Stade\nAjouter au calendrier : ${LINK}`,
    },
  ]);
  expect(fakeLinks.opened).toEqual([]);
});

// "broken" tests a share that fails, "missing" the check made before sharing; both must end with
// the link opened once.
it.each(['broken', 'missing'] as const)('opens the link where the share sheet is %s', async state => {
  fakeShares[state] = true;
  await exportEventToCalendar(derby);
  expect([fakeLinks.opened, fakeShares.shared]).toEqual([[LINK], []]);
});
