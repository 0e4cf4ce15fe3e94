import { StyleSheet, useWindowDimensions } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import type { MatchChapterId } from '@/navigation/chapters';
import { isDesktopWideLayout } from '@/navigation/layoutInsets';

interface Props {
  title: string;
  subtitle: string;
  chapter: MatchChapterId;
}

/** The match area as a pane of the club's shell. */
export function ClubMatchArea({ title, subtitle, chapter }: Props) {
  const hasTitleBar = isDesktopWideLayout(useWindowDimensions().width);
  const isLow = useIsLowWindow();
  const header = !hasTitleBar && !isLow && <ClubBrandHeader title={title} subtitle={subtitle} style={styles.header} />;
  return <LazyMatchArea embedded links="all" initialChapter={chapter} header={header} />;
}

// It doesn't scroll away, so it takes less room than in other panes.
const styles = StyleSheet.create({
  header: { marginHorizontal: clubSpace.md, paddingVertical: clubSpace.md, backgroundColor: 'transparent' },
});
