/** The match sheet for the dressing room: a document to print, and a text to share. */
import type { LineupSlot } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { escapeHtml } from '@/core/text';
import { splitLineup } from '@/features/events/lineupRules';
import { formatDateForOthers } from '@/i18n/format';
import { openPrintable } from '@/platform/print';
import { share } from '@/platform/share';

/**
 * The bench starts here however many starters there are: with 9 starters the sheet goes from 1 to
 * 9, then on from 12. The printed and the shared sheet both use it, so their numbers agree.
 */
const FIRST_SUBSTITUTE = 12;

/**
 * Written into the page itself, which therefore needs no stylesheet from elsewhere when it is
 * printed.
 */
const STYLE = `
  body { margin: 0; padding: 30px; color: #0F172A; background: #fff; font-family: system-ui, -apple-system, sans-serif; }
  header { display: flex; justify-content: space-between; padding-bottom: 15px; margin-bottom: 25px; border-bottom: 2px solid #00F59B; }
  h1 { margin: 0; font-size: 24px; font-weight: 800; text-transform: uppercase; }
  .meta { margin-top: 5px; font-size: 14px; color: #64748B; }
  .side { text-align: right; }
  .badge { display: inline-block; padding: 4px 10px; border-radius: 4px; background: #0F172A; color: #00F59B; font-size: 12px; font-weight: 700; }
  .formation { margin-top: 8px; font-size: 16px; font-weight: 800; }
  .grid { display: grid; grid-template-columns: 1fr 1fr; gap: 30px; }
  .card { padding: 15px; border: 1px solid #E2E8F0; border-radius: 8px; background: #F8FAFC; }
  h2 { margin-top: 0; padding-bottom: 8px; border-bottom: 1px solid #E2E8F0; font-size: 16px; font-weight: 800; }
  table { width: 100%; border-collapse: collapse; font-size: 13px; }
  th, td { padding: 8px 4px; border-bottom: 1px solid #E2E8F0; text-align: left; }
  th { color: #64748B; font-weight: 700; }
  .number { width: 30px; color: #0F172A; font-weight: 800; }
  footer { margin-top: 40px; padding-top: 15px; border-top: 1px dashed #CBD5E1; color: #94A3B8; font-size: 11px; text-align: center; }`;

/**
 * An event without a line-up gives two empty lists instead of failing, and the sheet is still
 * produced with its 'nobody' rows.
 */
const playersOf = ({ lineup }: TeamEvent) => splitLineup(lineup?.slots ?? []);

/**
 * A time of zero counts as no date, and so does an invalid one, because NaN > 0 is false. Each
 * caller brings its own wording: 'Date à définir' on paper, 'Date à venir' in the text.
 */
const dateOf = ({ starts_at }: TeamEvent, unknown: string): string =>
  starts_at.getTime() > 0 ? formatDateForOthers(starts_at, 'weekdayTime') : unknown;

/**
 * `title` and `nobody` go into the page unescaped, so they must remain fixed texts like those
 * passed below. `position` is the fallback for a player whose own label is empty or missing.
 */
function card(title: string, players: LineupSlot[], first: number, position: string, nobody: string): string {
  // The number is counted from `first`, not read from the slot: with 12, the first substitute gets
  // 12 and the second 13. Names and positions are stored text, hence the escaping of both.
  const rows = players.map(
    ({ display_name, position_label }, index) =>
      `<tr><td class="number">${first + index}</td><td><strong>${escapeHtml(display_name)}</strong></td>` +
      `<td>${escapeHtml(position_label || position)}</td></tr>`,
  );
  // With no players the joined rows are an empty string, so `||` puts in one row that spans the
  // three columns.
  return `<section class="card"><h2>${title} (${players.length})</h2><table>
    <tr><th>N°</th><th>Joueur</th><th>Poste</th></tr>
    ${rows.join('') || `<tr><td colspan="3">${nobody}</td></tr>`}</table></section>`;
}

/**
 * Stored text passes through `escapeHtml` before it enters the template, because the template
 * itself escapes nothing. A title with a tag in it would otherwise become part of the page, so a
 * new field needs the same treatment.
 */
function generateMatchSheetHtml(event: TeamEvent): string {
  const { starters, substitutes } = playersOf(event);
  // The city 'Lyon' with the label 'Stade 2' gives 'Lyon (Stade 2)'; without a label the brackets
  // go too.
  const place = escapeHtml(event.city) + (event.location_label ? ` (${escapeHtml(event.location_label)})` : '');
  // Undefined without a line-up and possibly empty with one; in both cases the formation line is
  // left out below.
  const formation = event.lineup?.formation;
  return `<!DOCTYPE html>
<html lang="fr">
<head><meta charset="UTF-8"><title>Feuille de Match - ${escapeHtml(event.title)}</title><style>${STYLE}</style></head>
<body>
<header>
  <div>
    <h1>${escapeHtml(event.title)}</h1>
    <div class="meta">${dateOf(event, 'Date à définir')} · Lieu : ${place}</div>
    <div class="meta">Club : ${escapeHtml(event.club_name || 'Équipe Korvel')} · Organisateur : ${escapeHtml(event.organizer_name ?? '')}</div>
  </div>
  <div class="side">
    <span class="badge">KORVEL MATCH OFFICIAL</span>
    ${formation ? `<div class="formation">Schéma : ${escapeHtml(formation)}</div>` : ''}
  </div>
</header>
<div class="grid">
${card('XI Titulaires', starters, 1, 'Joueur', 'Aucun titulaire désigné')}
${card('Remplaçants', substitutes, FIRST_SUBSTITUTE, 'Remplaçant', 'Aucun remplaçant')}
</div>
<footer>Document généré automatiquement par l'application Korvel Football. Valable pour affichage vestiaire et causerie d'avant-match.</footer>
</body>
</html>`;
}

/**
 * Plain text, so nothing is escaped here: a name must arrive as it was typed, not as HTML
 * entities.
 */
function generateMatchSheetText(event: TeamEvent): string {
  const { starters, substitutes } = playersOf(event);
  const formation = event.lineup?.formation;
  // The formation is spread from a list of one or none, so a missing one leaves no blank line.
  // Starters carry their position, while substitutes are listed by number and name alone.
  return [
    `⚽ FEUILLE DE MATCH KORVEL : ${event.title}`,
    `📅 ${dateOf(event, 'Date à venir')} • ${event.city}`,
    ...(formation ? [`📐 Formation : ${formation}`] : []),
    `\n🌟 TITULAIRES (${starters.length}) :`,
    ...starters.map((slot, index) => `${index + 1}. ${slot.display_name} (${slot.position_label || 'Joueur'})`),
    `\n🔄 REMPLAÇANTS (${substitutes.length}) :`,
    ...substitutes.map(({ display_name }, index) => `${FIRST_SUBSTITUTE + index}. ${display_name}`),
  ].join('\n');
}

const shareMatchSheet = (event: TeamEvent): Promise<boolean> =>
  share({ title: `Feuille de match • ${event.title}`, message: generateMatchSheetText(event) });

/** Where nothing can be printed, the sheet is shared as text. */
async function printOrShareMatchSheet(event: TeamEvent): Promise<void> {
  // The text is shared only when `openPrintable` resolves to a falsy value. An error isn't caught
  // here and goes to the caller, without a second attempt as text.
  if (!(await openPrintable(generateMatchSheetHtml(event)))) await shareMatchSheet(event);
}

/**
 * These functions don't use `this`, so they can be passed around as bare values, as the staff card
 * does with its dialog choices.
 */
export const matchDayPdfService = { generateMatchSheetHtml, shareMatchSheet, printOrShareMatchSheet };
