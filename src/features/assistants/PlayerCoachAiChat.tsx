/*
 * Draws the player's AI coach from the state that `usePlayerCoach` returns: messages, an error,
 * suggestions and actions. Text from the chips and the input goes to the coach as a message, while
 * the pills run an action through `coach.runAction` and send no text from here. `onLeave` is
 * handed to the hook, so this component doesn't decide when to leave. The starters and place names
 * are exported for use elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { ChatInput } from './chat/ChatInput';
import { ChatMessages } from './chat/ChatMessages';
import { ChatScroll } from './chat/ChatScroll';
import { ChatSuggestions } from './chat/ChatSuggestions';
import type { PlayerCoachAction } from './player/coachReply';
import { usePlayerCoach } from './player/usePlayerCoach';

/** What the chat proposes to begin with. */
export const PLAYER_COACH_STARTERS = [
  'Mon tir',
  'Pied faible',
  'Ma forme',
  'Prochain match',
  'Créer séance',
  'Coach humain',
  'Mes couleurs',
] as const;

const WELCOME =
  'Salut ! Je suis ton Coach IA Korvel. Je m’appuie sur ton profil, tes matchs et ta forme. Pas de diagnostic médical.';

/**
 * Completes the label of a navigate action: the tab `matchs` gives 'Ouvrir mes matchs'. The keys
 * have to cover each tab that such an action can carry, as `actionLabel` looks them up without a
 * fallback.
 */
export const PLAYER_COACH_PLACES = {
  home: 'l’accueil',
  matchs: 'mes matchs',
  feed: 'ma saison',
  profil: 'mon profil',
  messages: 'mes messages',
  plus: 'le menu',
  train_ai: 'l’entraînement',
  train_coach: 'le coach humain',
};

/**
 * The last branch takes whatever type the earlier checks left over, so a new action type would be
 * labelled 'Créer ma séance' until it gets a check of its own.
 */
function actionLabel(action: PlayerCoachAction): string {
  if (action.type === 'navigate') return `Ouvrir ${PLAYER_COACH_PLACES[action.tab]}`;
  if (action.type === 'report_late') return 'Signaler mon retard';
  return action.type === 'apply_theme' ? 'Appliquer mes couleurs' : 'Créer ma séance';
}

interface Props {
  starters?: readonly string[];
  /** Closes the sheet around it when the player goes to another screen. */
  onLeave?: () => void;
}

/** A player's AI coach. */
export function PlayerCoachAiChat({ starters = PLAYER_COACH_STARTERS, onLeave }: Props) {
  const colors = usePlayerThemeColors();
  const { error } = useThemeColors();
  const coach = usePlayerCoach(onLeave);
  // The ink comes from `accentAlt`, not from `accent`, so text and fills can differ in hue. The
  // action pills use this same ink.
  const look = {
    accent: colors.accent,
    accentInk: accentInk(colors.accentAlt),
    surface: colors.surface,
    border: colors.border,
    text: colors.text,
    textMuted: colors.textMuted,
  };
  const isNew = coach.messages.length === 0;
  // Starters show only before the first message. After it the coach's own suggestions take their
  // place, and when there are none the whole row disappears.
  const chips = isNew ? starters : coach.suggestions;
  // The button below says the same.
  const actions = coach.actions.filter(({ type }) => !coach.hasTraining || type !== 'generate_training');
  // With `hasTraining` on and the actions navigate and generate_training, the filter leaves
  // navigate and the fixed button supplies the training, so two pills appear instead of three.
  // Without `hasTraining` the list is shown whole.
  return (
    <View style={styles.fill}>
      <ChatScroll followsEnd={!isNew}>
        <ChatMessages chat={coach} look={look} greeting={isNew ? WELCOME : undefined} />
        {coach.error && (
          <KorvelText variant="caption" role="alert" style={{ color: accentInk(error) }}>
            {coach.error}
          </KorvelText>
        )}
        {actions.map(action => (
          <ActionPill
            key={action.type}
            label={actionLabel(action)}
            ink={look.accentInk}
            onPress={() => coach.runAction(action)}
          />
        ))}
        {coach.hasTraining && (
          <ActionPill
            label="Créer mon entraînement"
            ink={look.accentInk}
            onPress={() => coach.runAction({ type: 'generate_training' })}
          />
        )}
      </ChatScroll>
      {chips.length > 0 && <ChatSuggestions look={look} texts={chips} onSelect={text => void coach.send(text)} />}
      <ChatInput chat={coach} look={look} label="Demande à ton Coach IA…" />
    </View>
  );
}

/**
 * One ink colours the border, the icon and the label, so a pill can't mix colours.
 */
const ActionPill = ({ label, ink, onPress }: { label: string; ink: string; onPress: () => void }) => (
  <PressableSpring accessibilityRole="button" onPress={onPress} style={[styles.pill, { borderColor: ink }]}>
    <Icon name="star-four-points" size={16} color={ink} />
    <KorvelText variant="caption" style={{ color: ink }}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/**
 * `alignSelf` keeps a pill as wide as its content instead of stretching it across the column, and
 * `minHeight` keeps it tall enough to touch.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
