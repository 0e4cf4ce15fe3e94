/*
 * Turns a list of shortcuts into a single row of tile buttons that share the width equally, in the
 * order given.
 */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/design/iconNames';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';

export interface Shortcut {
  /**
   * Also serves as the React key, so two shortcuts in one row must not share a label.
   */
  label: string;
  icon: IconName;
  onPress: () => void;
}

/** Equal buttons side by side. */
export const ClubShortcuts = ({ shortcuts }: { shortcuts: readonly Shortcut[] }) => (
  <View style={styles.row}>
    {shortcuts.map(shortcut => (
      <ClubButton key={shortcut.label} {...shortcut} layout="tile" variant="outline" style={styles.button} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: clubSpace.sm },
  button: { flex: 1, minHeight: 76, paddingHorizontal: clubSpace.xs },
});
