/*
 * Draws the club's button in one of five variants, with an optional icon and a busy state. The
 * variant picks two things under the same key: the ink from INKS, shared by spinner, icon and
 * label, and the box from the style sheet.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { clubRadius, clubShadow, clubSpace } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

/**
 * Holds names of tokens, not colours, because the colours are known only once the theme is read.
 * The keys also form the type of `variant`, and each needs a style of the same name below.
 */
const INKS = {
  primary: 'onAccent',
  secondary: 'accentInk',
  /** For what people still have to answer. */
  warning: 'warning',
  outline: 'foreground',
  ghost: 'foreground',
} as const;

interface Props {
  label?: string;
  /** What a screen reader says where the label alone is ambiguous. */
  name?: string;
  onPress?: () => void;
  variant?: keyof typeof INKS;
  icon?: IconName;
  disabled?: boolean;
  /** Shows a spinner in place of the icon and ignores presses. */
  busy?: boolean;
  /** 'tile' stacks the icon above the label, on an outlined button only. */
  layout?: 'row' | 'tile';
  style?: StyleProp<ViewStyle>;
}

/**
 * `name` defaults to `label`, so `label` has to be destructured before it.
 */
export function ClubButton({
  label,
  name = label,
  onPress,
  variant = 'primary',
  icon,
  disabled,
  busy,
  layout = 'row',
  style,
}: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // A variant that isn't in the table gets the ink of 'ghost'. It finds no box style either, so it
  // looks like a ghost button.
  const color = tokens[INKS[variant] ?? INKS.ghost];
  const isTile = layout === 'tile';
  // Both `disabled` and `busy` block presses, but a busy button isn't dimmed, even when it is
  // disabled too: the spinner already tells why it doesn't respond.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={name}
      scaleTo={0.97}
      haptic
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={() => onPress?.()}
      style={[
        styles.button,
        styles[variant],
        isTile && variant === 'outline' && styles.tile,
        disabled && !busy && styles.disabled,
        style,
      ]}
    >
      {busy && <ActivityIndicator aria-hidden color={color} />}
      {icon && !busy && <Icon name={icon} size={isTile ? 22 : 16} color={color} />}
      <ClubText variant="caption" style={[styles.label, isTile && styles.centred, { color }]}>
        {label}
      </ClubText>
    </PressableSpring>
  );
}

/**
 * `tile` is applied after `outline`, so its minimum height of 96 replaces 52. The caller's style
 * comes after both. `ghost` is empty but must stay, since the styles are looked up by variant.
 */
const stylesOf = clubStyles(tokens => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: clubSpace.sm,
    maxWidth: '100%',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: clubSpace.lg,
    paddingVertical: clubSpace.sm,
    borderRadius: clubRadius.md,
  },
  primary: { backgroundColor: tokens.accent, ...clubShadow.accent(tokens) },
  secondary: { borderWidth: 1, borderColor: tokens.border, backgroundColor: tokens.accentSoft },
  warning: { borderWidth: 1, borderColor: tokens.border, backgroundColor: tokens.warningSoft },
  outline: { minHeight: 52, borderWidth: 1.5, borderColor: tokens.borderStrong, borderRadius: clubRadius.lg },
  ghost: {},
  tile: { flexDirection: 'column', minHeight: 96, borderRadius: clubRadius.xl },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, fontWeight: '700' },
  centred: { textAlign: 'center' },
}));
