/*
 * Draws one team as a pressable card: a coloured stripe, the crest or a football icon, the team's
 * texts and a chevron. The wording comes from buildClubTeamCardMeta, so the card decides only
 * which parts to show. Whether the team has a coach drives three things together: the stripe's
 * colour, the label read by screen readers, and the choice between coach names and a warning pill.
 */
import { View } from 'react-native';
import { Icon } from '@/design/Icon';
import { ClubAvatar } from '@/kits/club/components/ClubAvatar';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceRow } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { buildClubTeamCardMeta } from './clubTeamCards';

interface Props {
  row: ClubTeamRow;
  /**
   * Position in the list, passed to the entrance animation along with its delay step. A card shown
   * alone can leave it out and counts as the first.
   */
  index?: number;
  /**
   * When it is missing or empty, the football icon takes the place of the crest.
   */
  logoUrl?: string;
  /**
   * Called without arguments; the card wraps it so that nothing from the press is passed on.
   */
  onPress: () => void;
}

export function ClubTeamCard({ row, index = 0, logoUrl, onPress }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // metaPrimary can be an empty string, and its line is then left out so that it takes no gap in
  // the column.
  const { title, metaPrimary, metaSecondary, hasCoach, coachesLabel } = buildClubTeamCardMeta(row);
  return (
    <AnimatedEntrance kind="fadeUp" index={index} delayStep={40}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={hasCoach ? title : `${title}, sans coach`}
        scaleTo={0.97}
        haptic
        onPress={() => onPress()}
        style={styles.card}
      >
        <View style={[styles.stripe, { backgroundColor: hasCoach ? tokens.accent : tokens.warning }]} />
        {logoUrl ? (
          <ClubAvatar label={title} uri={logoUrl} size={44} isCrest />
        ) : (
          <ClubIconWell icon="football" size="large" />
        )}
        <View style={styles.texts}>
          <ClubText numberOfLines={2} style={styles.title}>
            {title}
          </ClubText>
          {metaPrimary ? (
            <ClubText variant="caption" muted numberOfLines={2}>
              {metaPrimary}
            </ClubText>
          ) : null}
          <ClubText variant="caption" muted numberOfLines={1}>
            {metaSecondary}
          </ClubText>
          {hasCoach ? (
            <ClubText variant="caption" numberOfLines={2}>
              {coachesLabel}
            </ClubText>
          ) : (
            <ClubStatusPill label="Sans coach" tone="warn" />
          )}
        </View>
        <Icon name="chevron-forward" size={16} color={tokens.faint} />
      </PressableSpring>
    </AnimatedEntrance>
  );
}

/**
 * The stripe is positioned absolutely, so it takes no room in the row and spans the card's full
 * height; overflow hidden clips it to the card's outline.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceRow(tokens), padding: clubSpace.lg, overflow: 'hidden' },
  stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  texts: { flex: 1, gap: clubSpace.xxs },
  title: { fontWeight: '800' },
}));
