/*
 * Filters the portal's members and events by a folded query and shows both groups in one
 * CoachList, under a heading each. Members and events are first mapped to the same Result shape,
 * so that a single row renderer serves them. When neither group matches, the list is drawn without
 * sections and with a message in their place.
 */
import { StyleSheet, View } from 'react-native';
import { foldText } from '@/core/text';
import { Icon } from '@/design/Icon';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachList } from '@/kits/coach/components/CoachList';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { useCoachRoads } from '../useCoachRoads';

interface Result {
  id: string;
  icon: 'person' | 'calendar';
  text: string;
  /**
   * Left out for members, whose rows are then drawn as a plain View without the button role.
   */
  onPress?: () => void;
}

function ResultRow({ icon, text, onPress }: Result) {
  const { accentInk } = useCoachTokens();
  const content = (
    <>
      <Icon name={icon} size={18} color={accentInk} />
      <CoachText style={styles.text}>{text}</CoachText>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={styles.row}>
      {content}
    </PressableSpring>
  );
}

const Heading = ({ children }: { children: string }) => (
  <CoachText variant="section" accessibilityRole="header">
    {children}
  </CoachText>
);

interface Props extends CoachPortalChapterProps {
  /** As `foldText` gives it. */
  query: string;
}

/** The members and the events whose name contains the query. */
export function CockpitSearchResults({ query, events, members, load, onRefresh }: Props) {
  const { openEvent } = useCoachRoads();
  // The query is compared as it comes, so the caller has to fold it; an empty one matches every
  // name, since includes('') is true.
  const matches = (text: string) => foldText(text).includes(query);
  const people = members
    .filter(({ display_name }) => matches(display_name))
    .map(({ uid, display_name }): Result => ({ id: uid, icon: 'person', text: display_name }));
  const dates = events
    .filter(({ title }) => matches(title))
    .map(
      ({ id, title, starts_at }): Result => ({
        id,
        icon: 'calendar',
        text: `${title} - ${formatCalendarDate(starts_at)}`,
        onPress: () => openEvent(id),
      }),
    );
  const source = { ...load, refresh: onRefresh };
  const shared = {
    source,
    keyOf: ({ id }: Result) => id,
    renderRow: (row: Result) => <ResultRow {...row} />,
    gap: 0,
  };
  // A single match in either group is enough to take the path with sections, where the other group
  // is passed with no rows.
  if (people.length + dates.length === 0)
    return <CoachList {...shared} rows={[]} empty={<CoachText muted>Aucun résultat trouvé.</CoachText>} />;
  return (
    <CoachList
      {...shared}
      sections={[
        { key: 'people', heading: <Heading>Joueurs & Staff</Heading>, rows: people },
        { key: 'events', heading: <Heading>Événements</Heading>, rows: dates },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  text: { flex: 1 },
});
