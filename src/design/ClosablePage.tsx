/*
 * Lays out a page whose header bar holds the brand name on the left and a round close button on
 * the right. The bar is built here and handed to CentredPage with the children, so the page
 * decides where both go. Closing is left to the caller: the button just runs `onClose`.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { Icon } from './Icon';
import { KorvelText } from './KorvelText';
import { CentredPage } from './page/CentredPage';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  /**
   * The button shows an icon without text, so this label is its only name for screen readers. Pass
   * one wherever the default French word doesn't fit.
   */
  closeLabel?: string;
  onClose: () => void;
}

/** A centred page below the brand's name and a close button. */
export function ClosablePage({ closeLabel = 'Fermer', onClose, children }: PropsWithChildren<Props>) {
  const colors = useThemeColors();
  const header = (
    <View style={styles.bar}>
      <KorvelText variant="brand">KORVEL</KorvelText>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={closeLabel}
        scaleTo={0.92}
        haptic
        onPress={onClose}
        style={[styles.close, { backgroundColor: colors.surface, borderColor: colors.border }]}
      >
        <Icon name="close" />
      </PressableSpring>
    </View>
  );
  return (
    <CentredPage header={header} gap={spacing.lg}>
      {children}
    </CentredPage>
  );
}

/**
 * With `space-between`, the two children of the bar are pushed to its opposite ends.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.md,
  },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
