import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { MetaChip } from '../../mercatoParts';
import type { RecruiterMatch } from './recruiterMatching';
import type { Recommendations } from './useRecruiterRecommendations';

interface Props extends Recommendations {
  onViewPlayer?: (uid: string) => void;
}

export function RecruiterRecommendationsPanel({ source, matches, onViewPlayer }: Props) {
  const { t } = useTranslation();
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="eyebrow">{t('recruiter.recommendations.title')}</KorvelText>
      <KorvelText variant="caption">{t('recruiter.recommendations.subtitle')}</KorvelText>
      <InlineList
        source={source}
        rows={matches}
        gap={0}
        keyOf={({ player }) => player.uid}
        renderRow={match => <MatchRow match={match} onPress={onViewPlayer && (() => onViewPlayer(match.player.uid))} />}
        empty={<KorvelText muted>{t('recruiter.recommendations.empty')}</KorvelText>}
      />
    </KorvelSurface>
  );
}

function MatchRow({ match, onPress }: { match: RecruiterMatch<PublicUser>; onPress?: () => void }) {
  const { border } = useThemeColors();
  const { player, score, reasons, opportunityLabel } = match;
  return (
    <PressableSpring
      accessibilityRole="button"
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={[styles.row, { borderColor: border }]}
    >
      <View style={styles.texts}>
        <KorvelText variant="section" numberOfLines={1}>
          {player.display_name}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1}>
          {[player.profile.position, player.city].filter(Boolean).join(' · ')}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={2}>
          {reasons.join(' · ')}
        </KorvelText>
        <KorvelText variant="caption" accent numberOfLines={1}>
          {opportunityLabel}
        </KorvelText>
      </View>
      <MetaChip>{`${Math.round(score)}%`}</MetaChip>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1, gap: 2 },
});
