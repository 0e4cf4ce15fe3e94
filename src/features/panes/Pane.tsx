import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ROLE_LABELS } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { IconPlate } from '@/design/IconPlate';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';

export interface PaneProps {
  title: string;
  icon: IconName;
  /** One or two sentences on what the pane is for. */
  text: string;
  /** What the person is here, where that says more than the account's role. */
  capacity?: string;
  /** What can be done here. */
  children?: ReactNode;
}

/** A page that says where the person stands, as whom, and what the place is for. */
export function Pane({ title, icon, text, capacity, children }: PaneProps) {
  const { colors, rootStyle } = useThemedScreen();
  const profile = useSessionProfile();
  const person = profile ? [profile.display_name, capacity ?? ROLE_LABELS[profile.role]] : ['Visiteur'];
  return (
    <ScrollView style={rootStyle} contentContainerStyle={styles.column}>
      <View style={styles.head}>
        <KorvelText variant="hero" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText muted>{person.filter(Boolean).join(' · ')}</KorvelText>
      </View>
      <View style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <IconPlate name={icon} />
        {/* A line never starts with a colon. */}
        <KorvelText>{text.replaceAll(' :', '\u00A0:')}</KorvelText>
      </View>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: {
    alignSelf: 'center',
    gap: spacing.xl,
    width: '100%',
    maxWidth: 640,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xxl,
  },
  head: { gap: spacing.xs, paddingHorizontal: spacing.xs },
  card: { gap: spacing.lg, padding: spacing.xl, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.xl },
});
