/*
 * Lists a shell's links and an optional sign-out row in one bordered card, coloured by the `tone`
 * it receives. Both kinds of row share `Row`, which supplies the press behaviour and the round
 * icon badge, while the caller supplies what stands beside it. The section holds no state and
 * passes each press to the handler it was given.
 */
import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { colors, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

export interface ShellAccountLink {
  /**
   * Serves as the React key and as part of the row's `testID`, so it must be unique within the
   * list.
   */
  key: string;
  icon: IconName;
  label: string;
  hint?: string;
  onPress: () => void;
}

/** The colours of the shell in which the section stands. */
export interface ShellTone {
  foreground: string;
  muted: string;
  /** The chevrons; `muted` without it. */
  faint?: string;
  surface: string;
  border: string;
  destructive: string;
  /**
   * Behind the icons of the links; white at 6% opacity without it. The sign-out row has its own
   * tint.
   */
  iconBg?: string;
}

interface RowProps {
  icon: IconName;
  label: string;
  color: string;
  badge: string;
  testID?: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The wrapper around `onPress` drops the press event, so handlers are called without arguments.
 */
function Row({ icon, label, color, badge, testID, onPress, children }: RowProps) {
  return (
    <PressableSpring
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      scaleTo={0.98}
      haptic
      onPress={() => onPress()}
      style={styles.row}
    >
      <View style={[styles.badge, { backgroundColor: badge }]}>
        <Icon name={icon} size={17} color={color} />
      </View>
      {children}
    </PressableSpring>
  );
}

/**
 * `key` can be read here because it is a field of the `link` object; React would not hand over a
 * prop of that name.
 */
function LinkRow({ link: { key, icon, label, hint, onPress }, tone }: { link: ShellAccountLink; tone: ShellTone }) {
  const badge = tone.iconBg ?? withAlpha('#FFFFFF', 0.06);
  return (
    <Row testID={`menu-row-${key}`} icon={icon} label={label} color={tone.foreground} badge={badge} onPress={onPress}>
      <View style={styles.texts}>
        <KorvelText style={{ color: tone.foreground }}>{label}</KorvelText>
        {hint ? (
          <KorvelText variant="caption" numberOfLines={1} style={{ color: tone.muted }}>
            {hint}
          </KorvelText>
        ) : null}
      </View>
      <Icon name="chevron-forward" size={14} color={tone.faint ?? tone.muted} />
    </Row>
  );
}

interface Props {
  title?: string;
  links?: readonly ShellAccountLink[];
  /** A shell that wants a confirmation asks for it here. */
  onSignOut?: () => void;
  signOutLabel?: string;
  /**
   * Turn it off where something else already keeps the end of the menu clear: the bottom padding
   * is then 0.
   */
  safeBottom?: boolean;
  tone: ShellTone;
  style?: StyleProp<ViewStyle>;
}

/** The account block at the end of a shell's menu. */
export function ShellAccountSection({
  title = 'Compte',
  links = [],
  onSignOut,
  signOutLabel = 'Se déconnecter',
  safeBottom = true,
  tone,
  style,
}: Props) {
  const insets = useSafeAreaInsets();
  // Without rows there is no title or empty card either. The insets are read above this return
  // because hooks must run on each render.
  if (links.length === 0 && !onSignOut) return null;
  // At least 12 points are kept where the device has no inset: 0 gives 12 plus `spacing.md`, 34
  // gives 34 plus `spacing.md`. `style` comes later in the array and can override it.
  const paddingBottom = safeBottom ? Math.max(insets.bottom, 12) + spacing.md : 0;
  return (
    <View style={[styles.section, { paddingBottom }, style]}>
      <KorvelText variant="eyebrow" style={[styles.title, { color: tone.muted }]}>
        {title}
      </KorvelText>
      <View style={[styles.list, { backgroundColor: tone.surface, borderColor: tone.border }]}>
        {links.map((link, place) => (
          <Fragment key={link.key}>
            <LinkRow link={link} tone={tone} />
            {onSignOut || place < links.length - 1 ? (
              <View testID="divider" style={[styles.divider, { backgroundColor: tone.border }]} />
            ) : null}
          </Fragment>
        ))}
        {onSignOut ? (
          <Row
            icon="log-out"
            label={signOutLabel}
            color={tone.destructive}
            badge={withAlpha(colors.error, 0.12)}
            onPress={onSignOut}
          >
            <KorvelText style={[styles.texts, styles.signOut, { color: tone.destructive }]}>{signOutLabel}</KorvelText>
          </Row>
        ) : null}
      </View>
    </View>
  );
}

/**
 * Shared by the badge and the divider's margin, which have to change together.
 */
const BADGE = 34;

/**
 * The divider starts where the texts do: the row's side padding, the badge and the gap add up to
 * its left margin. The list hides its overflow so that rows are cut at the rounded corners.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  title: { paddingHorizontal: spacing.xs },
  list: { overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth, borderRadius: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  badge: { alignItems: 'center', justifyContent: 'center', width: BADGE, height: BADGE, borderRadius: BADGE / 2 },
  texts: { flex: 1 },
  signOut: { fontWeight: '700' },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: spacing.lg + BADGE + spacing.md },
});
