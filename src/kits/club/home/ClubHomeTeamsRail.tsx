/*
 * Shows the club's first teams as cards in a row that scrolls sideways, under a heading whose link
 * leads to all of them. With no team the rail gives way to an empty state that offers to create
 * one, and the heading stays. Each card's data carries its own press action, so the rail only lays
 * the cards out and knows nothing of where they lead.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubEmptyState } from '../components/ClubEmptyState';
import { ClubStatusPill } from '../components/ClubStatusPill';
import { ClubText } from '../components/ClubText';
import { clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubHomeHeading } from './ClubHomeHeading';
import type { ClubHomeTeamCard } from './homeModels';

/**
 * With 6 teams the rail draws the first 4 in the order given; the other 2 are reached through
 * "Toutes".
 */
const MOST_CARDS = 4;

interface Props {
  teams: readonly ClubHomeTeamCard[];
  onSeeAll: () => void;
  /**
   * Only the empty state uses it; once there is a team the rail offers no way to create another.
   */
  onCreateTeam?: () => void;
}

export const ClubHomeTeamsRail = ({ teams, onSeeAll, onCreateTeam }: Props) => (
  <AnimatedEntrance kind="fadeUp" index={4}>
    <ClubHomeHeading title="Mes équipes" link={{ label: 'Toutes', onPress: onSeeAll }} />
    {teams.length === 0 ? (
      <ClubEmptyState
        icon="football"
        title="Aucune équipe pour l’instant"
        body="Créez votre première catégorie (U7 → Seniors) pour structurer le club."
        actionLabel="Créer une équipe"
        onAction={onCreateTeam}
      />
    ) : (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={railStyles.line}>
        {teams.slice(0, MOST_CARDS).map(team => (
          <TeamCard key={team.id} {...team} />
        ))}
      </ScrollView>
    )}
  </AnimatedEntrance>
);

/**
 * The model's fields are spread as props, so their names have to stay the same in both places.
 * Whether there is a coach changes three things together: the spoken label, the colour of the edge
 * and the foot.
 */
function TeamCard({ name, metaPrimary, metaSecondary, hasCoach, coachesLabel, onPress }: ClubHomeTeamCard) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // The label replaces the card's texts for a screen reader, so the missing coach is added to it:
  // "U13, sans coach". Otherwise only the colour and the pill would tell.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={hasCoach ? name : `${name}, sans coach`}
      scaleTo={0.97}
      haptic
      onPress={() => onPress()}
      style={styles.card}
    >
      <View style={[styles.edge, { backgroundColor: hasCoach ? tokens.accent : tokens.warning }]} />
      <ClubText numberOfLines={2} style={styles.name}>
        {name}
      </ClubText>
      {metaPrimary ? (
        <ClubText variant="caption" muted numberOfLines={1}>
          {metaPrimary}
        </ClubText>
      ) : null}
      <ClubText variant="caption" muted>
        {metaSecondary}
      </ClubText>
      <View style={railStyles.foot}>
        {hasCoach ? (
          <ClubText variant="caption" numberOfLines={1}>
            {coachesLabel}
          </ClubText>
        ) : (
          <ClubStatusPill label="Sans coach" tone="warn" />
        )}
      </View>
    </PressableSpring>
  );
}

/**
 * The fixed width keeps the cards alike in the rail. The coloured edge is placed absolutely along
 * the left side, so it takes no room from the texts, and the hidden overflow cuts it to the card's
 * outline.
 */
const stylesOf = clubStyles(tokens => ({
  card: {
    ...clubSurfaceSoft(tokens),
    gap: clubSpace.xxs,
    width: 168,
    minHeight: 132,
    padding: clubSpace.lg,
    overflow: 'hidden',
  },
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  name: { fontWeight: '800' },
}));

/**
 * The foot fills the height that is left and sets its content at the bottom, so the coach line
 * sits low even on a card with few texts.
 */
const railStyles = StyleSheet.create({
  line: { gap: clubSpace.md },
  foot: { flex: 1, justifyContent: 'flex-end', paddingTop: clubSpace.sm },
});
