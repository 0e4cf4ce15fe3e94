import type { ReactNode } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '@/design/ScreenHeader';
import { radius, spacing } from '@/design/tokens';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { usePageColors } from './usePageColors';

interface Props {
  title: string;
  onBack: () => void;
  /** At the right of the title. */
  action?: ReactNode;
  children: ReactNode;
}

/** The frame of the friendlies' screens. All that stands in it finds the shell's colours as those of the theme. */
export function FriendlyPage({ title, onBack, action, children }: Props) {
  const { colors, isJoueur } = usePageColors();
  const page = (
    <KeyboardAvoidingView behavior="padding" style={[styles.fill, !isJoueur && { backgroundColor: colors.background }]}>
      <ScreenHeader title={title} onBack={onBack} rightAction={action} />
      {children}
    </KeyboardAvoidingView>
  );
  return (
    <ShellColorsContext value={colors}>
      {isJoueur ? (
        <JoueurScreenChrome variant="minimal" hideHero>
          {page}
        </JoueurScreenChrome>
      ) : (
        page
      )}
    </ShellColorsContext>
  );
}

/** With a name, screen readers take what it holds as one thing. */
export function PageCard({ name, children }: { name?: string; children: ReactNode }) {
  const { surface, border } = useThemeColors();
  return (
    <View
      role={name ? 'group' : undefined}
      aria-label={name}
      style={[styles.card, { backgroundColor: surface, borderColor: border }]}
    >
      {children}
    </View>
  );
}

export const PageSpinner = () => (
  <ActivityIndicator aria-label="Chargement" color={useThemeColors().textMuted} style={pageStyles.notice} />
);

export const pageStyles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: 680, paddingHorizontal: spacing.lg },
  list: { gap: spacing.md, paddingBottom: spacing.xl },
  block: { gap: spacing.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  notice: { paddingVertical: spacing.xl, textAlign: 'center' },
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
});
