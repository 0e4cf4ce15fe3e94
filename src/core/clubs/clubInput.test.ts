/*
 * Checks the club form's rules: faulty fields are laid over a valid input and must raise the
 * expected message, then an input at the limits must come out trimmed and cut.
 */
import { validateClubInput } from './clubInput';

const valid = { name: 'AS Valserre', city: 'Valserre', categories: ['Seniors'] };
const letters = (count: number) => 'a'.repeat(count);

// Two faults in a row test the order: with name and city both blank, the name is reported.
it.each([
  [{ name: ' ', city: '' }, 'Nom du club requis.'],
  [{ name: letters(121) }, 'Nom du club trop long (max 120 caractères).'],
  [{ city: ' ' }, 'Ville requis.'],
  [{ city: letters(81), categories: [] }, 'Ville trop long (max 80 caractères).'],
  [{ department: letters(41) }, 'Département trop long (max 40 caractères).'],
  [{ categories: [' ', ''] }, 'Au moins une catégorie est requise.'],
  [{ categories: ['U15', letters(41)] }, 'Catégorie trop longue (max 40 caractères).'],
])('refuses %j', (over, message) => {
  expect(() => validateClubInput({ ...valid, ...over })).toThrow(message);
});

it('trims before it counts, and keeps the first twelve categories', () => {
  const twelve = Array.from({ length: 12 }, (_, index) => `U${index + 6}`);
  // Without the blank, the 41 letters stand thirteenth, so they are cut off before lengths are
  // checked.
  const categories = [' ', ...twelve.map(category => ` ${category} `), letters(41)];
  expect(validateClubInput({ name: ` ${letters(120)} `, city: ' Lyon ', department: ' ', categories })).toStrictEqual({
    name: letters(120),
    city: 'Lyon',
    categories: twelve,
  });
});
