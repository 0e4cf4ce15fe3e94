import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '@/core/session/useProductLine';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AnimatedDialogShell } from '@/design/windows/AnimatedDialogShell';

const TITLE = 'Refuser la candidature';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** With an empty text when no reason was typed. */
  onConfirm: (reason: string) => void;
}

export function RefusalDialog({ visible, onClose, onConfirm }: Props) {
  const { isWoman } = useAppTheme();
  const [reason, setReason] = useState('');
  return (
    <AnimatedDialogShell visible={visible} onClose={onClose} accessibilityLabel={TITLE}>
      <KorvelSurface variant="elevated" style={styles.card}>
        <KorvelText variant="title" accessibilityRole="header">
          {TITLE}
        </KorvelText>
        <Field
          label={`Motif optionnel (visible par ${isWoman ? 'la joueuse' : 'le joueur'})`}
          placeholder="Ex. profil ne correspond pas au poste…"
          multiline
          value={reason}
          onChangeText={setReason}
        />
        <View style={styles.buttons}>
          <KorvelButton variant="secondary" label="Annuler" onPress={onClose} style={styles.half} />
          <KorvelButton
            variant="danger"
            label="Confirmer le refus"
            onPress={() => {
              onClose();
              onConfirm(reason.trim());
            }}
            style={styles.half}
          />
        </View>
      </KorvelSurface>
    </AnimatedDialogShell>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg, padding: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  half: { flexGrow: 1, flexBasis: '40%' },
});
