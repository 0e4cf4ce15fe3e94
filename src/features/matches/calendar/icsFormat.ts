/** How a calendar file holds text (RFC 5545, 3.3.11). */

/** Titles are typed by other people: a line break left in one would add a property, or an event, of their making. */
export const icsText = (text: string): string =>
  text
    .replace(/[\\;,]/g, '\\$&')
    .replace(/\r\n|[\r\n\u0085\u2028\u2029]/g, '\\n')
    .replace(/[^\t -~\u00a0-\uffff]/g, '');
