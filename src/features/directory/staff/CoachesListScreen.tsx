/*
 * Lists coaches or agents, with a search, chips that narrow the result, and bookmarks. The type
 * and the delayed search go to usePlayersDirectory, which supplies the people; the chips then
 * filter what has been loaded, on the device. Because that can leave few rows, useFilledList asks
 * for further pages. The finished list goes into Frame, which picks one of two page layouts around
 * it.
 */
import { type ReactElement, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { useDebounced } from '@/core/useDebounced';
import { ChipStrip } from '@/design/Chip';
import { ChapterRail } from '@/design/chapters/ChapterRail';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { SearchBar } from '@/design/SearchBar';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useFavorites } from '@/services/favorites/useFavorites';
import { FilterChip } from '../FilterChip';
import { usePlayersDirectory } from '../players/usePlayersDirectory';
import { useFilledList } from '../useFilledList';
import { CoachListCard } from './CoachListCard';
import { filterStaff, nextStaffValue, STAFF_FILTERS, type StaffChoice, staffValues } from './staffFilters';

type StaffType = 'coach' | 'agent';

interface Props {
  /**
   * Just the first type shown: a later change of this prop doesn't switch the list.
   */
  initialType?: StaffType;
  onBack: () => void;
  onSelect: (user: PublicUser) => void;
  /** Left out for those who may not publish. */
  onCreatePost?: () => void;
}

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const keyOf = ({ uid }: PublicUser) => uid;
/**
 * Also the order of the chapters in the rail, whose active index is looked up here.
 */
const TYPES: readonly StaffType[] = ['coach', 'agent'];
const TITLE = 'Recrutement';

/** The directory of coaches and agents. */
export function CoachesListScreen({ initialType = 'coach', onBack, onSelect, onCreatePost }: Props) {
  const { t } = useTranslation();
  const { profile } = useAuth();
  const colors = useThemeColors();
  const [type, setType] = useState(initialType);
  const [query, setQuery] = useState('');
  // A press on a chip steps through its values. With A and B the choice goes from undefined to A,
  // to B and back to undefined, which lifts that filter.
  const [choice, setChoice] = useState<StaffChoice>({});
  // The field shows query at once, while the directory is asked with this slower copy, so a
  // request isn't tied to each key press.
  const search = useDebounced(query);
  const { source, users } = usePlayersDirectory({ role: type, search });
  // The values come from all the loaded people, not from those the choice leaves, so a chosen
  // value doesn't make the others vanish. A filter for which nobody has a value gets no chip, and
  // a new page may add values.
  const filters = useMemo(
    () =>
      STAFF_FILTERS.map(id => ({ id, values: staffValues(users ?? [], id) })).filter(({ values }) => values.length > 0),
    [users],
  );
  // Stays without a value until the people are there, which keeps "still loading" apart from
  // "nobody matches".
  const shown = useMemo(() => users && filterStaff(users, choice), [users, choice]);
  // Counts the rows after filtering: with 30 people loaded and 3 that match, the next page is
  // requested though nobody scrolls. The string changes with the type, the search or a chip, and
  // then the count of pages asked in a row starts again.
  useFilledList(source, shown?.length ?? 0, JSON.stringify([type, search, choice]));
  const { isFavorite, toggle } = useFavorites(profile?.uid);
  const { run } = useCommand();
  const hasShell = isSubScreenShellEnabled(profile, 'staff');
  // A chip that was stepped past its last value leaves its key behind with undefined, so the
  // values are tested and not the keys.
  const isChosen = Object.values(choice).some(Boolean);
  // Decides the words of the empty list: no match for the criteria, or a directory with nobody in
  // it. A search of spaces alone doesn't count.
  const isFiltered = isChosen || query.trim() !== '';

  // The dependencies matter: isFavorite must be among them, or rows would go on showing old
  // bookmarks. People can't bookmark themselves, so their own row gets no handler. The uid given
  // to run names the row that the command is for.
  const renderRow = useCallback(
    (user: PublicUser) => (
      <CoachListCard
        user={user}
        onPress={onSelect}
        bookmarked={isFavorite(user.uid)}
        onBookmark={
          user.uid === profile?.uid
            ? undefined
            : () => void run({ row: user.uid }, () => toggle(user.uid, user.role, !isFavorite(user.uid)))
        }
      />
    ),
    [onSelect, isFavorite, toggle, run, profile?.uid],
  );

  const body = (
    <>
      <List
        source={source}
        rows={shown}
        keyOf={keyOf}
        renderRow={renderRow}
        header={
          <View style={styles.header}>
            <ChapterRail
              compact
              chapters={TYPES.map(id => ({ id, label: t(`role.${id}`), count: 0 }))}
              activeIndex={TYPES.indexOf(type)}
              colors={colors}
              onPick={id => {
                // Looks the picked id up among the known types, which narrows it to StaffType; an
                // unknown id keeps the current type.
                setType(TYPES.find(known => known === id) ?? type);
                // The chosen values came from the other type's people. A level found among coaches
                // may not exist among agents and would empty the list.
                setChoice({});
              }}
            />
            <View style={styles.search}>
              <SearchBar embedded placeholder={t(`coaches.search.${type}`)} value={query} onChangeText={setQuery} />
            </View>
            <ChipStrip>
              {filters.map(({ id, values }) => (
                <FilterChip
                  key={id}
                  label={t(`coaches.filter.${id}`)}
                  value={choice[id]}
                  active={choice[id] !== undefined}
                  onPress={() => setChoice(before => ({ ...before, [id]: nextStaffValue(values, before[id]) }))}
                />
              ))}
              {isChosen && <FilterChip label="Réinitialiser" active={false} onPress={() => setChoice({})} />}
            </ChipStrip>
            {!hasShell && (
              <KorvelText variant="section">{type === 'coach' ? 'Coachs populaires' : 'Agents en avant'}</KorvelText>
            )}
          </View>
        }
        empty={
          <ListEmptyPanel
            icon="people"
            title={isFiltered ? 'Aucun résultat' : 'Annuaire vide'}
            subtitle={`Aucun ${type} ${isFiltered ? 'ne correspond à vos critères' : 'inscrit pour le moment'}.`}
          />
        }
      />
      {onCreatePost && (
        <View style={styles.footer}>
          <KorvelButton icon="add" label="Publier une annonce" onPress={onCreatePost} />
        </View>
      )}
    </>
  );
  const found = hasShell ? `${type}(s) disponible(s)` : type;
  // Counts the loaded people who pass the filters, so the number can grow as pages arrive.
  const subtitle = shown ? formatCount(shown.length, found) : 'Recherche et filtres';
  return <Frame hasShell={hasShell} subtitle={subtitle} onBack={onBack} body={body} />;
}

interface FrameProps {
  hasShell: boolean;
  subtitle: string;
  onBack: () => void;
  body: ReactElement;
}

/**
 * Both layouts get the same title, subtitle and body. They differ in how they offer the way back:
 * PageFrame takes onBack itself, while TabScreenShell is given a back button for its left side.
 */
function Frame({ hasShell, subtitle, onBack, body }: FrameProps) {
  const { t } = useTranslation();
  // Comes after useTranslation, as hooks must run in the same order on each render, though only
  // the shell uses the translation.
  if (!hasShell)
    return (
      <PageFrame title={TITLE} subtitle={subtitle} onBack={onBack}>
        {body}
      </PageFrame>
    );
  return (
    <TabScreenShell
      flat
      caption={t('coaches.caption')}
      title={TITLE}
      subtitle={subtitle}
      left={<ScreenBackButton onPress={onBack} />}
    >
      {body}
    </TabScreenShell>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  search: { flexDirection: 'row' },
  footer: { ...PAGE_COLUMN, paddingVertical: spacing.sm },
});
