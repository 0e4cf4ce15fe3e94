import type { ReactElement, ReactNode } from 'react';
import { type RefreshControlProps, StyleSheet } from 'react-native';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { useSmartTacticsCoachSkin } from './smartTacticsTheme';

interface Props {
  children: ReactNode;
  refreshControl?: ReactElement<RefreshControlProps>;
}

export function SmartTacticsChapterScroll({ children, refreshControl }: Props) {
  const isCoach = useSmartTacticsCoachSkin();
  return (
    <PageScroll
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
      contentContainerStyle={isCoach ? styles.coach : styles.game}
    >
      {children}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  coach: { gap: spacing.md, paddingTop: spacing.sm },
  game: { gap: spacing.sm, paddingTop: 2 },
});
