/*
 * Runs a table of product lines through getUniverseIdentity and getDiscoverHomeCopy. The home copy
 * must take its hero title and subtitle from the identity, while its button text and market name
 * are compared with the table. A last test covers the player label that getBrandIdentity chooses.
 */
import type { ProductLine } from '@/core/lines/productLines';
import { getDiscoverHomeCopy } from './discoverHomeCopy';
import { getBrandIdentity, getUniverseIdentity } from './universeIdentity';

// Lines that share an identity can still differ in their copy: amateur and no line at all both
// give Korvel Joueur, but the market reads Mercato Amateur for the first and Mercato for the
// second.
it.each<[ProductLine | undefined, string, string, string, string]>([
  [undefined, 'Korvel Joueur', 'CLUB • PROGRESSER • JOUER', 'Créer mon compte Korvel', 'Mercato'],
  ['amateur', 'Korvel Joueur', 'CLUB • PROGRESSER • JOUER', 'Créer mon compte Joueur', 'Mercato Amateur'],
  ['homme', 'Korvel Man', 'CONNECTER. PROGRESSER. RÉVÉLER.', 'Créer mon compte Korvel', 'Mercato'],
  ['woman', 'Korvel for Women', 'JOUER • BRILLER • GRANDIR', 'Créer un compte Woman', 'Mercato F'],
  ['pro', 'Korvel Coach', 'TACTIQUE • EFFECTIF • PERFORMANCE', 'Créer un compte Pro', 'Mercato Pro'],
  ['pro_club', 'Korvel Coach', 'TACTIQUE • EFFECTIF • PERFORMANCE', 'Créer mon compte Korvel', 'Recrutement'],
  ['sante', 'Korvel Santé', 'SUR INVITATION', 'Créer un compte Santé', 'Annuaire santé'],
  ['sponsor', 'Korvel Sponsor', 'VISIBILITÉ • ROI • TERRAIN', 'Créer mon compte Korvel', 'Campagnes'],
])('the line %s presents itself as %s', (line, productName, tagline, ctaText, secondaryMercato) => {
  const identity = getUniverseIdentity(line);
  expect(identity).toMatchObject({ productName, tagline });
  expect(getDiscoverHomeCopy(line)).toMatchObject({
    heroTitle: identity.heroLine,
    heroSub: identity.mission,
    ctaText,
    secondaryMercato,
  });
});

it('calls a woman who plays a "Joueuse"', () => {
  expect([getBrandIdentity(true).playerLabel, getBrandIdentity(false).playerLabel]).toEqual(['Joueuse', 'Joueur']);
});
