/*
 * Narrows the general count field to a small box for one score, with its text selected on focus so
 * that typing replaces it.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { fontFamily, spacing, TOUCH_TARGET } from '@/design/tokens';

interface Props {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
}

/** Two digits, read at arm's length. */
export const ScoreField = (field: Props) => (
  <View style={styles.field}>
    <Field {...field} hideLabel kind="count" maxLength={2} selectTextOnFocus look={{ box: styles.box }} />
  </View>
);

/**
 * Without side padding, two large digits have room in a box little wider than a touch target.
 */
const styles = StyleSheet.create({
  field: { width: TOUCH_TARGET + spacing.xs },
  box: { paddingLeft: 0, paddingRight: 0, fontFamily: fontFamily.bold, fontSize: 18, textAlign: 'center' },
});
