import { foldText } from './text';

test.each([
  [' Évêque ', 'eveque'],
  ['L’ÉQUIPE', "l'equipe"],
  ['Cœur de Garçon', 'coeur de garcon'],
  ['Saint-Étienne (U15)', 'saint-etienne (u15)'],
])('“%s” is compared as “%s”', (text, folded) => {
  expect(foldText(text)).toBe(folded);
  expect(foldText(text.normalize('NFD'))).toBe(folded); // as a phone's keyboard or a file name may write it
});
