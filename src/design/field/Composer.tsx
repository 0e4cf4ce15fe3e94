import { useRef } from 'react';
import {
  ActivityIndicator,
  Platform,
  StyleSheet,
  type TextInputKeyPressEvent,
  useWindowDimensions,
  View,
} from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { readableInk } from '../colour';
import { Icon } from '../Icon';
import type { IconName } from '../iconNames';
import { isDesktopWideLayout } from '../page/layoutInsets';
import { radius, spacing, TOUCH_TARGET } from '../tokens';
import { useAccent } from '../useAccent';
import { Field, type FieldHandle, type FieldLook } from './Field';

export interface ComposerProps {
  /** What the box is for, also while it is empty. */
  label: string;
  sendLabel: string;
  sendIcon?: IconName;
  maxLength?: number;
  /** The device keeps what isn't sent yet. */
  isKept?: boolean;
  autoFocus?: boolean;
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  isLocked: boolean;
  /** Nothing can be sent yet. */
  isWaiting?: boolean;
  isSending: boolean;
  /** The return key sends on a phone too; it does wherever there is a keyboard. */
  returnSends?: boolean;
  /** A pole's colours. */
  accent?: string;
  look?: FieldLook;
}

/** Phones fit the box to its text. So does a browser that knows this; in the others it grows with the line breaks. */
const FITS_TEXT: object | undefined = Platform.select({ web: { fieldSizing: 'content' } });
const MOST_LINES = 4;
const linesOf = (text: string) =>
  Platform.OS === 'web' ? { rows: Math.min(text.split('\n').length, MOST_LINES) } : undefined;

/** Browsers have no `submitBehavior`. With the shift key, and while a word is being composed, Enter stays in the text. */
const sendOnEnter = (send: () => void) => (event: TextInputKeyPressEvent) => {
  const { nativeEvent } = event;
  if (nativeEvent.key !== 'Enter' || Reflect.get(nativeEvent, 'shiftKey') || Reflect.get(nativeEvent, 'isComposing'))
    return;
  event.preventDefault();
  send();
};

/** The box of a conversation, with the button that sends. */
export function Composer(props: ComposerProps) {
  const { label, sendLabel, sendIcon = 'chevron-forward', maxLength, text, onChangeText, onSend, look } = props;
  const { isLocked, isWaiting, isSending, returnSends } = props;
  const ownAccent = useAccent();
  const accent = props.accent ?? ownAccent;
  const ink = readableInk(accent);
  const field = useRef<FieldHandle>(null);
  const hasKeyboard = isDesktopWideLayout(useWindowDimensions().width) && Platform.OS === 'web';
  const sendsOnReturn = hasKeyboard || returnSends;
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
          label={label}
          placeholder={label}
          multiline
          maxLength={maxLength}
          isKept={props.isKept}
          autoFocus={props.autoFocus}
          editable={!isLocked}
          value={text}
          onChangeText={onChangeText}
          submitBehavior={sendsOnReturn ? 'submit' : 'newline'}
          onSubmitEditing={sendsOnReturn ? send : undefined}
          onKeyPress={sendsOnReturn && Platform.OS === 'web' ? sendOnEnter(send) : undefined}
          {...linesOf(text)}
          look={{ ...look, box: [styles.box, FITS_TEXT, look?.box] }}
        />
      </View>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={sendLabel}
        aria-busy={isSending}
        disabled={isIdle}
        haptic
        onPress={send}
        style={[styles.send, { backgroundColor: accent }, isIdle && !isSending && styles.idle]}
      >
        {isSending ? (
          <ActivityIndicator aria-hidden size="small" color={ink} />
        ) : (
          <Icon name={sendIcon} size={20} color={ink} />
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
