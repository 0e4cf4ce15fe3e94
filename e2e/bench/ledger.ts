/** Opens and scrolls the ledger of a club that has noted its money for years. */
import type { Application } from '../browser.ts';
import { CLUB } from '../crowd.ts';
import { button, openPane, shownText } from '../steps.ts';
import { timeSwitch } from './taps.ts';
import { REST_MS, type Times, visit } from './visit.ts';
import { untilCalm, watchAllFrames } from './watchers.ts';

const ENTRIES = 5000;
/**
 * Repeats every five entries, so 5,000 entries hold 1,000 expenses and 4,000 others. The surplus
 * of 3,000 entries at 10.10 € is 30,300 €, and with the 550.60 € already there the balance below
 * follows. Changing the types, the amount or the number of entries changes that balance.
 */
const TYPES = ['cotisation', 'depense', 'recette', 'cotisation', 'autre'];
const GESTURE = { x: 195, y: 500, yDistance: -8000, speed: 1200 };
const ENTRY_AT_THE_END = /^Écriture 8\d$/;
/** The 550,60 € of the demonstration, and three times 1,000 entries more in receipts than in expenses. */
const BALANCE = /^30\s?850,60\s€$/;

function fillLedger({ backend: { records } }: Application): void {
  for (let index = 0; index < ENTRIES; index++) {
    // Entry 0 is eight hours old and each further one eight hours older, so higher numbers lie
    // further down and the last is about four and a half years back.
    const entry_date = new Date(Date.now() - (index + 1) * 8 * 3_600_000);
    records.set(`club_finance_entries/bench-${index}`, {
      club_id: CLUB,
      type: TYPES[index % TYPES.length],
      amount_eur: 10.1,
      label: `Écriture ${index}`,
      category: 'Divers',
      entry_date,
      created_by_uid: 'treasurer',
      created_by_name: 'Trésorière',
      member_uid: null,
      member_name: `Adhérent ${index}`,
      team_id: null,
      status: 'active',
      created_at: entry_date,
      updated_at: entry_date,
      deleted_at: null,
    });
  }
}

export function timeLedger(application: Application): Promise<Times> {
  fillLedger(application);
  return visit(application, 'Club', async page => {
    const finances = button(page, 'Finances');
    await openPane(page, 'plus');
    await finances.click(); // the first tap fetches the pane's script
    await shownText(page, BALANCE).waitFor();
    // Leaves the ledger again, so that the timed switch is a return with the script already
    // fetched.
    await openPane(page, 'plus');
    const opening = await timeSwitch(page, finances);
    // The full balance shows that all entries have been counted, and the first rows that they are
    // rendered, before scrolling begins.
    await shownText(page, BALANCE).waitFor();
    await shownText(page, 'Écriture 1').waitFor();
    await page.evaluate(untilCalm, REST_MS);

    const devTools = await page.context().newCDPSession(page);
    const watching = await page.evaluateHandle(watchAllFrames);
    await devTools.send('Input.synthesizeScrollGesture', GESTURE);
    const longest = await watching.evaluate(({ stop }) => stop());
    // Counted without waiting: rows 80 to 89 must already be there when the gesture has ended.
    if ((await page.getByText(ENTRY_AT_THE_END).count()) === 0)
      throw new Error('The ledger did not keep up with the scroll');
    return { 'Club: back to a ledger of 5,000 entries': opening, 'Longest frame, scrolling a ledger': longest };
  });
}
