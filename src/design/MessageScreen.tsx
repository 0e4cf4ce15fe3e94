/*
 * Centres an optional icon, a title, a message and the caller's buttons in a page of their own. It
 * holds no state: what happens next is up to the `children`, as in `PaneBoundary`, which passes
 * its retry and back buttons this way.
 */
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconPlate } from './IconPlate';
import type { IconName } from './iconNames';
import { KorvelText } from './KorvelText';
import { CentredPage } from './page/CentredPage';
import { statusBarStyleOn } from './statusBarInset';
import { spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  icon?: IconName;
  title: string;
  message: string;
  /** The user's options, stacked vertically. */
  children?: ReactNode;
}

/** A notice that has the whole window to itself. */
export function MessageScreen({ icon, title, message, children }: Props) {
  // The status bar's style is derived from this colour, so that its icons suit the background in
  // each theme.
  const { background } = useThemeColors();
  return (
    <CentredPage>
      <StatusBar style={statusBarStyleOn(background)} />
      <View style={styles.notice}>
        {icon ? <IconPlate name={icon} /> : null}
        <KorvelText variant="title" accessibilityRole="header" style={[styles.text, styles.title]}>
          {title}
        </KorvelText>
        <KorvelText muted style={styles.text}>
          {message}
        </KorvelText>
        {children ? <View style={styles.actions}>{children}</View> : null}
      </View>
    </CentredPage>
  );
}

/**
 * `notice` centres its children at their own width. The texts and the actions stretch instead: the
 * texts so that `textAlign` centres each wrapped line across the full width, the actions so that
 * buttons can use that width.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: spacing.sm },
  title: { marginTop: spacing.sm },
  text: { alignSelf: 'stretch', textAlign: 'center' },
  actions: { alignSelf: 'stretch', gap: spacing.md, marginTop: spacing.lg },
});
