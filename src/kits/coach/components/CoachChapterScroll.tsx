import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { tabBarScrollInset } from '@/design/page/layoutInsets';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { coachChrome, coachColumn } from './coachLayout';

export const useCoachChapterInsets = () => [styles.insets, coachColumn(useWindowDimensions().width)];

export function CoachChapterScroll({ children }: PropsWithChildren) {
  return (
    <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={useCoachChapterInsets()}>
      {children}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  insets: { maxWidth: coachChrome.contentMaxWidth, paddingBottom: tabBarScrollInset({ extra: spacing.xl }) },
});
