/*
 * Draws one group of tools as a heading with a bordered list beneath it. A collapsible group has a
 * pressable heading that shows and hides the list; any other group has a plain heading and stays
 * open. Whether it is open is local state, so groups fold independently of each other. A press on
 * a row reports the tool's id through onSelect.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { TOUCH_TARGET } from '@/design/tokens';
import type { ClubNavId, ClubNavItem, ClubToolGroup } from '@/kits/club/clubNav';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  group: ClubToolGroup;
  /**
   * Drawn in the order given. An empty array would leave a heading above an empty frame, so
   * ClubMenuPane skips such groups.
   */
  items: readonly ClubNavItem[];
  onSelect: (id: ClubNavId) => void;
}

/** One group of the tools' menu: its heading and, while it is open, its rows. */
export function ClubToolGroupList({ group: { title, collapsible, defaultExpanded = false }, items, onSelect }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // A group that can't collapse starts open whatever defaultExpanded says, as it has no control to
  // open it. A collapsible one starts closed unless defaultExpanded is true. Only the first render
  // reads these values, so later changes to the props don't override what the user has folded.
  const [isOpen, setOpen] = useState(!collapsible || defaultExpanded);
  // Collapsible groups get a neutral badge, like their faint dot, while fixed groups carry the
  // pitch colour in both.
  const badge = collapsible ? { fill: tokens.elevated } : { fill: tokens.pitchSoft, color: tokens.pitch };

  // Built once because it goes into either a pressable or a plain View, which keeps both kinds of
  // heading alike.
  const heading = (
    <>
      <View style={[styles.dot, { backgroundColor: collapsible ? tokens.faint : tokens.pitch }]} />
      <ClubText variant="label" muted style={styles.grown}>
        {title}
      </ClubText>
    </>
  );
  // Only a collapsible heading has the button role. Its label names what a press will do, so an
  // open group says 'replier', while aria-expanded gives the present state.
  return (
    <View>
      {collapsible ? (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`${title}, ${isOpen ? 'replier' : 'déplier'}`}
          aria-expanded={isOpen}
          haptic
          onPress={() => setOpen(was => !was)}
          style={styles.heading}
        >
          {heading}
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={tokens.faint} />
        </PressableSpring>
      ) : (
        <View style={styles.heading}>{heading}</View>
      )}
      {isOpen && (
        <View style={styles.list}>
          {items.map(({ id, label, hint, icon }, place) => (
            <PressableSpring
              key={id}
              testID={`menu-row-${id}`}
              accessibilityRole="button"
              accessibilityLabel={label}
              accessibilityHint={hint}
              haptic
              onPress={() => onSelect(id)}
              style={[styles.row, place > 0 && styles.divided]}
            >
              <ClubIconWell icon={icon} size="small" {...badge} />
              <View style={styles.grown}>
                <ClubText style={styles.label}>{label}</ClubText>
                <ClubText variant="caption" muted numberOfLines={1}>
                  {hint}
                </ClubText>
              </View>
              <Icon name="chevron-forward" size={14} color={tokens.faint} />
            </PressableSpring>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The list clips its rows to the rounded corners, which would also cut off an outline drawn
 * outside a row, so outlineOffset is negative and draws it inside. The heading's minHeight keeps
 * it large enough to press. The divider is a top border used from the second row on, so 4 rows
 * have 3 lines and none touches the frame.
 */
const stylesOf = clubStyles(tokens => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.sm,
    minHeight: TOUCH_TARGET,
    paddingLeft: clubSpace.xs,
    paddingRight: clubSpace.lg,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  grown: { flex: 1 },
  list: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: tokens.border,
    borderRadius: clubRadius.md,
    backgroundColor: tokens.surface,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: clubSpace.md,
    paddingHorizontal: clubSpace.lg,
    paddingVertical: clubSpace.md,
    outlineOffset: -3,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: tokens.border },
  label: { fontWeight: '600' },
}));
