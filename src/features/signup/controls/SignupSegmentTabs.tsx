/*
 * Lays out a row of tabs as chips in a strip and marks the one whose id equals active. The tabs
 * hold no state: a press reports the id through onSelect, and the caller passes it back as active.
 */
import { StyleSheet } from 'react-native';
import { Chip, ChipStrip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP, whiteAt } from '@/kits/auth/authLook';

/**
 * Id ties the props together: with a union of ids, active and the argument of onSelect are checked
 * against the same union.
 */
interface Props<Id extends string> {
  tabs: readonly { id: Id; label: string }[];
  active: Id;
  onSelect: (id: Id) => void;
  /**
   * Lowers the minimum height from 40 to 34 and tightens the padding and the margin below.
   */
  compact?: boolean;
}

export const SignupSegmentTabs = <Id extends string>({ tabs, active, onSelect, compact = false }: Props<Id>) => (
  <ChipStrip
    role="tablist"
    contentContainerStyle={styles.rail}
    style={{ marginBottom: compact ? spacing.sm : spacing.md }}
  >
    {tabs.map(({ id, label }) => {
      const isActive = id === active;
      return (
        <Chip
          key={id}
          role="tab"
          selected={isActive}
          scaleTo={0.96}
          onPress={() => onSelect(id)}
          pillStyle={[styles.pill, compact && styles.compact, isActive && styles.active]}
        >
          <KorvelText
            numberOfLines={1}
            maxFontSizeMultiplier={1.05}
            style={[styles.label, isActive && styles.activeLabel]}
          >
            {label}
          </KorvelText>
        </Chip>
      );
    })}
  </ChipStrip>
);

/**
 * The flexGrow of the rail lets its content fill the strip, so that a few tabs sit in the centre.
 * Compact and active follow pill in the style list and override it.
 */
const styles = StyleSheet.create({
  rail: { flexGrow: 1, justifyContent: 'center' },
  pill: { minHeight: 40, paddingHorizontal: spacing.lg, borderColor: 'transparent', backgroundColor: whiteAt(0.08) },
  compact: { minHeight: 34, paddingHorizontal: spacing.md },
  active: { backgroundColor: AUTH_XP.goldBright },
  label: { color: AUTH_XP.text, fontSize: 13, lineHeight: 18, fontWeight: '600' },
  activeLabel: { color: AUTH_XP.black, fontWeight: '700' },
});
