/*
 * Renders a compact card from a user's profile, in the palette that the caller passes in. It holds
 * no state and derives its content from the props on each render. Sections without data are left
 * out, except the line of facts, which turns into a prompt to complete the profile.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing } from '@/design/tokens';

const MiniStat = ({ label, value, colors }: { label: string; value: number; colors: AppColors }) => (
  <View style={[styles.stat, { backgroundColor: colors.surface, borderColor: colors.border }]}>
    <KorvelText style={[styles.statValue, { color: colors.text }]}>{value}</KorvelText>
    <KorvelText variant="caption" style={[styles.statLabel, { color: colors.textMuted }]}>
      {label}
    </KorvelText>
  </View>
);

/** A player's online CV, as others see it. */
export function PlayerCvLivePreview({ user, colors }: { user: User; colors: AppColors }) {
  const { position, category, level, bio, achievements = [], season_stats: season } = user.profile;
  // Missing and empty facts are dropped before joining, so no stray separator remains: "Milieu",
  // no category and "U17" give "Milieu · U17". With none of them the result is an empty string,
  // which is falsy and lets the prompt appear.
  const facts = [position, category, level].filter(Boolean).join(' · ');
  // The empty object covers a missing season, the zeros cover single missing counts. Their sum
  // decides on the row of tiles: 0 + 0 + 1 shows all three, zeros included, while 0 + 0 + 0 hides
  // the row.
  const { matches = 0, goals = 0, assists = 0 } = season ?? {};
  return (
    <View style={[styles.card, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }]}>
      <KorvelText variant="caption" style={[styles.kicker, { color: colors.textMuted }]}>
        KORVEL · CV EN LIGNE
      </KorvelText>
      <KorvelText variant="section" style={[styles.name, { color: colors.text }]}>
        {user.display_name}
      </KorvelText>
      <KorvelText variant="caption" style={{ color: colors.textMuted }}>
        {facts || 'Complétez votre fiche'}
      </KorvelText>
      {bio ? (
        <KorvelText numberOfLines={3} style={{ color: colors.text }}>
          {bio}
        </KorvelText>
      ) : null}
      {matches + goals + assists > 0 && (
        <View style={styles.stats}>
          <MiniStat label="Matchs" value={matches} colors={colors} />
          <MiniStat label="Buts" value={goals} colors={colors} />
          <MiniStat label="Passes" value={assists} colors={colors} />
        </View>
      )}
      {achievements.slice(0, 3).map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: equal lines may repeat
        <KorvelText key={index} variant="caption" style={{ color: colors.textSecondary }}>
          {`• ${line}`}
        </KorvelText>
      ))}
    </View>
  );
}

/**
 * The stat tiles share the row equally through flex: 1, whatever the length of their numbers.
 * Colours are set at render from the palette.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg, borderWidth: 1, borderRadius: radius.md },
  kicker: { fontSize: 10, lineHeight: 14, fontWeight: '900', letterSpacing: 1.6 },
  name: { fontWeight: '900' },
  stats: { flexDirection: 'row', gap: spacing.sm, marginVertical: spacing.xs },
  stat: { flex: 1, alignItems: 'center', padding: spacing.sm, borderWidth: 1, borderRadius: radius.sm },
  statValue: { fontSize: 18, lineHeight: 23, fontWeight: '900' },
  statLabel: { fontSize: 10, lineHeight: 14, textTransform: 'uppercase' },
});
