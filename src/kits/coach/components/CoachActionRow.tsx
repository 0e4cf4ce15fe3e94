/*
 * Lays out a main button and, when both its words and its handler are given, a secondary one
 * beside it.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { CoachButton } from './CoachButton';

interface Props {
  primary: string;
  onPrimary: () => void;
  primaryDisabled?: boolean;
  primaryBusy?: boolean;
  secondary?: string;
  onSecondary?: () => void;
}

/**
 * `primaryDisabled` and `primaryBusy` reach the main button alone, so the secondary one still
 * takes presses while the main action runs.
 */
export const CoachActionRow = ({ primary, onPrimary, primaryDisabled, primaryBusy, secondary, onSecondary }: Props) => (
  <View style={styles.row}>
    <CoachButton
      label={primary}
      onPress={onPrimary}
      disabled={primaryDisabled}
      busy={primaryBusy}
      style={styles.button}
    />
    {secondary && onSecondary ? (
      <CoachButton secondary label={secondary} onPress={onSecondary} style={styles.button} />
    ) : null}
  </View>
);

/**
 * Both buttons grow to fill the row; one that no longer fits wraps and fills a line of its own.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1 },
});
