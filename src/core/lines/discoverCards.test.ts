/*
 * Runs groups of lines that should share a set of cards through the lookup and compares the titles
 * in order, including the case of no line at all, which gets the general set.
 */
import { getDiscoverUniverseCardsForLine } from './discoverCards';
import type { ProductLine } from './productLines';

test.each<[(ProductLine | undefined)[], string]>([
  [['pro_player', 'pro_club', 'pro_staff'], 'Mercato Pro, Effectifs, Réseau, Sponsors'],
  [['amateur', 'homme', 'woman', 'pro', 'sante'], 'Mercato Amateur, Matchs, Effectif'],
  [['supporter'], 'Matchs & tournois, Fil, Joueurs, Shop'],
  [['sponsor'], 'Campagnes, Réseau clubs, ROI'],
  [['parent', undefined], 'Mercato, Matchs, Tactique IA, Sponsors'],
])('%j present: %s', (lines, titles) => {
  for (const cards of lines.map(getDiscoverUniverseCardsForLine))
    expect(cards.map(card => card.title).join(', ')).toBe(titles);
});
