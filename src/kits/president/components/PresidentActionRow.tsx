/*
 * Lays out one row of a list or card: a picture or icon, then the texts, then a chevron if the row
 * can be pressed. The same content goes into either a plain view or a springy button, and
 * `onPress` alone decides which. `accent` changes only colours and frame, not behaviour.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { PictureOr } from '@/design/PictureOr';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { PRESIDENT_TOKENS, presidentRadius, presidentSpace } from '../look/presidentTokens';
import { PresidentText } from './PresidentText';

export interface PresidentActionRowProps {
  label: string;
  hint?: string;
  /**
   * Also the switch for the photo: without an icon the whole well is left out, even when
   * `photoUrl` is set.
   */
  icon?: IconName;
  /** A person's, in place of the icon. */
  photoUrl?: string;
  /**
   * Its presence makes the row a button and adds the chevron, so leave it out for rows that only
   * inform.
   */
  onPress?: () => void;
  /** The card's main action. */
  accent?: boolean;
  /**
   * Reaches the pressable form only.
   */
  testID?: string;
  /** Below the texts, such as a bar. */
  children?: ReactNode;
}

export function PresidentActionRow(props: PresidentActionRowProps) {
  const { label, hint, icon, photoUrl, onPress, accent, testID, children } = props;
  // Built once and shared, so both forms of the row look alike inside. An empty `hint` adds no
  // line.
  const content = (
    <>
      {icon && (
        <PictureOr
          uri={photoUrl}
          style={styles.well}
          fallback={
            <View style={[styles.well, accent && styles.accentWell]}>
              <Icon name={icon} size={18} color={accent ? PRESIDENT_TOKENS.accent : PRESIDENT_TOKENS.muted} />
            </View>
          }
        />
      )}
      <View style={styles.texts}>
        <PresidentText style={styles.label}>{label}</PresidentText>
        {hint ? (
          <PresidentText variant="caption" muted>
            {hint}
          </PresidentText>
        ) : null}
        {children}
      </View>
      {onPress && <Icon name="chevron-forward" size={16} color={PRESIDENT_TOKENS.faint} />}
    </>
  );
  const style = [styles.row, accent ? styles.accentRow : styles.plainRow];
  // A row without an action must not be announced as a button or give haptic feedback.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <PressableSpring testID={testID} accessibilityRole="button" haptic onPress={() => onPress()} style={style}>
      {content}
    </PressableSpring>
  );
}

/**
 * `well` styles both the photo and the icon's box, so the texts start at the same place either
 * way. `texts` takes the remaining width and pushes the chevron to the end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: presidentSpace.md,
    minHeight: TOUCH_TARGET,
    paddingVertical: presidentSpace.md,
  },
  plainRow: { borderBottomWidth: 1, borderColor: PRESIDENT_TOKENS.hairline },
  accentRow: {
    paddingHorizontal: presidentSpace.md,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.border,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.champagneSoft,
  },
  well: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.border,
    borderRadius: presidentRadius.sm,
    backgroundColor: PRESIDENT_TOKENS.surfaceMuted,
  },
  accentWell: { backgroundColor: PRESIDENT_TOKENS.accentSoft },
  texts: { flex: 1, gap: presidentSpace.xxs },
  label: { fontWeight: '700' },
});
