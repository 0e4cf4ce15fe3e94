/*
 * Renders the filter panel for the posts and puts the chosen filters into one line of text for
 * when the panel is closed. The values live in the hub: each control reads its own key from
 * postFilters and writes it back through updatePostFilter. Position, level and category use the id
 * 'all' for no filter, while the city uses an empty string.
 */
import { StyleSheet, View } from 'react-native';
import { PLAYER_CATEGORIES, PLAYER_LEVELS } from '@/core/spaces/footballCategories';
import { Choices, namedAsTheyAre, type Option } from '@/design/Choices';
import { getPositionFilters } from '@/design/chapters/chapters';
import { Field, FieldLabel } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { Translate } from '@/i18n/translate';
import type { PostFilters } from '@/services/recruitment/postFilters';
import type { CandidaturePageProps } from './candidatureProps';

/**
 * The 'all' entry comes first and must keep this id, since labelIn leaves it out of the summary
 * and the hub counts any other id as an active filter.
 */
const POST_LEVEL_OPTIONS = [{ id: 'all', label: 'Tous niveaux' }, ...namedAsTheyAre(PLAYER_LEVELS)];
const POST_CATEGORY_OPTIONS = [{ id: 'all', label: 'Toutes catégories' }, ...namedAsTheyAre(PLAYER_CATEGORIES)];
/**
 * Keeps the row of city choices short when the posts come from many places.
 */
const MAX_CITIES = 10;

/**
 * Undefined both for 'all' and for an id that isn't among the options, so the summary skips it.
 * With level and category at 'all', no position chosen and the city " Lyon ", the summary is just
 * "Lyon".
 */
const labelIn = (options: readonly Option<string>[], id: string) =>
  id === 'all' ? undefined : options.find(option => option.id === id)?.label;

/** What the list is narrowed to; empty when nothing is. */
export const summaryOfFilters = ({ position, level, category, city }: PostFilters, t: Translate): string =>
  [
    labelIn(getPositionFilters(t), position),
    labelIn(POST_LEVEL_OPTIONS, level),
    labelIn(POST_CATEGORY_OPTIONS, category),
    city.trim(),
  ]
    .filter(Boolean)
    .join(' · ');

export function CandidatureFilters({ hub, posts, onResetAll }: CandidaturePageProps) {
  const { t } = useTranslation();
  const { postFilters, updatePostFilter, filtersActive } = hub;
  // Taken from posts and not from the hub's filteredPosts, or choosing one city would remove the
  // others from the choices. Posts in Lyon, none, Lyon and Nice give Lyon and Nice: blanks go,
  // which keeps the empty id free for "all cities", and duplicates go before the cut to
  // MAX_CITIES. With no city left, a text field takes the place of the choices.
  const cities = [...new Set(posts.map(({ city }) => city).filter(Boolean))].slice(0, MAX_CITIES);
  return (
    <View style={styles.panel}>
      <FilterChoices
        label="Poste"
        options={getPositionFilters(t)}
        value={postFilters.position}
        onChange={id => updatePostFilter('position', id)}
      />
      <FilterChoices
        label="Niveau"
        options={POST_LEVEL_OPTIONS}
        value={postFilters.level}
        onChange={id => updatePostFilter('level', id)}
      />
      <FilterChoices
        label={t('mercato.alert.category')}
        options={POST_CATEGORY_OPTIONS}
        value={postFilters.category}
        onChange={id => updatePostFilter('category', id)}
      />
      {cities.length > 0 ? (
        <FilterChoices
          label="Ville"
          options={[{ id: '', label: t('mercato.filters.cityAll') }, ...namedAsTheyAre(cities)]}
          value={postFilters.city}
          onChange={city => updatePostFilter('city', city)}
        />
      ) : (
        <Field
          isKept
          label="Ville"
          placeholder={t('mercato.filters.cityPlaceholder')}
          value={postFilters.city}
          onChangeText={city => updatePostFilter('city', city)}
        />
      )}
      {filtersActive && <KorvelButton variant="ghost" label={t('common.resetFilters')} onPress={onResetAll} />}
    </View>
  );
}

interface ChoicesProps<Id extends string> {
  label: string;
  options: readonly Option<Id>[];
  value: Id;
  onChange: (id: Id) => void;
}

/**
 * The label is shown above the choices and also passed as their name, so the two can't drift
 * apart.
 */
const FilterChoices = <Id extends string>({ label, options, value, onChange }: ChoicesProps<Id>) => (
  <View>
    <FieldLabel>{label}</FieldLabel>
    <Choices name={label} options={options} chosen={value} onChoose={onChange} />
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.md },
});
