/*
 * Draws one event as a large card: a tag and clock at the top, the caller's own content below,
 * then optional facts, an optional line on the answers and a row of buttons. The event's kind
 * colours the rail, the border and the gradient, while the answers line takes its colours from the
 * number still missing. The card keeps no state of its own: a press hands the action's id to the
 * caller, which decides what happens.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { flatten } from '@/design/colour';
import { KorvelGradient } from '@/design/KorvelGradient';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubText } from '@/kits/club/components/ClubText';
import { type ClubEventKind, clubEventTone, clubSpace, clubSurfaceSoft } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import type { MatchPresenceSummary } from './eventCardRules';

/**
 * Generic so that a caller's union of ids reaches onAction unwidened. The id is also the React key
 * of its button, so it must be unique within one card.
 */
export interface HeroAction<Id extends string = string> {
  id: Id;
  label: string;
}

interface Props<Id extends string> {
  kind: ClubEventKind;
  tag: ReactNode;
  clockLabel: string;
  /** Its parts that are there; left out without any. */
  facts?: readonly (string | undefined)[];
  presence?: MatchPresenceSummary;
  /** The first is the main one. */
  actions: readonly HeroAction<Id>[];
  onAction: (id: Id) => void;
  children: ReactNode;
}

/** The event put forward at the top of a list. */
export function EventHeroCard<Id extends string>(props: Props<Id>) {
  const { kind, tag, clockLabel, facts = [], presence, actions, onAction, children } = props;
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const { color, soft } = clubEventTone[kind];
  // Undefined and empty parts drop out before the join: 'U15', undefined and 'Lyon' give 'U15 ·
  // Lyon' with no stray dot. With no part left this is '', and the line isn't drawn.
  const line = facts.filter(Boolean).join(' · ');
  // Ink first, then fill, for the icon. A single pending answer is enough for the warning pair; a
  // called-off event gets the success pair, since summarizeMatchPresence reports 0 pending for it.
  const answers =
    presence && presence.pending > 0 ? [tokens.warning, tokens.warningSoft] : [tokens.success, tokens.successSoft];
  return (
    <AnimatedEntrance kind="fadeUp">
      <KorvelGradient
        colors={[flatten(soft, tokens.surface), tokens.surface]}
        style={[styles.card, { borderColor: flatten(soft, tokens.border) }]}
      >
        <View style={[styles.rail, { backgroundColor: color }]} />
        <View style={rowStyles.head}>
          <View style={rowStyles.grown}>{tag}</View>
          <ClubText variant="stat">{clockLabel}</ClubText>
        </View>
        {children}
        {line ? (
          <ClubText muted numberOfLines={2}>
            {line}
          </ClubText>
        ) : null}
        {presence && (
          <View style={rowStyles.presence}>
            <ClubIconWell icon="people" size="small" color={answers[0]} fill={answers[1]} />
            <ClubText numberOfLines={2} style={rowStyles.grown}>
              {presence.label}
            </ClubText>
          </View>
        )}
        <View style={rowStyles.actions}>
          {actions.map(({ id, label }, place) => (
            <ClubButton
              key={id}
              label={label}
              variant={place === 0 ? 'primary' : 'secondary'}
              onPress={() => onAction(id)}
            />
          ))}
        </View>
      </KorvelGradient>
    </AnimatedEntrance>
  );
}

/**
 * The rail is placed absolutely and takes no part in the card's gap or padding; overflow 'hidden'
 * clips it to the card's outline.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.md, padding: clubSpace.lg, overflow: 'hidden' },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
}));

const rowStyles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  grown: { flex: 1 },
  presence: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm },
});
