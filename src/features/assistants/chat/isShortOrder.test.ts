/*
 * Pins both sides of the rule: a bare place or an order to open one passes, a longer question or
 * statement doesn't.
 */
import { isShortOrder } from './isShortOrder';

it.each([
  ['ouvre mes matchs', true],
  ['Montre-moi la séance', true],
  ['Affiche l’accueil', true],
  ['notifications', true],
  ['Coach humain', true],
  ['Montre-moi comment tirer plus fort', false],
  ['Mon objectif : aller plus vite', false],
  ['Qui est l’entraîneur ?', false],
  ['On a perdu le match', false],
])('"%s" only names a place: %s', (text, expected) => expect(isShortOrder(text)).toBe(expected));
