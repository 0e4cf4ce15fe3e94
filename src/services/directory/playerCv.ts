/** A player's CV as a printable page. Whatever people typed is escaped. */
import type { User } from '@/core/records/user';
import type { UserProfileDetails } from '@/core/records/userProfile';
import { settings } from '@/core/settings';
import { escapeHtml } from '@/core/text';
import { now } from '@/core/time';
import { KORVEL_TAGLINE } from '@/design/tokens';
import { formatDateForOthers } from '@/i18n/format';
import { showMessage } from '@/platform/dialog';
import { openPrintable } from '@/platform/print';

/**
 * The values stay as they were typed. Escaping belongs to `buildPlayerCvHtml`, so nothing in here
 * may go into a page directly.
 */
export interface PlayerCv
  extends Pick<User, 'display_name' | 'city' | 'department' | 'email'>,
    Pick<
      UserProfileDetails,
      | 'position'
      | 'category'
      | 'level'
      | 'strong_foot'
      | 'age'
      | 'height_cm'
      | 'weight_kg'
      | 'bio'
      | 'achievements'
      | 'season_stats'
    > {
  /** The day, as in "5 mars 2025". */
  generated_at: string;
}

/**
 * The part of an account that a CV needs, so callers can pass less than a whole `User`.
 */
type Described = Pick<User, 'display_name' | 'city' | 'department' | 'email' | 'profile'>;

export function buildPlayerCvFromUser({ display_name, city, department, email, profile }: Described): PlayerCv {
  // The headline takes the place of the bio when it has any text. " Capitaine " becomes
  // "Capitaine", while a headline of spaces trims to nothing and lets the bio through.
  const bio = profile.cv_headline?.trim() || profile.bio;
  // The profile is spread first, so that the account's own name, town and e-mail win over profile
  // fields of the same name. The spread also carries profile fields that `PlayerCv` doesn't list.
  return { ...profile, bio, display_name, city, department, email, generated_at: formatDateForOthers(now(), 'long') };
}

/**
 * Stands in for a missing town, foot, age or height, so that the four cards keep their places.
 */
const UNKNOWN = '…';
/**
 * Keyed by `strong_foot`. A missing value finds no entry and is printed as the placeholder.
 */
const FEET: Record<string, string> = { left: 'Gauche', right: 'Droit', both: 'Ambidextre' };

/**
 * Written into the page itself, so that the printed document needs no separate stylesheet.
 * `pre-line` keeps the line breaks people typed in their bio, and `break-inside` keeps a card on
 * one sheet.
 */
const STYLE = `
@page { size: A4; margin: 18mm 16mm; }
body { margin: 0; color: #0F172A; font: 11pt/1.45 'Segoe UI', Inter, system-ui, sans-serif; print-color-adjust: exact; -webkit-print-color-adjust: exact; }
header, footer { display: flex; justify-content: space-between; gap: 16px; }
header { padding-bottom: 12px; border-bottom: 2px solid #0A0A0A; }
header div:last-child, footer span:last-child { text-align: right; }
.logo { font-size: 22pt; font-style: italic; font-weight: 800; }
.logo b, h1, h2, .figure { color: #0A0A0A; }
.tagline, .label, h2 { font-size: 8pt; letter-spacing: .1em; text-transform: uppercase; }
h1 { margin: 18px 0 0; font-size: 24pt; }
h2 { margin: 20px 0 6px; }
.cards { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; margin-top: 14px; }
.stats { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px; text-align: center; }
.card { padding: 8px 12px; border: 1px solid #CBD5E1; border-radius: 8px; break-inside: avoid; }
.card strong { display: block; }
.figure { font-size: 20pt; font-weight: 800; }
.text { white-space: pre-line; }
.muted { color: #475569; font-style: italic; }
footer { margin-top: 24px; padding-top: 8px; border-top: 1px solid #CBD5E1; font-size: 8pt; }`;

/**
 * Escapes the value but not the label: pass the value raw, or it would be escaped twice, and keep
 * labels to fixed text.
 */
const card = (label: string, value: string) =>
  `<div class="card"><span class="label">${label}</span><strong>${escapeHtml(value)}</strong></div>`;

/**
 * Returns an empty string when there is nothing to tell, so the heading disappears together with
 * the boxes.
 */
function figures({ season_stats }: PlayerCv): string {
  const { matches = 0, goals = 0, assists = 0 } = season_stats ?? {};
  // One figure above zero is enough: with only `goals: 1` the maximum is 1, and the three boxes
  // show 0, 1 and 0.
  if (Math.max(matches, goals, assists) <= 0) return '';
  const boxes = [
    [matches, 'Matchs'],
    [goals, 'Buts'],
    [assists, 'Passes décisives'],
  ].map(
    ([count, label]) => `<div class="card"><div class="figure">${count}</div><span class="label">${label}</span></div>`,
  );
  return `<h2>Statistiques saison</h2><div class="stats">${boxes.join('')}</div>`;
}

/**
 * Puts the whole page together. `name` is escaped once here because it is used twice, in the title
 * and in the heading; `role` and `place` are still raw and are escaped where they are inserted.
 */
export function buildPlayerCvHtml(cv: PlayerCv): string {
  const name = escapeHtml(cv.display_name);
  // Missing parts leave no stray separator: a position "Milieu" and a level "R1" without a
  // category give "Milieu · R1".
  const role = [cv.position, cv.category, cv.level].filter(Boolean).join(' · ') || 'Joueur';
  // The department follows in brackets only if there is one. Without a town, "69" gives "… (69)".
  const place = [cv.city || UNKNOWN, cv.department && `(${cv.department})`].filter(Boolean).join(' ');
  // A missing height leaves the placeholder, but a missing weight drops out when the parts are
  // joined: 70 kg alone gives "… · 70 kg". A 0 counts as missing for both, unlike the age.
  const build = [cv.height_cm ? `${cv.height_cm} cm` : UNKNOWN, cv.weight_kg && `${cv.weight_kg} kg`];
  // The footer shows the address without its scheme, and leaves out the separator too when there
  // is no address.
  const site = settings.siteUrl.replace(/^https?:\/\//, '');
  const { achievements = [] } = cv;
  return `<!DOCTYPE html>
<html lang="fr">
<head><meta charset="utf-8"><title>CV. ${name} | Korvel</title><style>${STYLE}</style></head>
<body>
<header>
<div><div class="logo">Kor<b>vel</b></div><div class="tagline">${KORVEL_TAGLINE}</div></div>
<div>CV joueur Korvel<br>${escapeHtml(cv.generated_at)}</div>
</header>
<h1>${name}</h1>
<div>${escapeHtml(role)}</div>
<div class="cards">
${card('Ville', place)}
${card('Pied fort', FEET[cv.strong_foot ?? ''] ?? UNKNOWN)}
${card('Âge', cv.age === undefined ? UNKNOWN : `${cv.age} ans`)}
${card('Morphologie', build.filter(Boolean).join(' · '))}
</div>
${figures(cv)}
<h2>Présentation</h2>
<p class="text">${escapeHtml(cv.bio?.trim() || 'Profil Korvel. Complétez votre bio dans l’application.')}</p>
<h2>Palmarès & distinctions</h2>
${achievements.length > 0 ? `<ul>${achievements.map(line => `<li>${escapeHtml(line)}</li>`).join('')}</ul>` : '<p class="muted">—</p>'}
<footer><span>Document généré via Korvel${site && ` · ${escapeHtml(site)}`}</span><span>${escapeHtml(cv.email)}</span></footer>
</body>
</html>`;
}

/** Prints or saves the CV, or tells where that is possible. */
export async function openPlayerCv(player: Described): Promise<void> {
  // A falsy result means that no printable page was opened here, and the player is told where to
  // find the export instead.
  if (await openPrintable(buildPlayerCvHtml(buildPlayerCvFromUser(player)))) return;
  // Not awaited, so the caller doesn't wait for the message to be dismissed.
  void showMessage(`CV. ${player.display_name}`, 'Export PDF disponible depuis la version web (Imprimer → PDF).');
}
