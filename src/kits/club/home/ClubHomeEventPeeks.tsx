/*
 * Draws two short lists for the club's home, today's events and those of the days ahead. Both show
 * the items in the order they are given, cut to a fixed number and coloured by kind. An item
 * brings its own press handler, while the heading's link calls the one for the whole list. Styles
 * that depend on the theme are made at render; the others are shared.
 */
import { StyleSheet, View } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubText } from '../components/ClubText';
import { type ClubEventKind, clubEventTone, clubSpace, clubSurfaceRow } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubHomeHeading } from './ClubHomeHeading';
import type { ClubHomeTodayChip, ClubHomeWeekItem } from './homeModels';

/**
 * The first ones are kept and the rest dropped without a sign, so the caller has to pass the
 * events already sorted.
 */
const MOST_TODAY = 6;
const MOST_THIS_WEEK = 4;

/**
 * The styles are declared at the end of the module. That works because they are read at render,
 * when the module has finished loading.
 */
const KindDot = ({ kind }: { kind: ClubEventKind }) => (
  <View style={[styles.dot, { backgroundColor: clubEventTone[kind].color }]} />
);

/** Today's events, by the hour. Renders nothing without any. */
export function ClubHomeTodayPeek({ chips, onSeeAll }: { chips: readonly ClubHomeTodayChip[]; onSeeAll?: () => void }) {
  const { row } = stylesOf(useClubTokens());
  // Has to come after the hook above: React needs the same hooks at each render, also when the
  // list goes from empty to filled.
  if (chips.length === 0) return null;
  // Without onSeeAll the heading gets no link. An event without a time shows its kind alone, since
  // the empty part is dropped together with its separator.
  return (
    <AnimatedEntrance kind="fadeUp" index={3} style={styles.list}>
      <ClubHomeHeading title="Aujourd’hui" link={onSeeAll && { label: 'Calendrier', onPress: onSeeAll }} />
      {chips.slice(0, MOST_TODAY).map(({ id, kind, time, label, onPress }) => (
        <PressableSpring key={id} accessibilityRole="button" haptic onPress={() => onPress()} style={row}>
          <KindDot kind={kind} />
          <View style={styles.texts}>
            <ClubText variant="caption" style={{ color: clubEventTone[kind].color }}>
              {[clubEventTone[kind].label, time].filter(Boolean).join(' · ')}
            </ClubText>
            <ClubText numberOfLines={1} style={styles.label}>
              {label}
            </ClubText>
          </View>
        </PressableSpring>
      ))}
    </AnimatedEntrance>
  );
}

/** The events of the coming days. Renders nothing without any. */
export function ClubHomeWeekPeek({ items, onSeeAll }: { items: readonly ClubHomeWeekItem[]; onSeeAll: () => void }) {
  const { row } = stylesOf(useClubTokens());
  // Leaves out the heading too, and again only after the hook has run.
  if (items.length === 0) return null;
  // The time is chosen with a ternary rather than &&, which would leave an empty string as a child
  // outside a text element, something React Native doesn't accept.
  return (
    <AnimatedEntrance kind="fadeUp" index={5} style={styles.list}>
      <ClubHomeHeading title="Semaine à venir" link={{ label: 'Voir', onPress: onSeeAll }} />
      {items.slice(0, MOST_THIS_WEEK).map(({ id, kind, dayLabel, time, label, onPress }) => (
        <PressableSpring key={id} accessibilityRole="button" haptic onPress={() => onPress()} style={row}>
          <View style={styles.day}>
            <ClubText variant="caption" style={styles.label}>
              {dayLabel}
            </ClubText>
            {time ? (
              <ClubText variant="caption" muted>
                {time}
              </ClubText>
            ) : null}
          </View>
          <KindDot kind={kind} />
          <View style={styles.texts}>
            <ClubText variant="caption" style={{ color: clubEventTone[kind].color }}>
              {clubEventTone[kind].label}
            </ClubText>
            <ClubText numberOfLines={1} style={styles.label}>
              {label}
            </ClubText>
          </View>
        </PressableSpring>
      ))}
    </AnimatedEntrance>
  );
}

/**
 * A minimum height and not a fixed one, so a row can grow with larger text.
 */
const stylesOf = clubStyles(tokens => ({
  row: { ...clubSurfaceRow(tokens), minHeight: 56, paddingHorizontal: clubSpace.md, paddingVertical: clubSpace.sm },
}));

/**
 * The day column has a fixed width, so that dots and texts line up from row to row with or without
 * a time. The texts take the width that is left, which lets a long label be cut to one line. A
 * radius of 4 on a side of 8 makes the dot round.
 */
const styles = StyleSheet.create({
  list: { gap: clubSpace.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  day: { width: 84 },
  texts: { flex: 1 },
  label: { fontWeight: '700' },
});
