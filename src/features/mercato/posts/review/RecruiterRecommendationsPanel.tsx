/*
 * Draws the suggested players for a post as a card holding a short list that can be unfolded. The
 * load state and the ranked matches arrive as props, already filtered and sorted, so nothing is
 * fetched or reordered here. The only state kept is whether the list is unfolded. Each match
 * becomes a row with its reasons and its percentage, and a tap hands the player's uid back to the
 * caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { KorvelButton } from '@/design/KorvelButton';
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

/**
 * Also the amount taken off the total for the button's label, so the slice and the label stay in
 * step.
 */
const SHOWN_AT_FIRST = 3;

/** The best few, so that the applications below stay near. */
export function RecruiterRecommendationsPanel({ source, matches, onViewPlayer }: Props) {
  const { t } = useTranslation();
  // Goes from false to true only: once unfolded, the list stays whole until the panel is mounted
  // again.
  const [isWhole, setWhole] = useState(false);
  // With 8 matches this is 5 and the button reads "Voir 5 de plus". With 2 it is -1, and while
  // nothing is loaded it is -3, which is why the footer tests for more than zero and not for a
  // truthy number.
  const hidden = isWhole ? 0 : (matches?.length ?? 0) - SHOWN_AT_FIRST;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="eyebrow">{t('recruiter.recommendations.title')}</KorvelText>
      <KorvelText variant="caption">{t('recruiter.recommendations.subtitle')}</KorvelText>
      <InlineList
        source={source}
        rows={isWhole ? matches : matches?.slice(0, SHOWN_AT_FIRST)}
        gap={0}
        keyOf={({ player }) => player.uid}
        renderRow={match => <MatchRow match={match} onPress={onViewPlayer && (() => onViewPlayer(match.player.uid))} />}
        empty={<KorvelText muted>{t('recruiter.recommendations.empty')}</KorvelText>}
        footer={
          hidden > 0 && (
            <KorvelButton variant="ghost" size="sm" label={`Voir ${hidden} de plus`} onPress={() => setWhole(true)} />
          )
        }
      />
    </KorvelSurface>
  );
}

/**
 * Without `onPress` the row is still drawn but disabled. The list passes one only when the panel
 * itself was given `onViewPlayer`.
 */
function MatchRow({ match, onPress }: { match: RecruiterMatch<PublicUser>; onPress?: () => void }) {
  const { border } = useThemeColors();
  // The score is rounded for display alone, so 72.4 shows as 72% while the order rests on the
  // exact value. A missing position or city is dropped before joining, which leaves no stray
  // separator.
  const { player, score, reasons, opportunityLabel } = match;
  return (
    <PressableSpring
      accessibilityRole="button"
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={[styles.row, { borderColor: border }]}
    >
      <View style={styles.texts}>
        <KorvelText variant="section" numberOfLines={2}>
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
