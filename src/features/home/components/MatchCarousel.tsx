/*
 * Shows recommended matches as a strip of cards that scrolls sideways, or a single card with a
 * link to explore when there are none. It neither sorts nor filters: the cards keep the order of
 * the list. Joining hands the chosen match back to the caller, while the links for seeing all and
 * for exploring share one callback that carries no match.
 */
import { StyleSheet, View } from 'react-native';
import { GlassCard } from '@/design/GlassCard';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDistanceKm } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { StaggerReveal } from '@/motion/StaggerReveal';
import type { MatchRecommendation } from '@/services/brain/matchRecommendations';
import { HorizontalStrip, TextLink } from './HorizontalStrip';

interface Props {
  /**
   * Each id has to be unique, since it is the React key of its card.
   */
  matches: readonly MatchRecommendation[];
  onJoin: (match: MatchRecommendation) => void;
  onDetails: () => void;
  /** False for somebody who should start gently without carrying any load. */
  warnsOfLoad?: boolean;
}

interface CardProps {
  match: MatchRecommendation;
  warnsOfLoad: boolean;
  onJoin: () => void;
}

/**
 * The label of the join button is the same on each card, so its spoken label adds the match's
 * title to tell them apart.
 */
function MatchCard({ match, warnsOfLoad, onJoin }: CardProps) {
  const { t } = useTranslation();
  const { accentSoft } = useThemeColors();
  // The warning about load needs both conditions: the match is not healthCompatible and the caller
  // wants warnings.
  const { iaScore, title, city, distanceKm, healthCompatible } = match;
  // The filter drops an empty city, and the false left by a null distance, so no stray separator
  // appears. 'Lyon' with a null distance gives just 'Lyon'. The test is against null because a
  // distance of 0 is a real one and must still be shown.
  const place = [city, distanceKm !== null && formatDistanceKm(distanceKm)].filter(Boolean).join(' · ');
  return (
    <GlassCard style={styles.card}>
      <View style={styles.content}>
        <View style={styles.marks}>
          <View style={[styles.score, { backgroundColor: accentSoft }]}>
            <KorvelText variant="caption" accent style={styles.strong}>
              {`${iaScore}%`}
            </KorvelText>
          </View>
          {healthCompatible || !warnsOfLoad ? null : (
            <KorvelText variant="caption" muted style={styles.warning}>
              Charge élevée
            </KorvelText>
          )}
        </View>
        <View style={styles.texts}>
          <KorvelText numberOfLines={2} style={styles.strong}>
            {title}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={1}>
            {place}
          </KorvelText>
        </View>
        <KorvelButton
          size="sm"
          icon="football"
          label={t('home.matches.join')}
          accessibilityLabel={`${t('home.matches.join')} : ${title}`}
          onPress={onJoin}
        />
      </View>
    </GlassCard>
  );
}

/** The open matches that suit the user. */
export function MatchCarousel({ matches, onJoin, onDetails, warnsOfLoad = true }: Props) {
  const { t } = useTranslation();
  // The title stays when the list is empty, so the section keeps its heading and still offers a
  // way on.
  if (matches.length === 0)
    return (
      <AnimatedEntrance kind="fadeUp">
        <GlassCard>
          <View style={styles.empty}>
            <KorvelText variant="section" role="heading" aria-level={2}>
              {t('home.matches.title')}
            </KorvelText>
            <KorvelText muted>{t('home.matches.empty')}</KorvelText>
            <TextLink label={t('home.matches.explore')} onPress={onDetails} />
          </View>
        </GlassCard>
      </AnimatedEntrance>
    );
  // The index places each card in the staggered reveal, while the key ties it to its match, so a
  // card keeps its identity when the list changes order.
  return (
    <AnimatedEntrance kind="fadeUp">
      <HorizontalStrip
        title={t('home.matches.title')}
        beside={<TextLink label={t('home.matches.seeAll')} onPress={onDetails} />}
      >
        {matches.map((match, index) => (
          <StaggerReveal key={match.id} index={index} delayStep={45}>
            <MatchCard match={match} warnsOfLoad={warnsOfLoad} onJoin={() => onJoin(match)} />
          </StaggerReveal>
        ))}
      </HorizontalStrip>
    </AnimatedEntrance>
  );
}

/**
 * Cards have a fixed width but may grow in height. The texts take the spare height, which keeps
 * the join button at the bottom whether a title has one line or two.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, width: 200 },
  content: { flexGrow: 1, gap: spacing.sm, padding: spacing.md },
  marks: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  score: { paddingHorizontal: spacing.sm, borderRadius: radius.pill },
  warning: { flex: 1 },
  texts: { flexGrow: 1, gap: 2 },
  strong: { fontWeight: '700' },
  empty: { gap: spacing.xs, padding: spacing.lg },
});
