/*
 * Sorts a list of events into live, upcoming and finished matches and lays them out as one column.
 * The events are first narrowed to those worth following, then grouped on each render; the groups
 * feed the figures at the top, the featured block and the lists of cards. With `liveOnly` the
 * panel stops after the live group. Opening a match and creating an event are left to the caller's
 * callbacks.
 */
import { Fragment, type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { MatchChapterIntro as MatchChapterHero } from '@/kits/match/MatchChapterIntro';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { followedEvents, groupFollowedEvents } from './centreRules';
import { FeaturedMatchCard } from './FeaturedMatchCard';
import { LiveDot } from './LivePulse';
import { MatchCountdownWidget } from './MatchCountdownWidget';
import { MatchLiveEventCard } from './MatchLiveEventCard';
import { MatchMvpVoteWidget } from './MatchMvpVoteWidget';

const FINISHED = 'Terminés';
/** Later cards are off screen, and must not delay somebody who scrolls to them. */
const LAST_STAGGERED = 10;

export interface MatchCenterPanelProps {
  events: readonly TeamEvent[];
  onOpenEvent: (eventId: string) => void;
  /** Only for those who may manage events. */
  onCreateEvent?: () => void;
  /** Only the matches that are on, for the top of a player's calendar. */
  liveOnly?: boolean;
}

interface GroupProps {
  title: string;
  colour: string;
  dot?: ReactNode;
  /**
   * An array and not a single node, because its length is both the count in the header and the
   * test for showing the group at all.
   */
  children: ReactNode[];
}

const Group = ({ title, colour, dot, children }: GroupProps) =>
  children.length > 0 && (
    <>
      <View style={styles.groupHeader}>
        {dot}
        <MatchText variant="caption" tone={colour} accessibilityRole="header" style={styles.groupTitle}>
          {`${title} · ${children.length}`}
        </MatchText>
      </View>
      {children}
    </>
  );

/** The matches that are on, coming or just over, the most pressing one first. */
export function MatchCenterPanel({ events, onOpenEvent, onCreateEvent, liveOnly }: MatchCenterPanelProps) {
  const { t } = useTranslation();
  const { profile } = useAuth();
  const skin = useMatchSkinTokens();
  const accent = useMatchAccent();
  // Runs again only when the array itself is another one, so a caller that builds a new array on
  // each render gains nothing from the memo.
  const followed = useMemo(() => followedEvents(events), [events]);

  // In the `liveOnly` form an empty list goes on to the live group, which renders nothing, so the
  // calendar below gets no empty notice. All the hooks stand above this return; one added further
  // down would be skipped on some renders.
  if (followed.length === 0 && !liveOnly)
    return (
      <MatchEmptyState
        title={t('matchs.center.empty.title')}
        body={t('matchs.center.empty.subtitle')}
        cta="Créer un événement"
        onPress={onCreateEvent}
      />
    );

  // `featured` isn't taken out of its group, so that match has two cards. It is missing when there
  // are only finished matches, and the featured block then falls away.
  const { live, upcoming, finished, featured } = groupFollowedEvents(followed);
  const isOn = live.length > 0;
  // Carries no key: whoever maps over events must put it on the element that wraps the card.
  const cardOf = (event: TeamEvent) => <MatchLiveEventCard event={event} onPress={() => onOpenEvent(event.id)} />;
  // Index 0 belongs to the featured block, so the live cards start at 1 and the upcoming ones
  // follow on. With two live matches these take 1 and 2 and the first upcoming one takes 3; from
  // 10 on they share the same index.
  const revealed = (group: TeamEvent[], firstIndex: number) =>
    group.map((event, place) => (
      <StaggerReveal key={event.id} index={Math.min(firstIndex + place, LAST_STAGGERED)}>
        {cardOf(event)}
      </StaggerReveal>
    ));

  // Built once for both layouts. The dot is handed over as an element, and it is mounted only if
  // the group has children.
  const liveGroup = (
    <Group title={t('matchs.center.live')} colour={skin.live} dot={<LiveDot size={8} />}>
      {revealed(live, 1)}
    </Group>
  );
  if (liveOnly) return liveGroup;

  return (
    <View style={styles.column}>
      <MatchChapterHero title={t('matchs.center.intro.title')} subtitle={t('matchs.center.intro.subtitle')} />
      <MatchKpiRow
        items={[
          { label: t('matchs.center.live'), value: live.length, tone: isOn ? skin.live : skin.muted },
          { label: t('matchs.center.upcoming'), value: upcoming.length, tone: accent },
          { label: FINISHED, value: finished.length, tone: skin.muted },
        ]}
      />
      {featured && (
        <StaggerReveal index={0} style={styles.column}>
          {!isOn && (
            <MatchCountdownWidget
              startsAt={featured.starts_at}
              matchTitle={featured.title}
              opponent={storedOpponentOf(featured)}
              accentColor={accent}
            />
          )}
          <FeaturedMatchCard event={featured} live={isOn} onPress={() => onOpenEvent(featured.id)} />
        </StaggerReveal>
      )}
      {liveGroup}
      <Group title={t('matchs.center.upcoming')} colour={accent}>
        {revealed(upcoming, live.length + 1)}
      </Group>
      <Group title={FINISHED} colour={skin.muted}>
        {finished.map(event => (
          <Fragment key={event.id}>
            {cardOf(event)}
            {profile && <MatchMvpVoteWidget event={event} currentUid={profile.uid} accentColor={accent} />}
          </Fragment>
        ))}
      </Group>
    </View>
  );
}

/**
 * `column` also spaces the featured block, so the countdown stands as far from its card as the
 * other parts of the panel from each other.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.md },
  groupHeader: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: spacing.sm },
  groupTitle: { fontWeight: '800', letterSpacing: 1.2, textTransform: 'uppercase' },
});
