/**
 * Turns what was typed into a club's form into the values to store, or throws a French message
 * about the first fault. Text is trimmed before it is measured, so the limits apply to what is
 * kept.
 */
export const MAX_CLUB_NAME = 120;
export const MAX_CLUB_CITY = 80;
export const MAX_CLUB_DEPARTMENT = 40;
export const MAX_CLUB_CATEGORIES = 12;
export const MAX_CATEGORY_LENGTH = 40;

export interface ClubInput {
  name: string;
  city: string;
  department?: string;
  categories: string[];
}

function limited(text: string, label: string, max: number): string {
  const trimmed = text.trim();
  if (trimmed.length > max) throw new Error(`${label} trop long (max ${max} caractères).`);
  return trimmed;
}

function required(text: string, label: string, max: number): string {
  if (!text.trim()) throw new Error(`${label} requis.`);
  return limited(text, label, max);
}

/** The input as it is stored. Fails with the first thing to correct, in the order of the form. */
export function validateClubInput(input: ClubInput): ClubInput {
  const name = required(input.name, 'Nom du club', MAX_CLUB_NAME);
  const city = required(input.city, 'Ville', MAX_CLUB_CITY);
  const department = limited(input.department ?? '', 'Département', MAX_CLUB_DEPARTMENT);
  // Blanks go before the cut, so they take up no place among the twelve; a thirteenth category is
  // dropped silently, and its length is not checked.
  const categories = input.categories
    .map(category => category.trim())
    .filter(Boolean)
    .slice(0, MAX_CLUB_CATEGORIES);
  if (categories.length === 0) throw new Error('Au moins une catégorie est requise.');
  if (categories.some(category => category.length > MAX_CATEGORY_LENGTH))
    throw new Error(`Catégorie trop longue (max ${MAX_CATEGORY_LENGTH} caractères).`);
  // A blank department is '' here, which spreads to nothing, so the key is absent instead of
  // empty.
  return { name, city, ...(department && { department }), categories };
}
