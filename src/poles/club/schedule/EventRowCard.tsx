/*
 * Draws one event as a row of a list, with a tag and clock, the caller's content and a line of
 * facts, all inside one pressable area. A shortcut, when given, is a second button laid over the
 * lower right corner as a sibling of that area, so each keeps its own press. The last line of the
 * row then reserves room for the button; without a shortcut it ends in a chevron instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { TOUCH_TARGET } from '@/design/tokens';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubText } from '@/kits/club/components/ClubText';
import {
  type ClubEventKind,
  clubEventTone,
  clubRadius,
  clubSpace,
  clubSurfaceSoft,
} from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { entranceTurn } from '@/kits/match/listEntrance';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  kind: ClubEventKind;
  /**
   * Place in the list. It only sets the row's turn in the entrance, so that the rows fade in one
   * after another.
   */
  index: number;
  tag: ReactNode;
  clockLabel: string;
  /**
   * Unlike on the hero card, the line is drawn even with no part left: its empty text still grows
   * and keeps the chevron at the right edge.
   */
  facts: readonly (string | undefined)[];
  onPress: () => void;
  /**
   * Gives the border the kind's colour and is passed on as accessibility state, so the choice
   * isn't told by colour alone.
   */
  selected?: boolean;
  /** Beside the row's own press. */
  shortcut?: { label: string; variant: 'warning' | 'secondary'; onPress: () => void };
  children: ReactNode;
}

/** One event of a list. */
export function EventRowCard({ kind, index, tag, clockLabel, facts, onPress, selected, shortcut, children }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  return (
    <AnimatedEntrance kind="fadeUp" index={entranceTurn(index) + 1} delayStep={32}>
      <View style={[styles.card, selected && { borderColor: clubEventTone[kind].color }]}>
        <PressableSpring
          accessibilityRole="button"
          accessibilityState={{ selected }}
          haptic
          onPress={() => onPress()}
          style={rowStyles.main}
        >
          <View style={rowStyles.line}>
            <View style={rowStyles.grown}>{tag}</View>
            <ClubText variant="h3">{clockLabel}</ClubText>
          </View>
          {children}
          <View style={[rowStyles.line, shortcut && rowStyles.besideShortcut]}>
            <ClubText variant="caption" muted numberOfLines={2} style={rowStyles.grown}>
              {facts.filter(Boolean).join(' · ')}
            </ClubText>
            {!shortcut && <Icon name="chevron-forward" size={16} color={tokens.faint} />}
          </View>
        </PressableSpring>
        {shortcut && <ClubButton {...shortcut} style={rowStyles.shortcut} />}
      </View>
    </AnimatedEntrance>
  );
}

const stylesOf = clubStyles(tokens => ({ card: clubSurfaceSoft(tokens) }));

/**
 * Serves both as the button's width and as the padding that keeps the facts from running under it,
 * so the two can't drift apart. A longer label has to fit this width too.
 */
const SHORTCUT_WIDTH = 88;

const rowStyles = StyleSheet.create({
  // The card's radius, for the browser's hover and focus.
  main: { gap: clubSpace.sm, padding: clubSpace.lg, borderRadius: clubRadius.xl },
  line: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  grown: { flex: 1 },
  besideShortcut: { minHeight: TOUCH_TARGET, marginBottom: -clubSpace.xs, paddingRight: SHORTCUT_WIDTH },
  // Over the row's press, not inside it: a button in a button can't be reached by keyboard.
  shortcut: { position: 'absolute', right: clubSpace.md, bottom: clubSpace.md, width: SHORTCUT_WIDTH },
});
