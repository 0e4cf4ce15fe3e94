import { type ComponentProps, useState } from 'react';
import { foldText } from '@/core/text';
import { Choices } from './Choices';
import { KorvelText } from './KorvelText';
import { SearchBar } from './SearchBar';

/** So many are found at a glance. */
const MOST_AT_A_GLANCE = 12;

/** One among as many as a team has, with a search once they are more than one can look through. */
export function SearchedChoices<Id extends string>({ options, ...choices }: ComponentProps<typeof Choices<Id>>) {
  const [search, setSearch] = useState('');
  const found = options.filter(
    ({ id, label }) => id === choices.chosen || foldText(label).includes(foldText(search.trim())),
  );
  return (
    <>
      {options.length > MOST_AT_A_GLANCE && <SearchBar embedded value={search} onChangeText={setSearch} />}
      <Choices {...choices} options={found} />
      {found.length === 0 && options.length > 0 && <KorvelText muted>Aucun résultat</KorvelText>}
    </>
  );
}
