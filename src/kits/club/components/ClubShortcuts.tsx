/*
 * Lays out shortcuts as outlined tiles in one row that doesn't wrap, so every further one makes
 * all of them narrower.
 */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/design/iconNames';
import { clubSpace } from '../look/clubDesignSystem';
import { ClubButton } from './ClubButton';

/**
 * `label` is also the React key, so it must be unique within a row.
 */
export interface Shortcut {
  label: string;
  icon: IconName;
  onPress: () => void;
  disabled?: boolean;
  busy?: boolean;
}

/** Equal buttons side by side. */
export const ClubShortcuts = ({ shortcuts }: { shortcuts: readonly Shortcut[] }) => (
  <View style={styles.row}>
    {shortcuts.map(shortcut => (
      <ClubButton key={shortcut.label} {...shortcut} layout="tile" variant="outline" style={styles.button} />
    ))}
  </View>
);

/**
 * `flex: 1` shares the width equally, however long the labels are.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: clubSpace.sm },
  button: { flex: 1, minHeight: 76, paddingHorizontal: clubSpace.xs },
});
