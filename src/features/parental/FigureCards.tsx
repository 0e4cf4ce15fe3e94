/*
 * Lays out a few figures as equally wide cards in one row, each with an icon, a value and a
 * caption. The caller formats the values and chooses the order.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';

/**
 * The label also serves as the React key, so two figures in one row must not share it.
 */
export interface Figure {
  icon: IconName;
  value: string | number;
  label: string;
}

/** Figures side by side. */
export function FigureCards({ figures }: { figures: readonly Figure[] }) {
  const ink = useAccentInk();
  return (
    <View style={styles.row}>
      {figures.map(({ icon, value, label }) => (
        <KorvelSurface key={label} variant="module" style={styles.figure}>
          <Icon name={icon} size={18} color={ink} />
          <KorvelText variant="title" numberOfLines={1} adjustsFontSizeToFit>
            {value}
          </KorvelText>
          <KorvelText variant="caption" muted style={styles.label}>
            {label}
          </KorvelText>
        </KorvelSurface>
      ))}
    </View>
  );
}

/**
 * The cards split the row evenly and it doesn't wrap, so each further figure narrows them all; a
 * long value then shrinks to stay on its line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  figure: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.md,
  },
  label: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
});
