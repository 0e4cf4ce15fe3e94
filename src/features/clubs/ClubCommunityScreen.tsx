/*
 * Lists a club's channels as tiles and its next events as rows that open a group chat. Where a
 * press leads depends on the surroundings: inside the coach's shell the screen navigates by
 * itself, elsewhere it hands the choice to the caller's callbacks. The events come from the
 * caller; the screen narrows them down to the upcoming ones and loads none itself.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { PageScroll } from '@/design/page/PageScroll';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useTabCommands } from '@/navigation/tabNavigation';
import { nextEvents } from '@/services/events/comingEvents';
import { teamThreadId } from '@/services/messages/threadIds';
import { CLUB_COMMUNITY_CHANNELS, type ClubChannelId } from './communityChannels';
import { IconSquare } from './IconSquare';
import { useClubCommunityChannelNav } from './useClubCommunityChannelNav';

/**
 * Caps the rows of group chats, so a full calendar doesn't make the page endless.
 */
const MOST_EVENTS = 5;

interface Props {
  events: readonly TeamEvent[];
  onBack: () => void;
  /** For a channel outside the coach's shell. */
  onChannel: (channelId: ClubChannelId) => void;
  /**
   * The last resort for a group: called when the screen is outside the coach's shell and
   * `onOpenTeamChat` is missing too. Without either callback, a press on a row does nothing there.
   */
  onOpenEvent?: (eventId: string) => void;
  /**
   * Gets the thread's id, derived from the event's id, and a ready title: an event named "Tournoi"
   * arrives as "Équipe · Tournoi".
   */
  onOpenTeamChat?: (threadId: string, title: string) => void;
  /**
   * A missing or blank name falls back to the club name on the first event passed in, and then to
   * "Communauté".
   */
  clubName?: string;
}

/** The community of a club: its channels, and the group chats of its next events. */
export function ClubCommunityScreen(props: Props) {
  const { events, onBack, onChannel, onOpenEvent, onOpenTeamChat, clubName } = props;
  const { surface, border, textMuted } = useThemeColors();
  // The hook yields undefined outside the coach's shell, so its mere presence answers the
  // question.
  const isInCoachShell = useCoachShellNav() !== undefined;
  // Called with a channel id on a press. A truthy result means that the shell has taken the
  // channel; only otherwise does the tile go on to `onChannel`, so one press never triggers both.
  const openInShell = useClubCommunityChannelNav();
  const { openMatchs } = useTabCommands();
  // The cut comes after `nextEvents`, so that events it leaves out don't use up the five places:
  // with 8 upcoming events the first 5 of its result are shown. The memo holds until the caller
  // passes another array.
  const upcoming = useMemo(() => nextEvents(events).slice(0, MOST_EVENTS), [events]);
  const card = { backgroundColor: surface, borderColor: border };

  // The order of the branches matters. The coach's shell comes first, even when the caller has
  // also passed callbacks; after it the chat is preferred to the event's own page.
  function openGroup({ id, title }: TeamEvent) {
    if (isInCoachShell) openMatchs({ eventId: id });
    else if (onOpenTeamChat) onOpenTeamChat(teamThreadId(id), `Équipe · ${title}`);
    else onOpenEvent?.(id);
  }
  return (
    <TabScreenShell
      flat
      caption="Communauté"
      title={clubName?.trim() || events[0]?.club_name?.trim() || 'Communauté'}
      subtitle="Salons équipe · Messagerie, mercato, trajets"
      left={<ScreenBackButton onPress={onBack} />}
    >
      <PageScroll contentContainerStyle={styles.content}>
        <KorvelText variant="eyebrow" accessibilityRole="header">
          Salons
        </KorvelText>
        <View style={styles.tiles}>
          {CLUB_COMMUNITY_CHANNELS.map(({ id, label, icon, description }) => (
            <PressableSpring
              key={id}
              accessibilityRole="button"
              haptic
              scaleTo={0.97}
              onPress={() => openInShell(id) || onChannel(id)}
              style={[styles.tile, card]}
            >
              <IconSquare name={icon} />
              <KorvelText style={styles.label}>{label}</KorvelText>
              <KorvelText variant="caption" muted numberOfLines={2}>
                {description}
              </KorvelText>
            </PressableSpring>
          ))}
        </View>
        <KorvelText variant="eyebrow" accessibilityRole="header">
          Groupes événements
        </KorvelText>
        {upcoming.length === 0 && (
          <ListEmptyPanel
            icon="calendar"
            title="Aucun événement à venir"
            subtitle="Les groupes d'équipe apparaissent après une réponse à une convocation."
          />
        )}
        {upcoming.map(event => (
          <PressableSpring
            key={event.id}
            accessibilityRole="button"
            scaleTo={0.98}
            onPress={() => openGroup(event)}
            style={[styles.row, card]}
          >
            <IconSquare name="people" />
            <View style={styles.texts}>
              <KorvelText numberOfLines={2} style={styles.label}>
                {event.title}
              </KorvelText>
              <KorvelText variant="caption" muted>
                {`Chat équipe · ${event.city}`}
              </KorvelText>
            </View>
            <Icon name="chevron-forward" size={16} color={textMuted} />
          </PressableSpring>
        ))}
      </PageScroll>
    </TabScreenShell>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: spacing.lg },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  tile: {
    flexBasis: '45%',
    flexGrow: 1,
    gap: spacing.xs,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  texts: { flex: 1, gap: 2 },
  label: { fontWeight: '700' },
});
