import { textOnly } from '@/core/records/read';

/** The gender in the word that is stored. Whatever else a record says, "minor" too, leaves it unknown. */
export function toPlayerGender(value: unknown): 'men' | 'women' | undefined {
  const word = textOnly(value)?.toLowerCase();
  if (word === 'women' || word === 'female') return 'women';
  return word === 'men' || word === 'male' ? 'men' : undefined;
}
