import { List, type ListProps } from '@/design/list/List';
import { ListSpinner } from '@/design/list/listParts';
import { useCoachTokens } from '../look/useCoachTheme';
import { COACH_CHAPTER_INSETS } from './CoachChapterScroll';

/** The shared `List` as the body of a coach's pane. Give it a `CoachEmptyState` as `empty`. */
export function CoachList<Row>(list: ListProps<Row>) {
  const { accent } = useCoachTokens();
  return <List tint={accent} contentStyle={COACH_CHAPTER_INSETS} loading={<ListSpinner color={accent} />} {...list} />;
}
