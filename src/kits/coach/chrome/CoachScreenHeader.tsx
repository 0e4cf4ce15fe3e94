/*
 * Lays out the top of a coach's pane: the team row, then a line with back button, title and
 * actions, then any extra content. In a low window it shrinks the title and the gaps, and may drop
 * the team row to leave height for the page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { useHeaderInset } from '@/design/statusBarInset';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useCoachShellNav } from '../CoachShellNavProvider';
import { CoachText } from '../components/CoachText';
import { CoachCircleIconButton, type CoachHeaderAction } from './CoachCircleIconButton';
import { CoachTeamRow } from './CoachTeamRow';

export interface CoachScreenHeaderProps {
  title: string;
  /**
   * The icon and label together form the React key, so two actions in one header must differ in at
   * least one of them.
   */
  actions?: readonly CoachHeaderAction[];
  showTeamRow?: boolean;
  onBack?: () => void;
  /**
   * Goes to the team row alone, so it shows nowhere when that row is hidden.
   */
  unreadMessages?: number;
  /** In place of the back button. */
  left?: ReactNode;
  /** After the actions. */
  right?: ReactNode;
  /** Below the title. */
  children?: ReactNode;
}

export function CoachScreenHeader({
  title,
  actions = [],
  showTeamRow = true,
  onBack,
  unreadMessages = 0,
  left,
  right,
  children,
}: CoachScreenHeaderProps) {
  // In a low window a pane with a back button loses its team row, while one without it keeps the
  // row.
  const isLow = useIsLowWindow();
  // Its buttons lead to other panes of the shell.
  const isInShell = useCoachShellNav() !== undefined;
  // `useHeaderInset` is a hook called inside the JSX. That works because this return is
  // unconditional; an early return above it would change the order of hooks.
  return (
    <View style={[styles.header, isLow && styles.lowHeader, { paddingTop: useHeaderInset() }]}>
      {showTeamRow && isInShell && !(isLow && onBack) && <CoachTeamRow unreadMessages={unreadMessages} />}
      <View style={[styles.titleRow, isLow && styles.lowRow]}>
        {left}
        {onBack && <CoachCircleIconButton icon="arrow-back" accessibilityLabel="Retour" onPress={onBack} />}
        <CoachText
          variant="hero"
          accessibilityRole="header"
          numberOfLines={2}
          style={[styles.title, isLow && styles.lowTitle, onBack && styles.afterBack]}
        >
          {title}
        </CoachText>
        <View style={styles.actions}>
          {actions.map(action => (
            <CoachCircleIconButton key={`${action.icon} ${action.accessibilityLabel}`} {...action} />
          ))}
          {right}
        </View>
      </View>
      {children}
    </View>
  );
}

/**
 * The `low` styles come after the base ones in each array, so they override them. The negative
 * margins pull the title towards the back button and the actions towards the title, against the
 * row's wide gap.
 */
const styles = StyleSheet.create({
  header: { ...PAGE_COLUMN, gap: spacing.sm, paddingBottom: spacing.sm },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, minHeight: TOUCH_TARGET },
  title: { flex: 1, minWidth: 0, fontSize: 32, lineHeight: 36, fontWeight: '800', letterSpacing: -0.6 },
  lowHeader: { gap: 0, paddingBottom: spacing.xs },
  lowRow: { minHeight: 0 },
  lowTitle: { fontSize: 20, lineHeight: 26, letterSpacing: -0.3 },
  afterBack: { marginLeft: -spacing.sm },
  actions: { flexDirection: 'row', gap: spacing.xs, marginLeft: -spacing.md },
});
