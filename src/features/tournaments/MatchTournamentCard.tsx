/*
 * Draws one tournament as a pressable card for a list. The status picks the colour of the edge and
 * the eyebrow, while the last line tells the reader what opening the card offers. The card keeps
 * no state and doesn't work out by itself whether the user's club takes part: the parent passes
 * that in with the press handler.
 */
import { StyleSheet, View } from 'react-native';
import type { Tournament } from '@/core/records/tournament';
import { type AppColors, spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type Translate, trUnchecked } from '@/i18n/translate';
import { EdgedCard } from '@/kits/match/EdgedCard';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { formatTournamentFee } from './tournamentFee';

interface Props {
  tournament: Tournament;
  colors: AppColors;
  onPress: () => void;
  /** The user's own club has a team in it. */
  registered: boolean;
}

/**
 * Being registered wins over the rest, so a club that has entered sees that even when the
 * tournament is full or no longer open. With 16 teams at most and 14 registrations, an open
 * tournament offers 2 places. At 0 places, or with another status, the text is the plain "Ouvrir".
 */
function linkOf({ status, max_teams, registrations }: Tournament, registered: boolean, t: Translate): string {
  if (registered) return t('tournament.card.registered');
  // Can be zero or below when registrations reach or pass the maximum, hence the `places > 0` test
  // instead of a test for truth.
  const places = max_teams - registrations.length;
  return status === 'open' && places > 0 ? t('tournament.card.spots', { n: places }) : 'Ouvrir';
}

export function MatchTournamentCard({ tournament, colors, onPress, registered }: Props) {
  const { t } = useTranslation();
  const { muted } = useMatchSkinTokens();
  const { title, city, categories, starts_at, registrations, max_teams, entry_fee_cents, status } = tournament;
  // The accent marks open tournaments only. The link at the bottom keeps the accent whatever the
  // status, since the card can still be pressed.
  const tone = status === 'open' ? colors.accent : muted;
  // Both numbers go to the translation, which decides their order and wording.
  const teams = t('tournament.card.teams', { n: registrations.length, max: max_teams });
  return (
    <EdgedCard tone={tone} onPress={onPress}>
      <View style={styles.topRow}>
        <MatchText variant="eyebrow" tone={tone} style={styles.status}>
          {trUnchecked(t, `tournament.status.${status}`, status)}
        </MatchText>
        <MatchText variant="caption">{formatDate(starts_at, 'day')}</MatchText>
      </View>
      <MatchText variant="section" numberOfLines={2}>
        {title}
      </MatchText>
      <MatchText variant="caption" muted>
        {[city, teams, formatTournamentFee(entry_fee_cents, t)].join(' · ')}
      </MatchText>
      {categories.length > 0 && (
        <MatchText variant="caption" muted>
          {categories.join(' · ')}
        </MatchText>
      )}
      <MatchText variant="caption" tone={colors.accent} style={styles.link}>
        {`${linkOf(tournament, registered, t)} →`}
      </MatchText>
    </EdgedCard>
  );
}

const styles = StyleSheet.create({
  topRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  status: { flex: 1 },
  link: { fontWeight: '800' },
});
