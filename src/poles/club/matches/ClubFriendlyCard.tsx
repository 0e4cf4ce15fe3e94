/*
 * Lays out one friendly match: title, place and time, status and kind, then a counter-proposal, a
 * message and buttons where there are any. It decides nothing itself, since the title, the status
 * wording and the available actions come from the parent. A counter-proposal is set in its own
 * marked block beneath the original details, so both sets of terms can be compared.
 */
import { StyleSheet, View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { FRIENDLY_MATCH_KIND_LABELS } from '@/features/matches/friendlies/friendlyLabels';
import { formatDate } from '@/i18n/format';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceElevated } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';

/**
 * The label is also the button's React key, so two actions on one card must not share it.
 */
export interface FriendlyAction {
  label: string;
  primary?: boolean;
  /**
   * The card discards the result, so an action that returns a promise has to deal with its own
   * failures.
   */
  run: () => unknown;
}

interface Props {
  match: FriendlyMatch;
  title: string;
  /** In words. */
  status: string;
  actions: readonly FriendlyAction[];
  /**
   * Disables all the card's buttons at once, so a second answer can't be started while one is
   * under way.
   */
  isBusy: boolean;
}

/**
 * Leaves out undefined and empty parts together with their separator: 'U15', '' and '15h00' give
 * 'U15 · 15h00'.
 */
const line = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' · ');

/** One invitation between this club and another. */
export function ClubFriendlyCard({ match, title, status, actions, isBusy }: Props) {
  const styles = stylesOf(useClubTokens());
  // `counter` may be absent and holds its own city, date and time, which don't replace the ones
  // read here.
  const { category, city, date, time_label, match_kind, counter_proposal: counter, message } = match;
  return (
    <View role="group" aria-label={title} style={styles.card}>
      <ClubText variant="h3">{title}</ClubText>
      <ClubText>{line(category, city, formatDate(date, 'numeric'), time_label)}</ClubText>
      <ClubText variant="caption" muted>
        {line(status, FRIENDLY_MATCH_KIND_LABELS[match_kind])}
      </ClubText>
      {counter && (
        <View style={styles.counter}>
          <ClubText style={rowStyles.bold}>{`Contre-proposition de ${counter.proposed_by_club_name}`}</ClubText>
          <ClubText>{line(counter.city, formatDate(counter.date, 'numeric'), counter.time_label)}</ClubText>
          {counter.message ? <ClubText muted>{counter.message}</ClubText> : null}
        </View>
      )}
      {message ? (
        <ClubText muted numberOfLines={2}>
          {message}
        </ClubText>
      ) : null}
      {actions.length > 0 && (
        <View style={rowStyles.actions}>
          {actions.map(({ label, primary, run }) => (
            <ClubButton
              key={label}
              variant={primary ? 'primary' : 'ghost'}
              label={label}
              disabled={isBusy}
              onPress={() => void run()}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * These styles need the theme's colours, so they are obtained from the tokens during rendering.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceElevated(tokens), gap: clubSpace.xs, padding: clubSpace.lg },
  counter: {
    gap: clubSpace.xxs,
    marginVertical: clubSpace.xs,
    paddingLeft: clubSpace.md,
    borderLeftWidth: 3,
    borderColor: tokens.warning,
  },
}));

/**
 * Nothing here depends on the theme, so one style sheet made at load serves every card.
 */
const rowStyles = StyleSheet.create({
  bold: { fontWeight: '700' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm, marginTop: clubSpace.xs },
});
