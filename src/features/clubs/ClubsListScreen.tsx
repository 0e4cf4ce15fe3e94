/*
 * Shows a searchable list of clubs, from which the caller may let people pick one or found their
 * own. The search hook holds both the query and the matching clubs, so typing in the bar is what
 * changes the rows. Each optional callback switches its control on, and leaving it out turns the
 * screen into a plain directory.
 */
import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { loadedValue } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { SearchBar } from '@/design/SearchBar';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubCard } from './ClubCard';
import { useClubSearch } from './useClubSearch';

interface Props {
  onBack: () => void;
  /** Without it, there is no button to found a club. */
  onCreateClub?: () => void;
  /** Without it, the rows can't be pressed. */
  onSelectClub?: (club: Club) => void;
}

/**
 * Missing parts drop out before the join, so no separator is left dangling: city 'Lyon' without a
 * department, and categories 'U19' and 'Seniors', give 'Lyon' and 'U19 · Seniors'. With nothing to
 * join, a line is '', which `ClubCard` leaves out.
 */
const linesOf = ({ city, department, categories }: Club): string[] => [
  [city, department].filter(Boolean).join(' · '),
  categories.join(' · '),
];

/** The directory of all clubs. */
export function ClubsListScreen({ onBack, onCreateClub, onSelectClub }: Props) {
  const { brand, success } = useThemeColors();
  const { query, setQuery, clubs } = useClubSearch();
  // Undefined without `onCreateClub`, so the frame then gets no action. The icon has no text,
  // hence the explicit accessibility label.
  const add = onCreateClub && (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Créer un club"
      haptic
      onPress={() => onCreateClub()}
      style={styles.add}
    >
      <Icon name="add" size={24} color={brand} />
    </PressableSpring>
  );
  // A row's `onPress` has to stay undefined when `onSelectClub` is missing: wrapping it in a
  // function regardless would make `ClubCard` draw a button that does nothing. The list gets
  // `clubs` twice, as the source with its loading state and as the rows loaded from it.
  return (
    <PageFrame title="Clubs" onBack={onBack} action={add}>
      <View style={[PAGE_COLUMN, styles.search]}>
        <SearchBar embedded placeholder="Nom ou ville…" value={query} onChangeText={setQuery} />
      </View>
      <List
        source={clubs}
        rows={loadedValue(clubs)}
        keyOf={({ id }) => id}
        empty={
          <KorvelText muted style={styles.empty}>
            {query.trim()
              ? 'Aucun club ne correspond à votre recherche.'
              : 'Aucun club enregistré. Créez le vôtre avec le bouton +.'}
          </KorvelText>
        }
        renderRow={club => (
          <ClubCard
            club={club}
            lines={linesOf(club)}
            onPress={onSelectClub && (() => onSelectClub(club))}
            trailing={
              club.verified && (
                <View accessible accessibilityLabel="Club vérifié">
                  <Icon name="checkmark-circle" size={20} color={success} />
                </View>
              )
            }
          />
        )}
      />
    </PageFrame>
  );
}

const styles = StyleSheet.create({
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  search: { flexDirection: 'row', paddingBottom: spacing.md },
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
});
