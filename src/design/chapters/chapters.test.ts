/*
 * Checks the chapter and filter lists with the French catalog and with a tiny one made here, so
 * both catalog texts and built-in fallbacks are covered. It also pins down which match chapters a
 * player gets, in what order, and where a link to any other chapter leads.
 */
import { fr } from '@/i18n/catalogs/fr';
import type { Translate, Translation } from '@/i18n/translate';
import {
  getCoachMessagesThreadFilters,
  getFeedChapters,
  getJoueurMatchChapters,
  getMatchChapters,
  MATCH_CHAPTERS,
} from './chapters';
import { filterJoueurMatchChapters, normalizeJoueurMatchChapter } from './joueurMatchChapters';

/**
 * Returns the key itself when the catalog lacks it, which makes tr use its fallback.
 */
const translator =
  (catalog: Translation): Translate =>
  key =>
    catalog[key] ?? key;
const t = translator(fr);
const ids = (items: { id: string }[]) => items.map(({ id }) => id).join(' ');

test('a label is the catalog’s, and French of its own only where the catalog has none', () => {
  // This catalog has a single key, so centre shows its fallbacks. Stats has no short text of its
  // own and repeats its label.
  const [, centre, , stats] = getMatchChapters(translator({ 'matchs.chapter.stats': 'Figures' }));
  expect(centre).toEqual({ id: 'centre', label: 'Centre Match', shortLabel: 'Center', icon: 'football' });
  expect(stats).toMatchObject({ label: 'Figures', shortLabel: 'Figures' });
  expect(getMatchChapters(t)[1]).toMatchObject({ label: 'Centre', shortLabel: 'Live' });
  expect(MATCH_CHAPTERS[1]).toMatchObject({ label: 'Centre Match', shortLabel: 'Centre' });
});

test('each list holds what its audience may see', () => {
  expect(ids(getJoueurMatchChapters(t))).toBe('calendrier convocations amicaux stats');
  expect(ids(getCoachMessagesThreadFilters(t))).toBe('all coach team mercato unread');
  expect(ids(getFeedChapters(t))).toBe('actualites publier');
  expect(ids(getFeedChapters(t, { showWeekly: true }))).toBe('actualites question publier');
});

test('a player’s pages come in the pole’s order, the later of two with one id', () => {
  // The place tells the two amicaux apart: the one at 3 wins over the one at 0, and centre is
  // dropped.
  const pages = ['amicaux', 'centre', 'calendrier', 'amicaux'].map((id, place) => ({ id, place }));
  expect(filterJoueurMatchChapters(pages)).toEqual([pages[2], pages[3]]);
});

it.each([
  ['stats', 'stats'],
  ['centre', 'calendrier'],
  ['tournois', 'amicaux'],
  ['competitions', 'amicaux'],
  ['', 'calendrier'],
])('a link to "%s" leads a player to %s', (asked, shown) => {
  expect(normalizeJoueurMatchChapter(asked)).toBe(shown);
});
