import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PLAYER_CATEGORIES, PLAYER_LEVELS } from '@/core/spaces/footballCategories';
import { Choices, namedAsTheyAre, type Option } from '@/design/Choices';
import { ChapterBadge } from '@/design/chapters/ChapterBadge';
import { Field, FieldLabel } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { getPositionFilters } from '@/navigation/chapters';
import { countActivePostFilters } from '@/services/recruitment/postFilters';
import type { CandidaturePageProps } from './candidatureProps';

const LEVELS = [{ id: 'all', label: 'Tous niveaux' }, ...namedAsTheyAre(PLAYER_LEVELS)];
const CATEGORIES = [{ id: 'all', label: 'Toutes catégories' }, ...namedAsTheyAre(PLAYER_CATEGORIES)];
const MAX_CITIES = 10;

const labelIn = (options: readonly Option<string>[], id: string) =>
  id === 'all' ? undefined : options.find(option => option.id === id)?.label;

/** What the list is narrowed to, in a line that opens the choices. */
export function CandidatureFilters(props: CandidaturePageProps) {
  const { postFilters, filtersActive } = props.hub;
  const { t } = useTranslation();
  const { surface, border } = useThemeColors();
  const accent = useAccent();
  const [isOpen, setOpen] = useState(false);
  const chosen = [
    labelIn(getPositionFilters(t), postFilters.position),
    labelIn(LEVELS, postFilters.level),
    labelIn(CATEGORIES, postFilters.category),
    postFilters.city.trim(),
  ];
  return (
    <>
      <PressableSpring
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[styles.trigger, { backgroundColor: surface, borderColor: filtersActive ? accent : border }]}
      >
        <Icon name="settings" size={18} />
        <View style={styles.fill}>
          <KorvelText variant="section">Filtres</KorvelText>
          <KorvelText variant="caption" numberOfLines={1}>
            {filtersActive ? chosen.filter(Boolean).join(' · ') : t('mercato.search.placeholder')}
          </KorvelText>
        </View>
        <ChapterBadge count={countActivePostFilters(postFilters)} size="pill" fill={accent} />
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} />
      </PressableSpring>
      {isOpen && <Panel {...props} />}
    </>
  );
}

function Panel({ hub, posts, onResetAll }: CandidaturePageProps) {
  const { t } = useTranslation();
  const { postFilters, updatePostFilter, filtersActive } = hub;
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
        options={LEVELS}
        value={postFilters.level}
        onChange={id => updatePostFilter('level', id)}
      />
      <FilterChoices
        label={t('mercato.alert.category')}
        options={CATEGORIES}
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

const FilterChoices = <Id extends string>({ label, options, value, onChange }: ChoicesProps<Id>) => (
  <View>
    <FieldLabel>{label}</FieldLabel>
    <Choices name={label} options={options} chosen={value} onChoose={onChange} />
  </View>
);

const styles = StyleSheet.create({
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  fill: { flex: 1 },
  panel: { gap: spacing.md },
});
