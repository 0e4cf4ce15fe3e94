import type { PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { CoachChapterScroll } from '../components/CoachChapterScroll';
import { useCoachTokens } from '../look/useCoachTheme';
import type { CoachPortalChapterProps } from './coachPortalChapter';

type Props = PropsWithChildren<Pick<CoachPortalChapterProps, 'load' | 'onRefresh'>>;

/**
 * The scrolling body of a chapter: a spinner until the portal has answered, and a banner when it couldn't. What was read
 * before stays below the banner.
 */
export function CoachPortalBody({ load, onRefresh, children }: Props) {
  const { accent } = useCoachTokens();
  return (
    <CoachChapterScroll>
      <ReadFailedBanner error={load.error} onRetry={onRefresh} />
      {!load.isKnown && load.loading && <ActivityIndicator color={accent} style={styles.spinner} />}
      {load.isKnown && <AfterFirstFrame>{children}</AfterFirstFrame>}
    </CoachChapterScroll>
  );
}

const styles = StyleSheet.create({ spinner: { marginTop: spacing.xxl } });
