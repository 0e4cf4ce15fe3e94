/*
 * Puts a search bar over the coach's dashboard and swaps the dashboard for results while there is
 * a query. The text lives here, above both views, so it outlasts the change from one to the other.
 * Both views get the whole portal.
 */
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { foldText } from '@/core/text';
import { BareFrame } from '@/design/page/BareFrame';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { CoachScreenHeader } from '@/kits/coach/chrome/CoachScreenHeader';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';
import { useCoachRoads } from '../useCoachRoads';
import { CockpitDashboard } from './CockpitDashboard';

/**
 * Loaded separately, since the dashboard doesn't need it until something is searched.
 */
const { CockpitSearchResults } = lazyScreens(() => import('./CockpitSearchResults'));

/** The coach's day: what comes next, what waits, and the ways to it. */
export function CoachCockpitChapter(portal: CoachPortalChapterProps) {
  const { surface, border, foreground, muted } = useCoachTokens();
  // May be missing, in which case the header gets no create button.
  const { openCreate } = useCoachRoads();
  const { count: unread } = useUnreadMessageCount();
  const [search, setSearch] = useState('');
  // The field shows `search` at once, while the view follows this deferred copy, so slow results
  // don't hold up typing. For a moment after clearing the field, the old results can therefore
  // still be shown.
  const query = useDeferredValue(foldText(search));
  return (
    <BareFrame
      header={
        <>
          <CoachScreenHeader
            title="Tableau de bord"
            unreadMessages={unread}
            actions={openCreate && [{ icon: 'add', accessibilityLabel: 'Créer une convocation', onPress: openCreate }]}
          />
          <View style={[PAGE_COLUMN, styles.search]}>
            <SearchBar
              embedded
              placeholder="Rechercher un joueur, un match..."
              value={search}
              onChangeText={setSearch}
              palette={{ surface, border, text: foreground, textMuted: muted }}
            />
          </View>
        </>
      }
    >
      {query ? <CockpitSearchResults {...portal} query={query} /> : <CockpitDashboard {...portal} />}
    </BareFrame>
  );
}

const styles = StyleSheet.create({ search: { paddingBottom: spacing.sm } });
