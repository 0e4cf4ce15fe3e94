import { StyleSheet, useWindowDimensions } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { isDesktopWideLayout } from '@/navigation/layoutInsets';

/** The club's header over a screen that other roles share. A wide window has a title bar, and a low one no room. */
export function useHostedHeader(title: string, subtitle: string) {
  const hasTitleBar = isDesktopWideLayout(useWindowDimensions().width);
  const isLow = useIsLowWindow();
  return !hasTitleBar && !isLow && <ClubBrandHeader title={title} subtitle={subtitle} style={styles.header} />;
}

// It doesn't scroll away, so it takes less room than in other panes.
const styles = StyleSheet.create({
  header: { marginHorizontal: clubSpace.md, paddingVertical: clubSpace.md, backgroundColor: 'transparent' },
});
