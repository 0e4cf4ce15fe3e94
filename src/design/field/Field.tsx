/**
 * The only text input: a label, the box, and the error below it, in the colours of the shell around it.
 *
 *   <Field label="Heure" kind="time" value={time} onChangeText={setTime} {...errors.at('time')} />
 *
 * `kind` chooses the keyboard, and `errors` comes from `useFieldErrors`. Inside a `Page`, a `PageScroll`, a
 * `FieldScroll` or a list, the field is scrolled into sight when it has the focus or an error. A text keeps to the length
 * of its kind, or to `maxLength`, and the field says when it cuts one. A pole dresses it with
 * a `look`. Other properties go to the `TextInput`.
 */
import { type ReactNode, type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { formatCount } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { accentInk } from '../colour';
import { Icon } from '../Icon';
import type { IconName } from '../iconNames';
import { KorvelText, withFallback } from '../KorvelText';
import { fontFamily, radius, spacing, TOUCH_TARGET } from '../tokens';
import { useThemeColors } from '../useThemedScreen';
import { FIELD_KINDS, type FieldKind } from './fieldKinds';
import { longestText } from './fieldLength';
import { useFieldInSight } from './useFieldInSight';
import { useTypedText } from './useTypedText';

/** What is left out comes from the theme. */
export interface FieldLook {
  box?: StyleProp<TextStyle>;
  label?: StyleProp<TextStyle>;
  placeholderInk?: string;
  iconInk?: string;
  iconSize?: number;
  errorInk?: string;
}

export type FieldHandle = Pick<TextInput, 'focus' | 'blur'>;

export interface FieldProps extends Omit<TextInputProps, 'style' | 'placeholderTextColor'> {
  /** Above the box, and its name for screen readers. */
  label: string;
  /** For a box whose placeholder says the same, such as a search or a composer. */
  hideLabel?: boolean;
  kind?: FieldKind;
  icon?: IconName;
  /** The text outlives the field, so that nobody is asked before they leave it. */
  isKept?: boolean;
  /** Masks the text, with a button that shows it. */
  secureToggle?: boolean;
  /** A control at the right of the box. */
  beside?: ReactNode;
  error?: string;
  /**
   * Set by `useFieldErrors`: a count of refused submits. The field takes the focus when it
   * increases.
   */
  refusals?: number;
  look?: FieldLook;
  ref?: Ref<FieldHandle>;
}

export function Field(props: FieldProps) {
  const {
    label,
    hideLabel,
    kind = 'text',
    icon,
    secureToggle,
    isKept,
    beside,
    error,
    refusals = 0,
    look,
    ref,
    maxLength: limit = longestText(kind, props.multiline),
    ...rest
  } = props;
  const colors = useThemeColors();
  const { placeholderInk = colors.textMuted, iconInk = colors.textMuted, iconSize = 16 } = look ?? {};
  const errorInk = look?.errorInk ?? accentInk(colors.error, colors);
  const errorId = useId();
  const [isMasked, setMasked] = useState(true);

  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), blur: () => input.current?.blur() }), []);
  const inSight = useFieldInSight(input, error, refusals);
  const isLosable = !isKept && !secureToggle && kind !== 'search';
  const typed = useTypedText({ ...rest, limit, isLosable });

  return (
    <View ref={inSight.block} collapsable={false} style={styles.block}>
      {!hideLabel && <FieldLabel style={look?.label}>{label}</FieldLabel>}
      <View style={styles.row}>
        {/* The icon and the button lie over the input, so that a tap or a focus ring covers the whole box. */}
        <View style={styles.fill}>
          <TextInput
            accessibilityLabel={label}
            aria-invalid={Boolean(error)}
            aria-describedby={error ? errorId : undefined}
            placeholderTextColor={placeholderInk}
            {...FIELD_KINDS[kind]}
            {...rest}
            {...(secureToggle && { secureTextEntry: isMasked })}
            // The system's own limit would cut a pasted text without a word. It can't be undone in a field without a `value`.
            maxLength={rest.value === undefined ? limit : undefined}
            onChangeText={typed.change}
            ref={input}
            onFocus={event => {
              inSight.onFocus();
              rest.onFocus?.(event);
            }}
            onBlur={event => {
              inSight.onBlur();
              rest.onBlur?.(event);
            }}
            style={[
              styles.box,
              { backgroundColor: colors.surface, borderColor: colors.borderMedium, color: colors.text },
              rest.multiline && styles.tall,
              look?.box,
              icon && { paddingLeft: spacing.lg + iconSize + spacing.sm },
              secureToggle && styles.besideEye,
              error ? { borderColor: errorInk } : undefined,
            ]}
          />
          {icon && (
            <View style={styles.icon}>
              <Icon name={icon} size={iconSize} color={iconInk} />
            </View>
          )}
          {secureToggle && (
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={isMasked ? 'Afficher le mot de passe' : 'Masquer le mot de passe'}
              scaleTo={0.92}
              onPress={() => setMasked(!isMasked)}
              style={styles.eye}
            >
              <Icon name={isMasked ? 'eye' : 'eye-off'} size={iconSize} color={iconInk} />
            </PressableSpring>
          )}
        </View>
        {beside}
      </View>
      {typed.isCut && (
        <KorvelText role="status" style={[styles.error, { color: colors.textMuted }]}>
          {`Texte trop long : la suite a été coupée (${formatCount(limit, 'caractère')} au plus).`}
        </KorvelText>
      )}
      {error ? (
        <KorvelText id={errorId} role="alert" style={[styles.error, { color: errorInk }]}>
          {error}
        </KorvelText>
      ) : null}
    </View>
  );
}

/** Also for the controls of a form that are not text, such as a row of chips. */
export const FieldLabel = ({ style, children }: { style?: StyleProp<TextStyle>; children: string }) => (
  <KorvelText variant="caption" style={style}>
    {children}
  </KorvelText>
);

const overBox = { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  block: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  box: {
    minHeight: 48,
    paddingVertical: spacing.sm,
    paddingLeft: spacing.lg,
    paddingRight: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.md,
    fontFamily: withFallback(fontFamily.regular),
    fontSize: 16, // below this, a phone's browser zooms in on the field
  },
  tall: { minHeight: 100, paddingVertical: spacing.md, textAlignVertical: 'top' },
  besideEye: { paddingRight: TOUCH_TARGET + spacing.xs },
  icon: { ...overBox, left: spacing.lg, pointerEvents: 'none' },
  eye: { ...overBox, right: spacing.xs, alignItems: 'center', width: TOUCH_TARGET },
  error: { fontSize: 12, lineHeight: 16 },
});
