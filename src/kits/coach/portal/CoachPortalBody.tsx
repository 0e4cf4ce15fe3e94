import type { PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { CoachChapterScroll } from '../components/CoachChapterScroll';
import { useCoachTokens } from '../look/useCoachTheme';
import type { CoachPortalChapterProps } from './coachPortalChapter';

type Props = PropsWithChildren<Pick<CoachPortalChapterProps, 'events' | 'members' | 'load' | 'onRefresh'>>;

/**
 * The scrolling body of a chapter: a spinner until the portal has answered, and a banner when it couldn't. What was read
 * before stays below the banner.
 */
export function CoachPortalBody({ events, members, load, onRefresh, children }: Props) {
  const { accent } = useCoachTokens();
  const hasNothing = events.length === 0 && members.length === 0;
  return (
    <CoachChapterScroll>
      <ReadFailedBanner error={load.error} onRetry={onRefresh} />
      {hasNothing && load.loading && <ActivityIndicator color={accent} style={styles.spinner} />}
      {!(hasNothing && (load.loading || load.error)) && children}
    </CoachChapterScroll>
  );
}

const styles = StyleSheet.create({ spinner: { marginTop: spacing.xxl } });
