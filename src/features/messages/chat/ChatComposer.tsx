import { useRef } from 'react';
import { ActivityIndicator, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Field, type FieldHandle } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { isDesktopWideLayout } from '@/navigation/layoutInsets';
import { MAX_MESSAGE_BODY } from '@/services/messages/messageRules';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  isLocked: boolean;
  /** Nothing can be sent yet. */
  isWaiting: boolean;
  isSending: boolean;
}

/** Phones fit the box to its text. So does a browser that knows this; in the others it grows with the line breaks. */
const FITS_TEXT: object | undefined = Platform.select({ web: { fieldSizing: 'content' } });
const MOST_LINES = 4;
const linesOf = (text: string) =>
  Platform.OS === 'web' ? { rows: Math.min(text.split('\n').length, MOST_LINES) } : undefined;

export function ChatComposer({ text, onChangeText, onSend, isLocked, isWaiting, isSending }: Props) {
  const { t } = useTranslation();
  const accent = useAccent();
  const ink = readableInk(accent);
  const field = useRef<FieldHandle>(null);
  const hasKeyboard = isDesktopWideLayout(useWindowDimensions().width) && Platform.OS === 'web';
  const isIdle = !text.trim() || isLocked || isWaiting || isSending;

  const send = () => {
    if (isIdle) return;
    onSend();
    field.current?.focus(); // in a browser, the press on the button has closed the keyboard
  };
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <Field
          ref={field}
          hideLabel
          label={t('chat.placeholder')}
          placeholder={t('chat.placeholder')}
          multiline
          maxLength={MAX_MESSAGE_BODY}
          editable={!isLocked}
          value={text}
          onChangeText={onChangeText}
          submitBehavior={hasKeyboard ? 'submit' : 'newline'}
          onSubmitEditing={hasKeyboard ? send : undefined}
          {...linesOf(text)}
          look={{ box: [styles.box, FITS_TEXT] }}
        />
      </View>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={t('chat.send')}
        aria-busy={isSending}
        disabled={isIdle}
        haptic
        onPress={send}
        style={[styles.send, { backgroundColor: accent }, isIdle && !isSending && styles.idle]}
      >
        {isSending ? (
          <ActivityIndicator aria-hidden size="small" color={ink} />
        ) : (
          <Icon name="chevron-forward" size={20} color={ink} />
        )}
      </PressableSpring>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  field: { flex: 1 },
  box: { minHeight: TOUCH_TARGET, maxHeight: 120, paddingVertical: 10, borderRadius: radius.xl },
  send: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  idle: { opacity: 0.4 },
});
