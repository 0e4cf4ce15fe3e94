/** Which part of a team a player belongs to, by the words of a profile. */
import { foldText } from '../text';

export type JoueurPositionGroup = 'goalkeeper' | 'defender' | 'midfielder' | 'forward' | 'unknown';

/** The first match wins, so "milieu défensif" counts as a defender. */
const POSITION_WORDS: [JoueurPositionGroup, RegExp][] = [
  ['goalkeeper', /gardien|goal|gk|gb/],
  ['defender', /defens|defence|back|lateral|arriere|cb|dc/],
  ['midfielder', /milieu|mid|meneur|relayeur|mc|md|mg/],
  ['forward', /attaqu|forward|ailier|buteur|striker|avant|wing/],
];

export function resolveJoueurPositionGroup(text = ''): JoueurPositionGroup {
  const position = foldText(text);
  return POSITION_WORDS.find(([, words]) => words.test(position))?.[0] ?? 'unknown';
}
