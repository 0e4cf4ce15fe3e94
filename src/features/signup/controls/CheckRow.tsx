import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { AUTH_XP } from '@/kits/auth/authLook';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  /** The whole sentence, for screen readers. */
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  error?: string;
  /** The sentence as it is shown, which may have links. */
  children: ReactNode;
}

const BOX = 24;

/** A consent. The box is a control of its own, beside its sentence, because a check box can't contain links. */
export const CheckRow = ({ label, checked, onChange, error, children }: Props) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <PressableSpring
        {...choiceTraits('checkbox', checked, () => onChange(!checked))}
        accessibilityLabel={label}
        haptic
        scaleTo={0.92}
        style={styles.target}
      >
        <View style={[styles.box, checked && styles.checked]}>
          {checked && <Icon name="checkmark-circle" size={16} color={AUTH_XP.black} />}
        </View>
      </PressableSpring>
      <View style={styles.sentence}>{children}</View>
    </View>
    {error ? (
      <KorvelText role="alert" style={styles.error}>
        {error}
      </KorvelText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  // The box lines up with the fields and with its sentence. The target reaches beyond it on all sides.
  target: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: AUTH_XP.radiusSm,
    marginTop: (BOX - TOUCH_TARGET) / 2,
    marginLeft: (BOX - TOUCH_TARGET) / 2,
  },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BOX,
    height: BOX,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.4)',
    borderRadius: 6,
  },
  checked: { borderColor: AUTH_XP.goldBright, backgroundColor: AUTH_XP.goldBright },
  sentence: { flex: 1, minHeight: BOX, justifyContent: 'center' },
  error: { color: AUTH_XP.error, fontSize: 12, lineHeight: 16 },
});
