import { saveText } from '@/platform/share';

type Cell = string | number | boolean | null | undefined;

/** A spreadsheet runs a cell that starts like this as a formula; an apostrophe makes it text. */
const FORMULA = /^[=+\-@\t\r]/;
const NEEDS_QUOTES = /["\n\r,]/;

function cellText(cell: Cell): string {
  const text = String(cell ?? '');
  const harmless = typeof cell === 'string' && FORMULA.test(text) ? `'${text}` : text;
  return NEEDS_QUOTES.test(harmless) ? `"${harmless.replaceAll('"', '""')}"` : harmless;
}

export const toCsv = (headers: readonly string[], rows: readonly (readonly Cell[])[]): string =>
  [headers, ...rows].map(line => line.map(cellText).join(',')).join('\n');

/** Downloads a file on a computer, and opens the share sheet on a phone. */
export const shareCsv = async (title: string, csv: string): Promise<void> => void (await saveText(title, csv));
