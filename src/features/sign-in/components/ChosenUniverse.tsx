/*
 * Shows the chosen universe with a button that opens a picker to change it. The choice belongs to
 * the parent: a pick goes out through onChoose and comes back as a new pole, while this component
 * keeps just whether the picker is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { UniversePicker } from '@/features/onboarding/UniversePicker';
import { universeLabel } from '@/features/onboarding/universes';

interface Props {
  pole: CarouselPole;
  /**
   * Blocks the opening button. A picker that is already open isn't affected by it.
   */
  disabled: boolean;
  onChoose: (pole: CarouselPole) => void;
}

/** It draws the picker itself: a phone opens a second window only from within the first. */
export function ChosenUniverse({ pole, disabled, onChoose }: Props) {
  const colors = useThemeColors();
  // The picker is mounted only while this is true, so each opening starts a fresh one from the
  // current pole.
  const [isChoosing, setChoosing] = useState(false);
  return (
    <View style={[styles.row, { borderColor: colors.border }]}>
      <View style={styles.texts}>
        <KorvelText variant="caption">Univers</KorvelText>
        <KorvelText variant="section">{universeLabel(pole)}</KorvelText>
      </View>
      <KorvelButton
        label="Changer"
        accessibilityLabel="Changer d’univers"
        variant="secondary"
        size="sm"
        disabled={disabled}
        onPress={() => setChoosing(true)}
      />
      {isChoosing && (
        <UniversePicker
          current={pole}
          onDismiss={() => setChoosing(false)}
          onChoose={chosen => {
            // Choosing has to close the picker here, because onDismiss covers only the case of
            // leaving without a choice.
            setChoosing(false);
            onChoose(chosen);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.md,
    paddingLeft: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  texts: { flex: 1 },
});
