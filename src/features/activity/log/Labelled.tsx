import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldLabel } from '@/design/field/Field';
import { spacing } from '@/design/tokens';

/** A control that has no label of its own, under one like a field's. */
export const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.block}>
    <FieldLabel>{label}</FieldLabel>
    {children}
  </View>
);

const styles = StyleSheet.create({ block: { gap: spacing.xs } });
