import { textOnly } from '@/core/records/read';

/** Normalises a gender to its stored form. Any other value, including "minor", gives undefined. */
export function toPlayerGender(value: unknown): 'men' | 'women' | undefined {
  const word = textOnly(value)?.toLowerCase();
  if (word === 'women' || word === 'female') return 'women';
  return word === 'men' || word === 'male' ? 'men' : undefined;
}
