/*
 * Draws calendar entries from ready-made models: a large card for the next event and a row for an
 * entry of the agenda. Neither reads data or navigates; the texts come from the model, the icon
 * and colours from its kind, and presses go back through callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { ClubEventBadge } from '@/kits/club/components/ClubEventBadge';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubEventTone, clubSpace, clubSurfaceRow } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { entranceTurn } from '@/kits/match/listEntrance';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { CALENDAR_KINDS } from '../schedule/calendarKinds';
import { EventHeroCard } from '../schedule/EventHeroCard';
import type { ClubCalendarItemModel } from './clubCalendarRules';

/**
 * A match is tested first, then a training, and whatever is left counts as an event. A training
 * gives "Ouvrir séance" for its own button and "Entraînements" for the list.
 */
function labelsOf({ isMatch, isTraining }: ClubCalendarItemModel): { open: string; list: string } {
  if (isMatch) return { open: 'Ouvrir match', list: 'Matchs' };
  return isTraining ? { open: 'Ouvrir séance', list: 'Entraînements' } : { open: 'Ouvrir', list: 'Événements' };
}

interface HeroProps {
  model: ClubCalendarItemModel;
  onOpen: () => void;
  /**
   * Without it the card has only the button that opens the event, since the second action is added
   * only when there is a list to go to.
   */
  onOpenList?: () => void;
}

/** The next event of the period. */
export function ClubCalendarHero({ model, onOpen, onOpenList }: HeroProps) {
  // One pair of labels serves both buttons; the action's id, not its label, decides which callback
  // runs.
  const { open, list } = labelsOf(model);
  return (
    <EventHeroCard
      kind={model.kind}
      tag={<ClubEventBadge kind={model.kind} />}
      clockLabel={model.clockLabel}
      actions={[{ id: 'open', label: open }, ...(onOpenList ? [{ id: 'list', label: list }] : [])]}
      onAction={id => (id === 'open' ? onOpen() : onOpenList?.())}
    >
      <View style={styles.texts}>
        <ClubText variant="caption" muted>
          Prochain sur la période
        </ClubText>
        <ClubText variant="h2" accessibilityRole="header" numberOfLines={2}>
          {model.title}
        </ClubText>
        <ClubText muted numberOfLines={2}>
          {model.dayLabel}
        </ClubText>
      </View>
    </EventHeroCard>
  );
}

interface RowProps {
  model: ClubCalendarItemModel;
  /**
   * The place in the list, which sets when the row enters. The added 1 delays it by one more step
   * of 28 than its turn alone would.
   */
  index: number;
  /**
   * Called without arguments, so the press event doesn't reach the caller.
   */
  onPress: () => void;
}

export function ClubCalendarAgendaRow({ model, index, onPress }: RowProps) {
  const tokens = useClubTokens();
  // The strong colour marks the icon and the line with kind and time; the soft one fills the well
  // behind the icon.
  const { color, soft } = clubEventTone[model.kind];
  return (
    <AnimatedEntrance kind="fadeUp" index={entranceTurn(index) + 1} delayStep={28}>
      <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={stylesOf(tokens).row}>
        <ClubIconWell icon={CALENDAR_KINDS[model.kind].icon} size="large" color={color} fill={soft} />
        <View style={[styles.texts, styles.grown]}>
          <ClubText variant="caption" style={[styles.bold, { color }]}>
            {`${model.kindLabel} · ${model.clockLabel}`}
          </ClubText>
          <ClubText numberOfLines={3} style={styles.bold}>
            {model.title}
          </ClubText>
          <ClubText variant="caption" muted numberOfLines={2}>
            {model.dayLabel}
          </ClubText>
        </View>
        <Icon name="chevron-forward" size={16} color={tokens.faint} />
      </PressableSpring>
    </AnimatedEntrance>
  );
}

/**
 * A function of the tokens, because the row's surface follows the club's theme. The styles below
 * use no colours and can stay fixed.
 */
const stylesOf = clubStyles(tokens => ({
  row: { ...clubSurfaceRow(tokens), padding: clubSpace.md },
}));

const styles = StyleSheet.create({
  texts: { gap: clubSpace.xxs },
  grown: { flex: 1 },
  bold: { fontWeight: '700' },
});
