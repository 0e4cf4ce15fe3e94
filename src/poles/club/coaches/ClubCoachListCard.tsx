/*
 * Draws one coach as a pressable row of the coaches list. The item arrives with its team label and
 * unassigned flag already worked out, so the card only chooses how to show them: warning colours
 * and "Libre" for a coach without a team, accent and a team count otherwise. It keeps no state,
 * and a press goes straight to the caller.
 */
import { View } from 'react-native';
import { ClubAvatar } from '@/kits/club/components/ClubAvatar';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceRow } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ClubCoachListItem } from './coachesList';

interface Props {
  item: ClubCoachListItem;
  /**
   * Place in the list, from 0. It goes to the entrance animation as index + 1, so the first card
   * takes slot 1.
   */
  index: number;
  onPress: () => void;
}

export function ClubCoachListCard({ item, index, onPress }: Props) {
  const { coach, teams, teamsLabel, isUnassigned } = item;
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // The || also catches an empty name, so the avatar and the spoken label have a word to use.
  const name = coach.display_name || 'Coach';
  // A diploma of spaces alone trims to an empty string, which is falsy, so its line is left out.
  const diploma = coach.profile.diploma?.trim();
  return (
    <AnimatedEntrance kind="fadeUp" index={index + 1} delayStep={36}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`${name}, ${teamsLabel}`}
        scaleTo={0.97}
        haptic
        onPress={() => onPress()}
        style={styles.card}
      >
        <View style={[styles.bar, { backgroundColor: isUnassigned ? tokens.warning : tokens.accent }]} />
        {coach.avatar_url ? (
          <ClubAvatar label={name} uri={coach.avatar_url} size={44} />
        ) : (
          <ClubIconWell icon="school" size="large" />
        )}
        <View style={styles.texts}>
          <ClubText style={styles.name}>{name}</ClubText>
          <ClubText variant="caption" muted numberOfLines={2}>
            {teamsLabel}
          </ClubText>
          {diploma ? (
            <ClubText variant="caption" numberOfLines={1}>
              {diploma}
            </ClubText>
          ) : null}
        </View>
        <ClubStatusPill label={isUnassigned ? 'Libre' : `${teams.length} éq.`} tone={isUnassigned ? 'warn' : 'ok'} />
      </PressableSpring>
    </AnimatedEntrance>
  );
}

/**
 * The bar is positioned absolutely and takes no room in the row; overflow: 'hidden' on the card
 * clips it to the card's edges.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceRow(tokens), padding: clubSpace.lg, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  texts: { flex: 1, gap: clubSpace.xxs },
  name: { fontWeight: '800' },
}));
