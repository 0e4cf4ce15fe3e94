/*
 * Shows one team event as a card: its type, its title, when and where it takes place, and an
 * optional extra line, beside a coloured rail. One colour, given or from the theme, fills the rail
 * directly and reaches the small texts through accentInk. The chevron is drawn only when there is
 * an onPress, so a card that leads nowhere does not look like a link.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { eventTypeIn } from '@/services/events/eventLabels';
import { formatPlayerEventWhen } from '../day/playerDay';
import { JOUEUR_SURFACES } from '../look/joueurTokens';
import { type KitFrame, KitPressable } from './KitPressable';

interface Props extends KitFrame {
  event: TeamEvent;
  accent?: string;
  subtitle?: string;
}

export function PlayerMatchCard({ event, accent, subtitle, onPress, style }: Props) {
  const { t } = useTranslation();
  const theme = useJoueurTheme();
  const colour = accent ?? theme.accent;
  const ink = accentInk(colour);
  // The separator belongs to the place, so an event with no label, or an empty one, ends at its
  // date instead of at a dangling dot: "sam. 14 mars, 15:00 · Stade" against "sam. 14 mars,
  // 15:00".
  const where = event.location_label ? ` · ${event.location_label}` : '';
  return (
    <KitPressable onPress={onPress} style={[styles.card, style]}>
      <View style={[styles.rail, { backgroundColor: colour }]} />
      <View style={styles.texts}>
        <KorvelText variant="caption" style={[styles.kicker, { color: ink }]}>
          {eventTypeIn(t, event.event_type)}
        </KorvelText>
        <KorvelText variant="section" numberOfLines={2} style={{ color: theme.ink }}>
          {event.title}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={2} style={{ color: theme.inkMuted }}>
          {`${formatPlayerEventWhen(event.starts_at)}${where}`}
        </KorvelText>
        {subtitle ? (
          <KorvelText variant="caption" numberOfLines={2} style={{ color: ink }}>
            {subtitle}
          </KorvelText>
        ) : null}
      </View>
      {onPress && <Icon name="chevron-forward" size={18} color={theme.inkMuted} />}
    </KitPressable>
  );
}

/**
 * The rail lies absolutely on the left edge and takes no part in the row's gap; the card's hidden
 * overflow clips its square ends to the rounded corners. The texts take the remaining width, which
 * keeps the chevron at the right and lets long titles wrap.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SURFACES.card,
    borderColor: JOUEUR_SURFACES.cardBorder,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.md,
  },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  texts: { flex: 1, gap: 2 },
  kicker: { fontWeight: '900', letterSpacing: 1.2, textTransform: 'uppercase' },
});
