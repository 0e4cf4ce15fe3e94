/*
 * Shows an adult player's standing in one bordered panel: the level badge beside the rating, stars
 * and streak, with the progress towards the next level below. It only formats the figures it is
 * given and works none of them out, so they change when the caller passes new ones.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { JoueurLevelBadge } from '@/kits/player/components/JoueurLevelBadge';
import { JoueurXpBar } from '@/kits/player/components/JoueurXpBar';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { RATING_CARD_PREMIUM } from '@/kits/player/look/ratingCardTheme';
import type { JoueurLevelInfo } from '@/kits/player/progress/progressRecord';

interface Props {
  /**
   * One record feeds both ends of the panel: level goes to the badge, while xpIntoLevel and
   * xpForNext fill the bar. With 40 and 100, the bar gets a value of 40 out of a max of 100.
   */
  level: JoueurLevelInfo;
  ovr: number;
  stars: number;
  /**
   * Printed with the stars on one line: 3 stars and 5 days read "★ 3 · SÉRIE 5j".
   */
  streakDays: number;
}

export function AdultStatusPanel({ level, ovr, stars, streakDays }: Props) {
  const { accent } = useJoueurTheme();
  return (
    <View style={[styles.panel, { borderColor: accent }]}>
      <View style={styles.row}>
        <JoueurLevelBadge level={level.level} />
        <View style={styles.figures}>
          <KorvelText variant="title" style={[styles.rating, { color: accentInk(accent) }]}>
            {`SCORE DE JEU ${ovr}`}
          </KorvelText>
          <KorvelText variant="caption" style={styles.muted}>
            {`★ ${stars} · SÉRIE ${streakDays}j`}
          </KorvelText>
        </View>
      </View>
      <JoueurXpBar label="XP" value={level.xpIntoLevel} max={level.xpForNext} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: RATING_CARD_PREMIUM.panelBg,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  figures: { flex: 1 },
  rating: { fontSize: 26, lineHeight: 32, fontWeight: '900' },
  muted: { fontSize: 13, fontWeight: '800', color: JOUEUR_SITE.muted },
});
