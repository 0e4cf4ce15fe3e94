/*
 * A small pill that names the kind of a club event. Its label, ink and soft fill come together
 * from `clubEventTone`, and the fill is blended with the theme's surface before it is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { flatten } from '@/design/colour';
import { type ClubEventKind, clubEventTone, clubRadius, clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

export function ClubEventBadge({ kind }: { kind: ClubEventKind }) {
  const { label, color, soft } = clubEventTone[kind];
  // Opaque, because it also appears on cards in the club's colour, which may match its own.
  const backgroundColor = flatten(soft, useClubTokens().surface);
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <ClubText variant="label" style={[styles.label, { color }]}>
        {label}
      </ClubText>
    </View>
  );
}

/**
 * `flex-start` keeps the pill as wide as its label in a column that would stretch it.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: clubSpace.sm,
    paddingVertical: clubSpace.xs,
    borderRadius: clubRadius.xs,
  },
  label: { fontSize: 9, letterSpacing: 0.9 },
});
