import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field, FieldLabel, type FieldProps } from '@/design/field/Field';

export const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.labelled}>
    <FieldLabel style={styles.label}>{label}</FieldLabel>
    {children}
  </View>
);

export const FriendlyField = (field: Omit<FieldProps, 'look'>) => <Field {...field} look={{ label: styles.label }} />;

const styles = StyleSheet.create({
  labelled: { gap: 6 },
  label: { fontSize: 11, fontWeight: '700', lineHeight: 16, letterSpacing: 0.8, textTransform: 'uppercase' },
});
