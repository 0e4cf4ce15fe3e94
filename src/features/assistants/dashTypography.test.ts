/*
 * Compares the exact text that stripDashTypography returns for replies with dashes, list bullets,
 * number ranges and spare blank lines.
 */
import { stripDashTypography } from './dashTypography';

// Hyphens within words and dashes between digits must survive.
test.each([
  ['Voici le plan — simple et clair.', 'Voici le plan , simple et clair.'],
  ['Match à 18h - arrivée 17h30', 'Match à 18h, arrivée 17h30'],
  ['Aide-moi, 10 -5', 'Aide-moi, 10 -5'],
  ['- un\n• deux\n— trois\n* quatre', 'un\ndeux\ntrois\nquatre'],
  ['-un\n—un', '-un\n,un'],
  ['Prêt ? Bien , , très bien', 'Prêt? Bien, très bien'],
  ['10–15 min en 4–3–3', '10–15 min en 4–3–3'],
  ['a  \n\n\n\n\nb ', 'a\n\nb'],
])('%j', (text, plain) => expect(stripDashTypography(text)).toBe(plain));
