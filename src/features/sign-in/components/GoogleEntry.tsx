/*
 * Puts a translated "or" between two lines above the Google button, to set it apart from the form
 * before it. The props are those of AuthSocialButtons, taken from its type and passed on
 * unchanged, so a change to that component's props reaches callers without an edit here.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AUTH_XP, FAINT_INK } from '@/kits/auth/authLook';
import { AuthSocialButtons } from '../google/AuthSocialButtons';

/** The Google sign-in button, under its divider. */
export function GoogleEntry(props: ComponentProps<typeof AuthSocialButtons>) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.divider}>
        <View style={styles.line} />
        <KorvelText variant="eyebrow" style={styles.word}>
          {t('auth.or')}
        </KorvelText>
        <View style={styles.line} />
      </View>
      <AuthSocialButtons {...props} />
    </>
  );
}

/**
 * Both lines have flex 1, so they share the width left by the word and keep it centred.
 */
const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginVertical: spacing.md },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: AUTH_XP.border },
  word: { color: FAINT_INK },
});
