/*
 * Offers one button per kind of window and opens the chosen one. A single state value names the
 * open window, and windowOf turns a name into the props that the shells share, so the shells
 * differ in component and variant alone. Closing, whether asked by the shell or by the inner
 * button, clears that value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedDialogShell } from '@/design/windows/AnimatedDialogShell';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { ModalSheet } from '@/design/windows/ModalSheet';

/**
 * `as const` keeps the literal names, from which the type below is derived. A misspelt name given
 * to windowOf then fails to compile instead of yielding a window that never opens.
 */
const WINDOWS = ['Feuille', 'Panneau', 'Volet compact', 'Volet haut', 'Volet entier', 'Dialogue'] as const;

type Window = (typeof WINDOWS)[number];

export function MotionSheetsSection() {
  const { surface } = useThemeColors();
  // Undefined means that no window is open. One value instead of a flag per window makes it
  // impossible for two to be visible together.
  const [open, setOpen] = useState<Window>();
  const onClose = () => setOpen(undefined);
  // Every shell stays rendered with its own `visible`, so closing changes a prop and doesn't
  // unmount the shell from here. The name also serves as accessibility label and header.
  // 'Dialogue' alone gets a surface colour and an autofocused field; for the others the `&&` gives
  // false, which both style arrays and JSX ignore.
  const windowOf = (name: Window) => ({
    visible: open === name,
    onClose,
    accessibilityLabel: name,
    children: (
      <View style={[styles.content, name === 'Dialogue' && { backgroundColor: surface }]}>
        <KorvelText variant="title" accessibilityRole="header">
          {name}
        </KorvelText>
        {name === 'Dialogue' && <Field autoFocus label="Motif" />}
        <KorvelButton label="Terminé" onPress={onClose} />
      </View>
    ),
  });

  return (
    <View style={styles.row}>
      {WINDOWS.map(name => (
        <KorvelButton key={name} label={name} variant="secondary" onPress={() => setOpen(name)} />
      ))}
      <ModalSheet variant="sheet" {...windowOf('Feuille')} />
      <ModalSheet {...windowOf('Panneau')} />
      <AnimatedModalShell variant="compact" handleOnly {...windowOf('Volet compact')} />
      <AnimatedModalShell variant="tall" {...windowOf('Volet haut')} />
      <AnimatedModalShell {...windowOf('Volet entier')} />
      <AnimatedDialogShell {...windowOf('Dialogue')} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  content: { gap: spacing.md, padding: spacing.lg, borderRadius: radius.xl },
});
