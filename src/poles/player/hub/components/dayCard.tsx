/*
 * Holds what the cards of the player's day have in common: the frame and badge styles, and the
 * pill button at their foot. The cards lay out their own content and take these pieces from here,
 * so a change to the frame or the pill reaches both of them. The pill has an outlined and a filled
 * form, and both take their colours from the caller's accent.
 */
import { StyleSheet } from 'react-native';
import { accentInk, readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { JOUEUR_SURFACES } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

interface PillProps {
  label: string;
  accent: string;
  icon?: IconName;
  /** Outlined without it. */
  filled?: boolean;
  onPress: () => void;
}

/** The button that ends a card of the day. */
export function HubPill({ label, accent, icon, filled, onPress }: PillProps) {
  // On a filled pill the text lies on the accent and needs a contrasting ink. On an outlined one
  // the accent itself colours the text, in the variant made for ink. The icon shares the result.
  const ink = filled ? readableInk(accent) : accentInk(accent);
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.97}
      onPress={() => onPress()}
      style={[styles.pill, { borderColor: accent }, filled && { backgroundColor: accent }]}
    >
      <KorvelText variant="caption" style={[styles.label, { color: ink }]}>
        {label}
      </KorvelText>
      {icon && <Icon name={icon} size={16} color={ink} />}
    </PressableSpring>
  );
}

/** What the two cards of the day share. */
export const dayCard = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SURFACES.card,
    borderColor: JOUEUR_SURFACES.cardBorder,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.lg,
  },
  badge: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: 14 },
});

/**
 * `flexGrow` lets a lone pill fill its line and two pills share it. The border is there in both
 * forms, so filling a pill doesn't change its size.
 */
const styles = StyleSheet.create({
  pill: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.pill,
  },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '800' },
});
