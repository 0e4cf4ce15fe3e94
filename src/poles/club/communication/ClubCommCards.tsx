/*
 * Draws the cards of the communication hub: the hero leading to the inbox, the urgent
 * announcements and the rows for the channels. They hold no state; texts and counts come in ready
 * made, and presses go back through callbacks. Where a callback is optional, leaving it out also
 * removes the button or chevron that would promise an action. The surface style depends on the
 * theme tokens and is computed from them, while the layout styles are fixed and shared.
 */
import { StyleSheet, View } from 'react-native';
import { flatten } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelGradient } from '@/design/KorvelGradient';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubPressable } from '@/kits/club/components/ClubPressable';
import { ClubStatusPill, type ClubStatusTone } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceSoft } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import type { ClubCommHubTile, ClubUrgentAnnouncement } from './commHubRules';

interface InboxProps {
  subtitle: string;
  /**
   * At 0 the button reads plain "Alertes"; at 3 it reads "Alertes (3)".
   */
  unreadNotifications: number;
  onOpenInbox: () => void;
  /**
   * Without it the second button is not drawn, and the unread count is not shown here at all.
   */
  onOpenNotifications?: () => void;
}

/** The way to the conversations. */
export function ClubCommInboxHero({ subtitle, unreadNotifications, onOpenInbox, onOpenNotifications }: InboxProps) {
  const tokens = useClubTokens();
  return (
    <AnimatedEntrance kind="fadeUp" index={1}>
      <KorvelGradient
        colors={[flatten(tokens.accentSoft, tokens.surface), tokens.surface]}
        style={stylesOf(tokens).card}
      >
        <ClubText variant="label" muted>
          Boîte de réception
        </ClubText>
        <ClubText variant="h2" accessibilityRole="header">
          Messagerie club
        </ClubText>
        <ClubText muted numberOfLines={2}>
          {subtitle}
        </ClubText>
        <View style={styles.buttons}>
          <ClubButton label="Ouvrir" onPress={onOpenInbox} />
          {onOpenNotifications && (
            <ClubButton
              variant="secondary"
              icon="notifications"
              label={unreadNotifications > 0 ? `Alertes (${unreadNotifications})` : 'Alertes'}
              onPress={onOpenNotifications}
            />
          )}
        </View>
      </KorvelGradient>
    </AnimatedEntrance>
  );
}

/**
 * Keyed by the announcement's type, so a type added to the union does not compile until it has a
 * look here. The tone colours only the pill; the icon well uses the danger colours whatever the
 * type.
 */
const ANNOUNCEMENT_LOOKS: Record<
  ClubUrgentAnnouncement['type'],
  { icon: IconName; label: string; tone: ClubStatusTone }
> = {
  weather: { icon: 'warning', label: 'Intempéries', tone: 'alert' },
  match_postponed: { icon: 'time', label: 'Report de match', tone: 'warn' },
  pitch_change: { icon: 'football', label: 'Changement terrain', tone: 'accent' },
  general_alert: { icon: 'alert-circle', label: 'Alerte urgente', tone: 'alert' },
};

interface UrgentProps {
  announcements: readonly ClubUrgentAnnouncement[];
  /**
   * Leaving it out hides the "Publier" button, for a place where announcements are only read.
   */
  onCreate?: () => void;
  /**
   * Without it the rows stay but get no press handler and no chevron, so they don't look as if
   * they led somewhere.
   */
  onPressAnnouncement?: (announcement: ClubUrgentAnnouncement) => void;
}

/**
 * The card stays when nothing is urgent: an empty list shows a success line instead of rows, and
 * the publish button remains within reach.
 */
export function ClubUrgentAnnouncementsCard({ announcements, onCreate, onPressAnnouncement }: UrgentProps) {
  const tokens = useClubTokens();
  return (
    <AnimatedEntrance kind="fadeUp">
      <View style={stylesOf(tokens).card}>
        <View style={styles.head}>
          <View style={styles.texts}>
            <ClubStatusPill label="URGENT" tone="alert" />
            <ClubText variant="h3" accessibilityRole="header">
              Flash Info Club
            </ClubText>
          </View>
          {onCreate && <ClubButton variant="secondary" icon="add" label="Publier" onPress={onCreate} />}
        </View>
        {announcements.length === 0 && (
          <View style={styles.head}>
            <Icon name="checkmark-circle" size={20} color={tokens.success} />
            <ClubText style={styles.texts}>Aucune alerte en cours</ClubText>
          </View>
        )}
        {announcements.map(announcement => {
          // The lookup has no fallback: a type missing from the table would give undefined and
          // make this destructuring throw. The type system keeps the two in step.
          const { icon, label, tone } = ANNOUNCEMENT_LOOKS[announcement.type];
          return (
            <ClubPressable
              key={announcement.id}
              onPress={onPressAnnouncement && (() => onPressAnnouncement(announcement))}
              style={styles.head}
            >
              <ClubIconWell icon={icon} size="medium" color={tokens.danger} fill={tokens.dangerSoft} />
              <View style={styles.texts}>
                <View style={styles.pills}>
                  <ClubStatusPill label={label} tone={tone} />
                  {announcement.targetGroup && <ClubStatusPill label={announcement.targetGroup} />}
                </View>
                <ClubText numberOfLines={1} style={styles.bold}>
                  {announcement.title}
                </ClubText>
                <ClubText variant="caption" muted numberOfLines={2}>
                  {announcement.message}
                </ClubText>
              </View>
              {onPressAnnouncement && <Icon name="chevron-forward" size={16} color={tokens.faint} />}
            </ClubPressable>
          );
        })}
      </View>
    </AnimatedEntrance>
  );
}

interface TileProps {
  tile: ClubCommHubTile;
  /**
   * Position in the whole set of tiles, from 0, even when they are split over several grids. The
   * entrance uses index + 2, so the first tile takes slot 2, right after the inbox hero in slot 1.
   */
  index: number;
  onPress: () => void;
}

export function ClubCommTileRow({ tile: { label, hint, icon, primary }, index, onPress }: TileProps) {
  const tokens = useClubTokens();
  // For a tile that is not primary this is undefined or false. Spreading either into the props
  // adds nothing, so the icon well keeps its own colours.
  const badge = primary && { color: tokens.success, fill: tokens.pitchSoft };
  return (
    <AnimatedEntrance kind="fadeUp" index={index + 2} delayStep={28}>
      <ClubPressable onPress={onPress} style={[stylesOf(tokens).card, styles.head]}>
        <ClubIconWell icon={icon} size="medium" {...badge} />
        <View style={styles.texts}>
          <ClubText style={styles.bold}>{label}</ClubText>
          <ClubText variant="caption" muted numberOfLines={2}>
            {hint}
          </ClubText>
        </View>
        <Icon name="chevron-forward" size={16} color={tokens.faint} />
      </ClubPressable>
    </AnimatedEntrance>
  );
}

/**
 * The one style here that needs tokens, and so must be taken from stylesOf at render. The tile row
 * puts styles.head after it in the array, where the later gap would win if the two differed; both
 * are clubSpace.md.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.md, padding: clubSpace.lg },
}));

/**
 * Theme-free layout, created once. The flex: 1 in texts takes the room left by the icons and lets
 * long titles shorten instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  texts: { flex: 1, gap: clubSpace.xs },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.xs },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm },
  bold: { fontWeight: '700' },
});
