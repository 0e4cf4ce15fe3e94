/** The football spaces that a player may choose at sign-up, and the ages that each admits. */
import { type AppSpace, isUnderU13AppSpace } from '@/core/lines/appSpaces';
import type { Translate } from '@/i18n/translate';
import { copyText } from './copyText';

export type SignupGender = 'men' | 'women';

export interface AppSpaceOption {
  id: AppSpace;
  label: string;
  /** The categories that it covers. */
  hint: string;
}
export interface AppSpaceGroup {
  id: 'feminine' | 'masculine' | 'school';
  label: string;
  options: AppSpaceOption[];
}

/**
 * Both genders get two groups, the second being the school with the `under_u13` space. That space
 * has its own text keys for each gender, `under13` and `under13M`, since the categories in the
 * hint differ.
 */
export function getAppSpaceGroups(gender: SignupGender, t?: Translate): AppSpaceGroup[] {
  const text = (name: string, french: string) => copyText(t, `signup.space.${name}`, french);
  // One name serves two keys: `girls` looks up `signup.space.girls` for the label and
  // `signup.space.girlsHint` for the hint.
  const option = (id: AppSpace, name: string, label: string, hint: string): AppSpaceOption => ({
    id,
    label: text(name, label),
    hint: text(`${name}Hint`, hint),
  });
  const school = (under13: AppSpaceOption): AppSpaceGroup => ({
    id: 'school',
    label: text('footSchool', 'École de foot'),
    options: [under13],
  });
  if (gender === 'women')
    return [
      {
        id: 'feminine',
        label: text('woman.universe', 'Ton univers Woman'),
        options: [
          option('girls', 'girls', 'Jeunes F', 'U13 F à U19 F'),
          option('women', 'women', 'Seniors F', 'D1 F, Régional'),
        ],
      },
      school(option('under_u13', 'under13', 'Moins de 13 ans', 'U7 F à U13 F')),
    ];
  return [
    {
      id: 'masculine',
      label: text('masculine', 'Football masculin'),
      options: [option('men', 'men', 'Seniors', 'R1, National'), option('boys', 'boys', 'Jeunes', 'U13 à U19')],
    },
    school(option('under_u13', 'under13M', 'Moins de 13 ans', 'U7 à U13')),
  ];
}

/** A message for an age that the space doesn't admit. */
export function validateAgeForAppSpace(age: number, space: AppSpace, t?: Translate): string | undefined {
  // The ranges overlap on purpose of the checks below: under 13 admits 5 to 12, youth 13 to 19 and
  // seniors 16 and up, so a player of 17 passes in two spaces. Undefined means that the age fits.
  const text = (name: string, french: string) => copyText(t, `signup.age.${name}`, french);
  switch (space) {
    case 'under_u13':
      if (age >= 13) return text('u13.incompatible', 'Âge incompatible avec l’espace -13 (moins de 13 ans).');
      return age < 5 ? text('min', 'Âge minimum : 5 ans.') : undefined;
    case 'boys':
    case 'girls':
      return age < 13 || age > 19
        ? text('youth.range', 'Pour U13 à U19, indiquez un âge entre 13 et 19 ans.')
        : undefined;
    case 'men':
    case 'women':
      return age < 16 ? text('senior.min', 'Pour l’espace seniors, l’âge minimum est 16 ans.') : undefined;
  }
}

/**
 * Gives one space for each age, where the check above may admit two: 12 gives `under_u13`, 13 to
 * 19 the youth space, 20 and up the adults' one. It has no lower limit, so 4 still gives
 * `under_u13`, which `validateAgeForAppSpace` then refuses.
 */
const suggestion =
  (youth: AppSpace, adults: AppSpace) =>
  (age: number): AppSpace => {
    if (age < 13) return 'under_u13';
    return age < 20 ? youth : adults;
  };
export const suggestMasculineAppSpaceFromAge = suggestion('boys', 'men');
export const suggestFeminineAppSpaceFromAge = suggestion('girls', 'women');
/**
 * The same function under a neutral name: a caller that knows no gender gets the masculine spaces.
 */
export const suggestAppSpaceFromAge = suggestMasculineAppSpaceFromAge;

/** The under-13 space is a child's even when no age is known. */
export const needsParentalStep = (isMinor: boolean, space: AppSpace): boolean => isMinor || isUnderU13AppSpace(space);
