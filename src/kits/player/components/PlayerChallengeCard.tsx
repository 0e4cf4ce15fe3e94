/*
 * Draws a pressable card for one challenge: title, optional description, a progress bar and, once
 * done, a closing line. Theme inks colour the title and description, while the surface and the
 * finished look come from fixed tokens. The done flag is the caller's and is not derived from
 * progress, so a bar at 100 of 100 keeps the ordinary look until done is passed.
 */
import { StyleSheet } from 'react-native';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { JOUEUR_SURFACES } from '../look/joueurTokens';
import { type KitFrame, KitPressable } from './KitPressable';
import { PlayerProgressBar } from './PlayerProgressBar';

interface Props extends KitFrame {
  title: string;
  description?: string;
  progress: number;
  /**
   * Left out, PlayerProgressBar falls back to its own maximum of 100, so progress then reads as a
   * percentage.
   */
  progressMax?: number;
  progressLabel?: string;
  done?: boolean;
  /**
   * Gives way to the green once done is true; left out before that, the bar takes the theme's
   * accent.
   */
  accent?: string;
}

export function PlayerChallengeCard(props: Props) {
  const { title, description, progress, progressMax, progressLabel, done = false, accent, onPress, style } = props;
  const { ink, inkMuted } = useJoueurTheme();
  return (
    <KitPressable onPress={onPress} style={[styles.card, done && styles.done, style]}>
      <KorvelText variant="section" style={{ color: ink }}>
        {title}
      </KorvelText>
      {description ? (
        <KorvelText variant="caption" style={{ color: inkMuted }}>
          {description}
        </KorvelText>
      ) : null}
      <PlayerProgressBar
        value={progress}
        max={progressMax}
        label={progressLabel}
        accent={done ? PLAYER_DARK.statGreen : accent}
        style={styles.bar}
      />
      {done && (
        <KorvelText variant="caption" style={styles.over}>
          Terminé
        </KorvelText>
      )}
    </KitPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 2,
    padding: spacing.lg,
    backgroundColor: JOUEUR_SURFACES.card,
    borderColor: JOUEUR_SURFACES.cardBorder,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.md,
  },
  done: { borderColor: 'rgba(34,197,94,0.35)' },
  bar: { marginTop: spacing.sm },
  over: { marginTop: spacing.xs, fontWeight: '800', color: PLAYER_DARK.statGreen },
});
