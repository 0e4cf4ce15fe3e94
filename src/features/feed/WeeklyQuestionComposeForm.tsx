/*
 * Holds the text of an answer while it is typed and hands it to the parent's `onSubmit`. The text
 * sits in local state, which feeds the field, the counter and the test that enables the button. A
 * press goes through `useCommand`, whose busy state joins the parent's `submitting` to put the
 * button in its loading state. Frame and label colours come from the feed look, so the same form
 * fits the tribune.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCommand } from '@/core/useCommand';
import { accentInk } from '@/design/colour';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { WEEKLY_RESPONSE_MAX_LENGTH } from '@/services/feed/weeklyQuestionRules';
import { feedCard, useFeedLook } from './feedLook';

interface Props {
  /**
   * The parent's own busy state. It adds to the one of this form: the button shows loading while
   * either is set.
   */
  submitting: boolean;
  /** Takes the text as typed. When it fails, the text stays. */
  onSubmit: (body: string) => Promise<void>;
  tribune?: boolean;
}

/** The field in which a member answers the question of the week. */
export function WeeklyQuestionComposeForm({ submitting, onSubmit, tribune = false }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const look = useFeedLook(tribune);
  const { run, isBusy } = useCommand();
  const [body, setBody] = useState('');
  // Clearing comes after the awaited `onSubmit`, so a rejection skips it and the member can press
  // again. The body goes out untrimmed: ' Oui ' enables the button and is sent with both spaces.
  const send = () =>
    run('Publication impossible.', async () => {
      korvelHaptics.confirm();
      await onSubmit(body);
      setBody('');
    });
  return (
    <View style={feedCard(colors, look)}>
      <Field
        label={t('feed.weekly.yourAnswer')}
        look={{ label: [styles.label, { color: accentInk(look.accent, colors) }], box: styles.box }}
        placeholder={t('feed.weekly.composePlaceholder')}
        value={body}
        onChangeText={setBody}
        maxLength={WEEKLY_RESPONSE_MAX_LENGTH}
        multiline
      />
      <View style={styles.footer}>
        <KorvelText variant="caption" muted>
          {t('feed.weekly.charCount', { n: body.length, max: WEEKLY_RESPONSE_MAX_LENGTH })}
        </KorvelText>
        <KorvelButton
          size="sm"
          label={t('feed.weekly.publish')}
          disabled={!body.trim()}
          loading={submitting || isBusy}
          onPress={send}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: 11, letterSpacing: 1, textTransform: 'uppercase' },
  box: { minHeight: 110 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
