/*
 * Offers the AI coach through one large card and a strip of topic chips beneath it. The card and
 * the chips share the single `onOpen` callback, so where they lead is decided by the caller. The
 * component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * Used both as the visible title and as the button's accessibility label, so the two can't drift
 * apart.
 */
const TITLE = 'Parler tactique et exercices';

/**
 * Each text is also the React key of its chip, so no two may be equal.
 */
const TACTICS_QUICK_PROMPTS = [
  '⚽ Placement tactique',
  '🔥 Démarquage & Espaces',
  '🛡️ Duels 1v1 & Défense',
  '⚡ Transition & Contre',
  '🎯 Finition & Tirs',
];

/** The way to the AI tactics coach. */
export const TacticsCoachCard = ({ onOpen }: { onOpen: () => void }) => (
  <View style={styles.group}>
    <PressableSpring accessibilityRole="button" accessibilityLabel={TITLE} haptic onPress={onOpen}>
      <JoueurSectionCard
        quest
        kicker="COACH IA TACTIQUE"
        title={TITLE}
        body="Pose une question tactique pour ton poste ou choisis une consigne rapide :"
      />
    </PressableSpring>
    <ChipStrip>
      {TACTICS_QUICK_PROMPTS.map(prompt => (
        <PressableSpring key={prompt} accessibilityRole="button" haptic onPress={onOpen} style={styles.prompt}>
          <KorvelText variant="caption">{prompt}</KorvelText>
        </PressableSpring>
      ))}
    </ChipStrip>
  </View>
);

/**
 * The touch target is a minimum height, so a chip can still grow with larger text.
 */
const styles = StyleSheet.create({
  group: { gap: spacing.sm },
  prompt: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    backgroundColor: JOUEUR_SITE.surface,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: JOUEUR_SITE.borderStrong,
    borderRadius: radius.pill,
  },
});
