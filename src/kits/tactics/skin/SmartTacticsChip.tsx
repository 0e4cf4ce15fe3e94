/*
 * Dresses the shared `Chip` in the tactics theme, with a filled look when active and an outlined
 * one at rest. It keeps no state: `active` comes from the caller, who has to change it after
 * `onPress`.
 */
import { StyleSheet } from 'react-native';
import { Chip } from '@/design/Chip';
import type { ChoiceRole } from '@/design/choiceTraits';
import { SmartText } from './SmartText';
import { useSmartTacticsTheme } from './smartTacticsTheme';

interface Props {
  label: string;
  active: boolean;
  onPress: () => void;
  /** "radio" for one choice of several. */
  role?: ChoiceRole;
}

/**
 * The role defaults to a checkbox, which suits a chip that is switched on and off by itself.
 */
export function SmartTacticsChip({ label, active, onPress, role = 'checkbox' }: Props) {
  const { ctaBg, ctaText, border, surface, muted } = useSmartTacticsTheme();
  return (
    <Chip
      role={role}
      selected={active}
      onPress={onPress}
      scaleTo={0.96}
      style={styles.chip}
      pillStyle={
        active ? { borderColor: ctaBg, backgroundColor: ctaBg } : { borderColor: border, backgroundColor: surface }
      }
    >
      <SmartText
        variant="caption"
        numberOfLines={1}
        style={[active ? styles.active : styles.resting, { color: active ? ctaText : muted }]}
      >
        {label}
      </SmartText>
    </Chip>
  );
}

/**
 * The limit works with the single line of text: a longer label is cut off instead of widening the
 * chip.
 */
const styles = StyleSheet.create({
  chip: { maxWidth: 200 },
  active: { fontWeight: '800' },
  resting: { fontWeight: '700' },
});
