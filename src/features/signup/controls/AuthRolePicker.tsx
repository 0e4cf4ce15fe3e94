/*
 * Renders a radio group with one card for each role that roleOptionsFor admits. The chosen role
 * stays with the caller: a press hands the option's value to onChange, and the selected card
 * changes once that comes back as value.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { spacing } from '@/design/tokens';
import { useThemeLine } from '@/design/useThemedScreen';
import { roleOptionsFor } from '../catalog/roleOptions';
import { ChoiceCard } from './ChoiceCard';

interface Props {
  value: UserRole;
  onChange: (role: UserRole) => void;
  /** The active one by default. */
  productLine?: ProductLine;
}

/** The roles that a product line admits, each with what it is for. */
export function AuthRolePicker({ value, onChange, productLine }: Props) {
  // Read even when productLine is passed, because a hook can't be called conditionally. The given
  // line wins below through `??`.
  const activeLine = useThemeLine();
  return (
    <View role="radiogroup" aria-label="Profil" style={styles.list}>
      {roleOptionsFor(productLine ?? activeLine).map(option => (
        <ChoiceCard
          key={option.value}
          icon={option.icon}
          label={option.label}
          hint={option.description}
          selected={option.value === value}
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.sm, marginBottom: spacing.md } });
