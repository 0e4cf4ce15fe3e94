import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ChapterScroll } from '@/design/ChapterScroll';
import { spacing } from '@/design/tokens';
import { tabBarScrollInset } from '@/navigation/layoutInsets';
import { coachColumn } from './coachLayout';

export function CoachChapterScroll({ children }: PropsWithChildren) {
  const { width } = useWindowDimensions();
  return <ChapterScroll contentContainerStyle={[styles.insets, coachColumn(width)]}>{children}</ChapterScroll>;
}

const styles = StyleSheet.create({
  insets: { paddingTop: spacing.sm, paddingBottom: tabBarScrollInset({ extra: spacing.xl }) },
});
