/** The selectable rows of the creation screen in the coach's look. */
import type { ReactNode } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { MemberAvatar } from '@/design/MemberAvatar';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ConvocationLook } from './ConvocationBlock';

/**
 * Takes the role and the press handler from the caller, because the same row serves as a checkbox
 * and as a button that navigates.
 */
interface EntryProps extends Pick<PressableProps, 'accessibilityRole' | 'onPress'> {
  /** An icon, or else a person's photo or the first letter of the title. */
  icon?: IconName;
  /**
   * Used only when there is no icon.
   */
  photoUrl?: string;
  title: string;
  /**
   * Joined to the title in the spoken label, as in "Seniors, Seniors • 1 joueur". Tests find the
   * row by this text.
   */
  caption?: string;
  /** Undefined for an entry that navigates instead of being selected. */
  chosen?: boolean;
}

/**
 * Three states follow from chosen: true gives the accent border and a checkmark, false neither,
 * and undefined a chevron. Testing only for a falsy value would put the chevron on unticked rows
 * too. The caller's props are spread first, so the label and the style set here win.
 */
export function CoachEntry({ icon, photoUrl, title, caption, chosen, ...press }: EntryProps) {
  const { accentInk, border, surface, elevated, soft, muted } = useCoachTokens();
  return (
    <PressableSpring
      {...press}
      haptic
      accessibilityLabel={caption ? `${title}, ${caption}` : title}
      style={[styles.entry, { borderColor: chosen ? accentInk : border, backgroundColor: chosen ? soft : surface }]}
    >
      <View style={[styles.badge, { backgroundColor: elevated }]}>
        {icon ? (
          <Icon name={icon} size={20} color={accentInk} />
        ) : (
          <MemberAvatar name={title} photoUrl={photoUrl} size={40} colour={accentInk} style={styles.face} />
        )}
      </View>
      <View style={styles.texts}>
        <CoachText style={(icon || chosen) && styles.bold}>{title}</CoachText>
        {caption ? (
          <CoachText variant="caption" muted>
            {caption}
          </CoachText>
        ) : null}
      </View>
      {chosen && <Icon name="checkmark-circle" size={22} color={accentInk} />}
      {chosen === undefined && <Icon name="chevron-forward" size={18} color={muted} />}
    </PressableSpring>
  );
}

/**
 * Borrows the style of an unselected chip for a plain action, hence the fixed false in both calls.
 */
export function CoachPillButton({ label, onPress }: { label: string; onPress: () => void }) {
  const tokens = useCoachTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={onPress}
      style={[styles.pill, coachChipContainerStyle(false, tokens)]}
    >
      <CoachText variant="caption" {...coachChipTextProps(false)}>
        {label}
      </CoachText>
    </PressableSpring>
  );
}

/**
 * A constant at module level, so its components keep their identity between renders. Built inside
 * a component, they would be new types each time and React would remount the rows.
 */
export const COACH_LOOK: ConvocationLook = {
  Text: CoachText,
  // Calls a hook, so it has to be rendered as a component and not called like a plain function.
  ModeChip({ label, chosen, onPress }) {
    const tokens = useCoachTokens();
    return (
      <Chip role="radio" selected={chosen} onPress={onPress} pillStyle={coachChipContainerStyle(chosen, tokens)}>
        <CoachText variant="caption" {...coachChipTextProps(chosen)}>
          {label}
        </CoachText>
      </Chip>
    );
  },
  // chosen is passed twice: choiceTraits makes the traits of a checkbox from it, and CoachEntry
  // its colours and checkmark. A category that is missing or only spaces falls back to the word
  // "Catégorie".
  TeamEntry: ({ team, players, chosen, onPress }) => (
    <CoachEntry
      {...choiceTraits('checkbox', chosen, onPress)}
      icon="shield"
      title={team.name}
      caption={`${team.category?.trim() || 'Catégorie'} • ${formatCount(players, 'joueur')}`}
      chosen={chosen}
    />
  ),
  // Without an icon the row shows the person's photo or initial, and the name turns bold only once
  // ticked.
  MemberEntry: ({ name, photoUrl, chosen, onPress }) => (
    <CoachEntry {...choiceTraits('checkbox', chosen, onPress)} title={name} photoUrl={photoUrl} chosen={chosen} />
  ),
  List: ({ children }: { children: ReactNode }) => <View style={styles.list}>{children}</View>,
};

/**
 * The badge is 40 wide and high to match the avatar's size; change them together.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: 16,
  },
  face: { borderRadius: radius.pill },
  badge: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.pill },
  texts: { flex: 1 },
  bold: { fontWeight: '700' },
  pill: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
});
