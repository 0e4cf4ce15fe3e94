import type { ReactNode } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText, withFallback } from '@/design/KorvelText';
import { fontFamily, radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

const ICON_SIZE = 16;

export const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.labelled}>
    <KorvelText variant="eyebrow" style={styles.label}>
      {label}
    </KorvelText>
    {children}
  </View>
);

interface Props extends Omit<TextInputProps, 'style'> {
  label: string;
  icon?: IconName;
}

export function Field({ label, icon, ...input }: Props) {
  const { surface, borderMedium, text, textMuted } = useThemeColors();
  const look = { backgroundColor: surface, borderColor: borderMedium, color: text };
  return (
    <Labelled label={label}>
      <View>
        <TextInput
          accessibilityLabel={label}
          placeholderTextColor={textMuted}
          {...input}
          style={[styles.input, look, icon && styles.besideIcon, input.multiline && styles.fourLines]}
        />
        {/* It lies on the input, so that a tap on it lands there too. */}
        {icon && (
          <View style={styles.icon}>
            <Icon name={icon} size={ICON_SIZE} color={textMuted} />
          </View>
        )}
      </View>
    </Labelled>
  );
}

const styles = StyleSheet.create({
  labelled: { gap: spacing.xs },
  label: { fontSize: 11, lineHeight: 16, letterSpacing: 0.8 },
  input: {
    minHeight: 48,
    paddingVertical: spacing.md,
    paddingLeft: spacing.md,
    paddingRight: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    fontSize: 16, // below this, a phone's browser zooms in on the field
    fontFamily: withFallback(fontFamily.regular),
  },
  besideIcon: { paddingLeft: spacing.md + ICON_SIZE + spacing.sm },
  fourLines: { minHeight: 112, textAlignVertical: 'top' },
  icon: { position: 'absolute', top: 0, bottom: 0, left: spacing.md, justifyContent: 'center', pointerEvents: 'none' },
});
