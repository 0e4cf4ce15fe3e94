/*
 * Draws a match in two sizes from the same card model: a hero for the match of the moment and a
 * row for the list. Both take the tag's tone from toneOf and the two teams with their score from
 * Sides, so the sizes differ in their wording, facts and buttons but not in how they read a match.
 * No state is held here, and presses go back through the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { EventHeroCard } from '../schedule/EventHeroCard';
import { EventRowCard } from '../schedule/EventRowCard';
import { EventTag } from '../schedule/EventTag';
import { statusTone } from '../schedule/eventCardRules';
import type { ClubMatchCardModel, MatchHubAction } from './clubMatchRules';
import { ScorePair } from './ScorePair';

/**
 * Half-time counts as running, because buildClubMatchCardModel sets isLive for it as well.
 */
const toneOf = ({ isLive, status, isToday, presence }: ClubMatchCardModel) =>
  statusTone({ isRunning: isLive, isFinished: status === 'finished', isToday, presence });

function Sides({ model: { homeLabel, awayLabel, score }, large }: { model: ClubMatchCardModel; large?: boolean }) {
  const variant = large ? 'h3' : 'body';
  return (
    <View style={styles.sides}>
      <ClubText variant={variant} numberOfLines={3} style={styles.side}>
        {homeLabel}
      </ClubText>
      <ScorePair score={score} large={large} />
      <ClubText variant={variant} numberOfLines={3} style={[styles.side, styles.away]}>
        {awayLabel}
      </ClubText>
    </View>
  );
}

/**
 * The order of the tests matters: a match played today reads EN DIRECT while it is live, and
 * AUJOURD’HUI both before and after play. The status label appears only on other days.
 */
function heroLabelOf({ isLive, isToday, statusLabel }: ClubMatchCardModel): string {
  if (isLive) return 'EN DIRECT';
  return isToday ? 'AUJOURD’HUI' : statusLabel.toUpperCase();
}

interface HeroProps {
  model: ClubMatchCardModel;
  actions: readonly MatchHubAction[];
  onAction: (id: MatchHubAction['id']) => void;
}

/** The match of the moment. */
export const ClubMatchDayHero = ({ model, actions, onAction }: HeroProps) => (
  <EventHeroCard
    kind="match"
    tag={<EventTag kind="match" tone={toneOf(model)} label={heroLabelOf(model)} />}
    clockLabel={model.clockLabel}
    facts={[model.teamLabel, model.dayLabel, model.locationLabel]}
    presence={model.presence}
    actions={actions}
    onAction={onAction}
  >
    <ClubText variant="caption" muted>
      {model.typeLabel}
    </ClubText>
    <Sides model={model} large />
  </EventHeroCard>
);

interface RowProps {
  model: ClubMatchCardModel;
  index: number;
  onOpen: () => void;
  /**
   * Left out, the row has no shortcut. Given, the shortcut still appears only while
   * presence.pending is above 0.
   */
  onConvocations?: () => void;
}

export const ClubMatchListRow = ({ model, index, onOpen, onConvocations }: RowProps) => (
  <EventRowCard
    kind="match"
    index={index}
    tag={<EventTag kind="match" tone={toneOf(model)} label={model.isLive ? 'LIVE' : model.dayLabel.toUpperCase()} />}
    clockLabel={model.clockLabel}
    facts={[model.teamLabel, model.presence.label]}
    onPress={onOpen}
    shortcut={
      onConvocations && model.presence.pending > 0
        ? { label: 'Convocs', variant: 'warning', onPress: onConvocations }
        : undefined
    }
  >
    <Sides model={model} />
  </EventRowCard>
);

/**
 * Both sides take an equal share of the width, which keeps the score centred however long either
 * name is.
 */
const styles = StyleSheet.create({
  sides: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  side: { flex: 1, fontWeight: '700' },
  away: { textAlign: 'right' },
});
