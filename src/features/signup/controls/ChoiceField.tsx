import { type ReactNode, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { FieldLabel } from '@/design/field/Field';
import { useFieldInSight } from '@/design/field/useFieldInSight';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP } from '@/kits/auth/authLook';

interface Props {
  label: string;
  /** One choice only: a group of radio buttons. */
  isSingle?: boolean;
  error?: string;
  children: ReactNode;
}

/** The frame of a question that is answered with chips or cards: like a text field, it comes into sight with its error. */
export function ChoiceField({ label, isSingle = false, error, children }: Props) {
  const { block } = useFieldInSight(useRef<TextInput>(null), error, 0);
  return (
    <View
      ref={block}
      collapsable={false}
      role={isSingle ? 'radiogroup' : 'group'}
      aria-label={label}
      style={styles.block}
    >
      <FieldLabel style={styles.label}>{label}</FieldLabel>
      {children}
      {error ? (
        <KorvelText role="alert" style={styles.error}>
          {error}
        </KorvelText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.xs, marginBottom: spacing.md },
  label: { color: AUTH_XP.textMuted, fontSize: 11, lineHeight: 16, letterSpacing: 0.5, textTransform: 'uppercase' },
  error: { color: AUTH_XP.error, fontSize: 12, lineHeight: 16 },
});
