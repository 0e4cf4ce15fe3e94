/*
 * Shows one card for the day: the event put forward, or a calm card when there is none. The kind
 * of the priority decides which, and the event card gets the priority's own fields spread over the
 * props, so it can read the kind and the event directly. Both cards share the same surface, header
 * row and button row. The opening action serves both, while the second button differs and appears
 * only if its callback is given.
 */
import { StyleSheet, View } from 'react-native';
import { flatten } from '@/design/colour';
import { KorvelGradient } from '@/design/KorvelGradient';
import { formatDate } from '@/i18n/format';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { ClubButton } from '../components/ClubButton';
import { ClubEventBadge } from '../components/ClubEventBadge';
import { ClubIconWell } from '../components/ClubIconWell';
import { ClubText } from '../components/ClubText';
import { clubEventTone, clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import type { ClubHomePriority } from './homeModels';

interface Props {
  priority: ClubHomePriority;
  teamLabel?: string;
  locationLabel?: string;
  /**
   * Called from either card: the label is "Calendrier" on a calm day, "Ouvrir" for a match and
   * "Détail" for a training, so the caller has to choose a target that fits the priority.
   */
  onOpen: () => void;
  /**
   * Used only when there is an event; a calm day ignores it.
   */
  onConvocations?: () => void;
  /**
   * Used only on a calm day; without it "Calendrier" stands alone.
   */
  onPlan?: () => void;
}

/** The event of the day, or a word that there is none. */
export const ClubHomeNextEventRow = (props: Props) => (
  <AnimatedEntrance kind="fadeUp" index={2}>
    {props.priority.kind === 'calm' ? <Calm {...props} /> : <Next {...props} {...props.priority} />}
  </AnimatedEntrance>
);

/**
 * Takes the whole props but reads only the two actions, so team and place labels have no effect on
 * a calm day.
 */
function Calm({ onOpen, onPlan }: Props) {
  const styles = stylesOf(useClubTokens());
  return (
    <View style={styles.card}>
      <View style={rowStyles.head}>
        <ClubIconWell icon="football" size="large" />
        <View style={rowStyles.texts}>
          <ClubText variant="label" muted>
            Priorité du jour
          </ClubText>
          <ClubText variant="h2" accessibilityRole="header">
            Terrain libre
          </ClubText>
        </View>
      </View>
      <ClubText muted>Aucun match ni séance imminente — planifiez quand vous êtes prêt.</ClubText>
      <View style={rowStyles.buttons}>
        <ClubButton label="Calendrier" onPress={onOpen} />
        {onPlan && <ClubButton variant="secondary" label="Créer" onPress={onPlan} />}
      </View>
    </View>
  );
}

/**
 * Excluding the calm kind from the type is what lets the event be read here without a check.
 */
function Next({
  kind,
  event,
  teamLabel,
  locationLabel,
  onOpen,
  onConvocations,
}: Props & Exclude<ClubHomePriority, { kind: 'calm' }>) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const isMatch = kind === 'match';
  // The kind is the key into the tones, so a new kind of priority needs a tone there as well.
  const { color, soft } = clubEventTone[kind];
  // Empty parts are dropped before joining, so no separator is left hanging: a team "U13" and a
  // weekday without a place give two parts and one dot. If nothing is left the string is empty and
  // the line isn't drawn.
  const facts = [teamLabel, formatDate(event.starts_at, 'weekday'), locationLabel].filter(Boolean).join(' · ');
  // The soft tone is laid over the surface first, so the gradient runs from that mix to the plain
  // surface. A title of only spaces falls back to "Prochain match" or "Prochaine séance", and an
  // empty time to "Horaire à confirmer".
  return (
    <KorvelGradient colors={[flatten(soft, tokens.surface), tokens.surface]} style={styles.card}>
      <View style={rowStyles.head}>
        <ClubIconWell icon={isMatch ? 'trophy' : 'football'} size="large" color={color} fill={soft} />
        <View style={rowStyles.texts}>
          <ClubEventBadge kind={kind} />
        </View>
        <ClubText variant="stat">{formatDate(event.starts_at, 'time') || 'Horaire à confirmer'}</ClubText>
      </View>
      <ClubText variant="h2" accessibilityRole="header" numberOfLines={2}>
        {event.title.trim() || (isMatch ? 'Prochain match' : 'Prochaine séance')}
      </ClubText>
      {facts ? (
        <ClubText muted numberOfLines={2}>
          {facts}
        </ClubText>
      ) : null}
      <View style={rowStyles.buttons}>
        <ClubButton label={isMatch ? 'Ouvrir' : 'Détail'} onPress={onOpen} />
        {onConvocations && <ClubButton variant="warning" label="Convocations" onPress={onConvocations} />}
      </View>
    </KorvelGradient>
  );
}

/**
 * Hiding the overflow keeps the gradient within the card's outline.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.sm, padding: clubSpace.lg, overflow: 'hidden' },
}));

/**
 * The buttons wrap, so a second one moves to the next line on a narrow screen instead of being
 * squeezed.
 */
const rowStyles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm, marginTop: clubSpace.xs },
});
