/** No screen uses this yet. */
import type { JoueurThemeHints } from '../identity/themeHints';

/** Together, these players cover every branch of the experience theme. */
export const JOUEUR_THEME_SMOKE_PROFILES: readonly { id: string; hints: JoueurThemeHints }[] = [
  { id: 'boy-u13', hints: { age: 11, gender: 'men', position: 'attaquant' } },
  { id: 'girl-u13', hints: { age: 10, gender: 'women', position: 'milieu' } },
  { id: 'boy-teen', hints: { age: 15, gender: 'men', position: 'défenseur' } },
  { id: 'girl-teen', hints: { age: 16, gender: 'women', position: 'gardien' } },
  { id: 'man-adult', hints: { age: 24, gender: 'men', position: 'milieu' } },
  { id: 'woman-adult', hints: { age: 22, gender: 'women', position: 'attaquant' } },
  { id: 'unknown-age', hints: { gender: 'men', position: 'défenseur' } },
  { id: 'unknown-gender', hints: { age: 14, position: 'ailier' } },
  { id: 'unknown-position', hints: { age: 19, gender: 'women' } },
  { id: 'empty', hints: {} },
];
