/*
 * Shows a dialog with one multiline field and two buttons, and hands the typed reason to the
 * parent. The raw text lives here, while visibility and the busy state belong to the parent.
 * Pressing confirm runs the field check first, and `onConfirm` gets the trimmed text only when
 * that check passes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field, type FieldProps } from '../field/Field';
import { useFieldErrors } from '../field/useFieldErrors';
import { KorvelButton } from '../KorvelButton';
import { KorvelSurface } from '../KorvelSurface';
import { KorvelText } from '../KorvelText';
import { spacing } from '../tokens';
import { AnimatedDialogShell } from './AnimatedDialogShell';

interface Props extends Pick<FieldProps, 'label' | 'placeholder' | 'maxLength'> {
  visible: boolean;
  title: string;
  /** What follows. */
  text?: string;
  /** Asked for when nothing was typed. Without it, the reason is optional. */
  missing?: string;
  cancel: string;
  confirm: string;
  isBusy?: boolean;
  onClose: () => void;
  /** The dialog stays until the parent turns `visible` off. */
  onConfirm: (reason: string) => void;
}

/** Asks for the reason of a decision that somebody else will read. */
export function ReasonDialog(props: Props) {
  // The rest holds the field's own props: `label`, `placeholder` and `maxLength`. They are spread
  // first on the field, so the fixed props after them win.
  const { visible, title, text, missing, cancel, confirm, isBusy, onClose, onConfirm, ...field } = props;
  const [reason, setReason] = useState('');
  // Spaces alone count as nothing typed: "  " trims to an empty string and yields `missing`, while
  // " late " yields no error.
  const errors = useFieldErrors({ reason: reason.trim() ? undefined : missing });
  return (
    <AnimatedDialogShell visible={visible} onClose={onClose} accessibilityLabel={title}>
      <KorvelSurface variant="elevated" style={styles.card}>
        <KorvelText variant="title" accessibilityRole="header">
          {title}
        </KorvelText>
        {text && <KorvelText>{text}</KorvelText>}
        <Field {...field} {...errors.at('reason')} isKept multiline value={reason} onChangeText={setReason} />
        <View style={styles.buttons}>
          <KorvelButton variant="secondary" label={cancel} onPress={onClose} style={styles.half} />
          <KorvelButton
            variant="danger"
            label={confirm}
            loading={isBusy}
            onPress={() => errors.check() && onConfirm(reason.trim())}
            style={styles.half}
          />
        </View>
      </KorvelSurface>
    </AnimatedDialogShell>
  );
}

/**
 * Two halves of 50% plus the gap would overflow the row and wrap. At 40% both fit, then grow to
 * fill it.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.lg, padding: spacing.lg },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  half: { flexGrow: 1, flexBasis: '40%' },
});
