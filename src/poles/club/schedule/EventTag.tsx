/*
 * Draws a small pill whose text and background are picked as a pair from the event's tone and
 * kind. The caller supplies the wording and the tone, and the theme's tokens supply the colours.
 */
import { StyleSheet, View } from 'react-native';
import { ClubText } from '@/kits/club/components/ClubText';
import { type ClubEventKind, clubEventTone, clubRadius, clubSpace } from '@/kits/club/look/clubDesignSystem';
import type { ClubThemeTokens } from '@/kits/club/look/clubTokens';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import type { EventCardTone } from './eventCardRules';

/**
 * The kind counts for two tones only: 'live', where a match takes danger and other kinds success,
 * and 'soon', which uses the kind's own pair. A running training and one later today therefore
 * look alike, and the label must tell them apart. There is no default case, so under strict null
 * checks a new tone won't compile until it has its colours.
 */
function coloursOf(tone: EventCardTone, kind: ClubEventKind, tokens: ClubThemeTokens): [ink: string, fill: string] {
  switch (tone) {
    case 'live':
      return kind === 'match' ? [tokens.danger, tokens.dangerSoft] : [tokens.success, tokens.successSoft];
    case 'warn':
      return [tokens.warning, tokens.warningSoft];
    case 'today':
      return [tokens.success, tokens.successSoft];
    case 'done':
      return [tokens.muted, tokens.elevated];
    case 'soon':
      return [clubEventTone[kind].color, clubEventTone[kind].soft];
  }
}

interface Props {
  label: string;
  tone: EventCardTone;
  kind: ClubEventKind;
}

/** Where a match or a training stands. */
export function EventTag({ label, tone, kind }: Props) {
  const [color, backgroundColor] = coloursOf(tone, kind, useClubTokens());
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <ClubText variant="label" style={{ color }}>
        {label}
      </ClubText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: clubSpace.sm + clubSpace.xxs,
    paddingVertical: clubSpace.xs,
    borderRadius: clubRadius.pill,
  },
});
