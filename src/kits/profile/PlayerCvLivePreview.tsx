/*
 * Renders a user's profile as a compact card: name, facts, pitch, objectives, season figures and
 * first achievements. It derives everything from its props at each render and holds no state, so a
 * parent that passes an edited user sees the change at once. Most parts disappear when their value
 * is empty, while the facts line falls back to a prompt.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * Further achievements are left out without a sign that there are more.
 */
const SHOWN_ACHIEVEMENTS = 3;

interface Props {
  user: User;
  /** A pole's colours, in place of the theme's. */
  colors?: AppColors;
}

/** A player's online CV as a card. The editor hands it what is being typed. */
export function PlayerCvLivePreview({ user, colors: ownColors }: Props) {
  // Read even when the caller brings its own colours, because a hook must run on each render.
  const theme = useThemeColors();
  const colors = ownColors ?? theme;
  const { position, category, level, season_stats, cv_headline, bio, cv_objectives, achievements = [] } = user.profile;
  // Blank parts go before joining, so a missing category gives "position · level" without a
  // doubled dot. With none left, the text is empty and the prompt takes its place.
  const facts = [position, category, level].filter(Boolean).join(' · ');
  // An empty headline counts as missing and gives way to the bio.
  const pitch = cv_headline || bio;
  // Missing statistics count as 0. One figure above 0 shows all three: 4 matches without goals or
  // assists reads 4, 0, 0. With three zeros the row is left out.
  const { matches = 0, goals = 0, assists = 0 } = season_stats ?? {};
  const ink = { color: colors.text };
  return (
    <View style={[styles.card, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }]}>
      <KorvelText variant="eyebrow" style={[styles.mark, { color: colors.textMuted }]}>
        KORVEL · CV EN LIGNE
      </KorvelText>
      <KorvelText variant="section" style={[styles.name, ink]}>
        {user.display_name}
      </KorvelText>
      <KorvelText variant="caption" style={{ color: colors.textMuted }}>
        {facts || 'Complétez votre fiche'}
      </KorvelText>
      {pitch ? (
        <KorvelText numberOfLines={3} style={ink}>
          {pitch}
        </KorvelText>
      ) : null}
      {cv_objectives ? (
        <KorvelText variant="caption" numberOfLines={2} style={{ color: colors.textSecondary }}>
          {cv_objectives}
        </KorvelText>
      ) : null}
      {matches > 0 || goals > 0 || assists > 0 ? (
        <View style={styles.stats}>
          <MiniStat label="Matchs" value={matches} colors={colors} />
          <MiniStat label="Buts" value={goals} colors={colors} />
          <MiniStat label="Passes" value={assists} colors={colors} />
        </View>
      ) : null}
      {achievements.slice(0, SHOWN_ACHIEVEMENTS).map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be the same
        <KorvelText key={place} variant="caption" style={{ color: colors.textSecondary }}>{`• ${line}`}</KorvelText>
      ))}
    </View>
  );
}

/**
 * Being accessible as a whole, the figure and its label are read together.
 */
const MiniStat = ({ label, value, colors }: { label: string; value: number; colors: AppColors }) => (
  <View accessible style={[styles.stat, { backgroundColor: colors.surface, borderColor: colors.border }]}>
    <KorvelText variant="section" style={[styles.figure, { color: colors.text }]}>
      {value}
    </KorvelText>
    <KorvelText variant="eyebrow" style={{ color: colors.textMuted }}>
      {label}
    </KorvelText>
  </View>
);

/**
 * The three figures share the row's width equally, however many digits they have.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  mark: { fontSize: 9, letterSpacing: 1.6 },
  name: { fontWeight: '900' },
  stats: { flexDirection: 'row', gap: spacing.sm, marginVertical: spacing.xs },
  stat: { flex: 1, alignItems: 'center', paddingVertical: spacing.sm, borderWidth: 1, borderRadius: radius.md },
  figure: { fontWeight: '900' },
});
