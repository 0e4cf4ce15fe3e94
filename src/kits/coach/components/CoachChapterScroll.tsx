import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { tabBarScrollInset } from '@/navigation/layoutInsets';
import { coachChrome, coachColumn } from './coachLayout';

export function CoachChapterScroll({ children }: PropsWithChildren) {
  const { width } = useWindowDimensions();
  return (
    <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={[styles.insets, coachColumn(width)]}>
      {children}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  insets: { maxWidth: coachChrome.contentMaxWidth, paddingBottom: tabBarScrollInset({ extra: spacing.xl }) },
});
