/*
 * Shows one beat of the week on a card tinted with the accent, with a wide button for the mission,
 * a smaller one for the coach and a last row for the matches and the team. It only displays and
 * passes on presses: the parent moves to the next beat in onMission and hands the new one down as
 * a prop.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import type { JoueurWeekBeat } from '@/kits/player/experience/weekBeats';
import { JOUEUR_COACH_PRICE } from '@/kits/player/progress/quests';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * TeenUniverseScreen fills these by spreading its own props and its TeenWorld into the card, so
 * the names have to match the fields there. Renaming one here means renaming it at its source.
 */
interface Props {
  beat: JoueurWeekBeat;
  /** Before the day's name. */
  focus: string;
  /**
   * The words on the button, such as 'Continuer (+25 XP)'. The task itself is in the title and
   * body of the beat.
   */
  mission: string;
  /**
   * The words of the action that leads to onOpenClub: 'Groupe' or 'Équipe', depending on the
   * world.
   */
  group: string;
  identity: JoueurPageIdentity;
  onMission: () => void;
  onOpenCoach: () => void;
  onOpenMatchs: () => void;
  onOpenClub: () => void;
}

/** The week's mission, and the way to the coach, the matches and the team. */
export function TeenWeekCard(props: Props) {
  const { beat, focus, mission, group, identity, onMission, onOpenCoach, onOpenMatchs, onOpenClub } = props;
  const { accent } = useJoueurTheme();
  // For the texts in the accent's colour, the kicker and the mission. Borders take the accent as
  // it is.
  const ink = accentInk(accent);
  return (
    <View style={[styles.card, { backgroundColor: withAlpha(accent, 0.1), borderColor: accent }]}>
      <KorvelText variant="caption" style={[styles.kicker, { color: ink }]}>
        {`${focus} · ${beat.day}`}
      </KorvelText>
      <KorvelText variant="section" style={{ color: identity.ink }}>
        {beat.title}
      </KorvelText>
      <KorvelText variant="caption" style={{ color: identity.inkMuted }}>
        {beat.body}
      </KorvelText>
      <View style={styles.row}>
        <PressableSpring
          accessibilityRole="button"
          haptic
          onPress={onMission}
          style={[styles.button, styles.mission, { borderColor: accent }]}
        >
          <KorvelText variant="caption" style={[styles.missionText, { color: ink }]}>
            {mission}
          </KorvelText>
        </PressableSpring>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`Coach, ${JOUEUR_COACH_PRICE} de l’heure`}
          onPress={onOpenCoach}
          style={[styles.button, { borderColor: identity.border }]}
        >
          <KorvelText variant="caption" style={[styles.coach, { color: identity.ink }]}>
            Coach
          </KorvelText>
          <KorvelText variant="caption" style={[styles.price, { color: identity.inkMuted }]}>
            {`${JOUEUR_COACH_PRICE}/h`}
          </KorvelText>
        </PressableSpring>
      </View>
      <JoueurActionRow primary="Matchs" onPrimary={onOpenMatchs} secondary={group} onSecondary={onOpenClub} />
    </View>
  );
}

/**
 * The mission has flex 1 and takes the width that the coach button leaves, while the coach button
 * is as wide as its content. The row stretches both to the same height, at least 50, even when the
 * mission's text wraps.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1.5, borderRadius: radius.lg },
  kicker: { fontWeight: '900', letterSpacing: 1.6 },
  row: { flexDirection: 'row', gap: spacing.sm },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: spacing.lg,
    backgroundColor: 'rgba(8,14,24,0.75)',
    borderWidth: 1.5,
    borderRadius: radius.lg,
  },
  mission: { flex: 1 },
  missionText: { fontSize: 13, fontWeight: '800', textAlign: 'center' },
  coach: { fontSize: 13, lineHeight: 16, fontWeight: '800' },
  price: { fontSize: 11, lineHeight: 14 },
});
