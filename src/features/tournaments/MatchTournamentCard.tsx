import { StyleSheet, View } from 'react-native';
import type { Tournament } from '@/core/records/tournament';
import { type AppColors, spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type Translate, trUnchecked } from '@/i18n/translate';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatTournamentFee } from './tournamentFee';

interface Props {
  tournament: Tournament;
  colors: AppColors;
  onPress: () => void;
  /** The user's own club has a team in it. */
  registered: boolean;
}

function linkOf({ status, max_teams, registrations }: Tournament, registered: boolean, t: Translate): string {
  if (registered) return t('tournament.card.registered');
  const places = max_teams - registrations.length;
  return status === 'open' && places > 0 ? t('tournament.card.spots', { n: places }) : 'Ouvrir';
}

export function MatchTournamentCard({ tournament, colors, onPress, registered }: Props) {
  const { t, locale } = useTranslation();
  const { surface, border, cardRadius, muted } = useMatchSkinTokens();
  const { title, city, categories, starts_at, registrations, max_teams, entry_fee_cents, status } = tournament;
  const tone = status === 'open' ? colors.accent : muted;
  const teams = t('tournament.card.teams', { n: registrations.length, max: max_teams });
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.98}
      onPress={() => onPress()}
      style={[styles.card, { backgroundColor: surface, borderColor: border, borderRadius: cardRadius }]}
    >
      <View style={[styles.bar, { backgroundColor: tone }]} />
      <View style={styles.topRow}>
        <MatchText variant="eyebrow" tone={tone} style={styles.status}>
          {trUnchecked(t, `tournament.status.${status}`, status)}
        </MatchText>
        <MatchText variant="caption">{formatDate(starts_at, 'day', locale)}</MatchText>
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
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.xs,
    overflow: 'hidden',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
  },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  topRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  status: { flex: 1 },
  link: { fontWeight: '800' },
});
