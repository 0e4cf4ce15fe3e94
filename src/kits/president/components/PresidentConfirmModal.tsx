/*
 * Asks a yes-or-no question in a dialog, with a cancel and a confirm button of equal width. It
 * keeps no state and reports each answer through a callback.
 */
import { StyleSheet, View } from 'react-native';
import { presidentSpace } from '../look/presidentTokens';
import { PresidentButton } from './PresidentButton';
import { PresidentDialog } from './PresidentDialog';
import { PresidentText } from './PresidentText';

interface Props {
  visible: boolean;
  title: string;
  body: string;
  confirmLabel: string;
  onConfirm: () => void;
  /**
   * Serves both the cancel button and the dialog's own closing, so it must be fine to call however
   * the user backs out.
   */
  onCancel: () => void;
}

/** The parent turns `visible` off after either answer. */
export const PresidentConfirmModal = ({ visible, title, body, confirmLabel, onConfirm, onCancel }: Props) => (
  <PresidentDialog visible={visible} title={title} onClose={onCancel}>
    <PresidentText muted>{body}</PresidentText>
    <View style={styles.buttons}>
      <PresidentButton variant="outline" label="Annuler" onPress={onCancel} style={styles.button} />
      <PresidentButton label={confirmLabel} onPress={onConfirm} style={styles.button} />
    </View>
  </PresidentDialog>
);

/**
 * `flex: 1` on both buttons splits the row evenly, whatever the length of `confirmLabel`.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: presidentSpace.sm, marginTop: presidentSpace.sm },
  button: { flex: 1 },
});
