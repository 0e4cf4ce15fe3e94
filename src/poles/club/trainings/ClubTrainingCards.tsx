/*
 * Draws the card model of a training in two shapes, a large hero with two action buttons and a
 * compact list row. Both fill a shared event card and take their tone from toneOf, so a training
 * has the same tone in either shape. They keep no state: presses go back through the callbacks,
 * and the screen decides what opens.
 */
import { View } from 'react-native';
import { ClubText } from '@/kits/club/components/ClubText';
import { EventHeroCard } from '../schedule/EventHeroCard';
import { EventRowCard } from '../schedule/EventRowCard';
import { EventTag } from '../schedule/EventTag';
import { statusTone } from '../schedule/eventCardRules';
import type { ClubTrainingCardModel } from './clubTrainingRules';

/**
 * "as const" keeps the ids literal, and HeroProps takes the type of onAction's id from them. The
 * trainings screen treats any id but 'presence' as the detail, so a third action needs its own
 * case there.
 */
const TRAINING_ACTIONS = [
  { id: 'presence', label: 'Présences' },
  { id: 'detail', label: 'Détail' },
] as const;

/**
 * Translates the card model into the names that statusTone takes. A finished training is told by
 * its status, a running one by its flag.
 */
const toneOf = ({ isInProgress, status, isToday, presence }: ClubTrainingCardModel) =>
  statusTone({ isRunning: isInProgress, isFinished: status === 'finished', isToday, presence });

function heroLabelOf({ isInProgress, isToday, statusLabel }: ClubTrainingCardModel): string {
  if (isInProgress) return 'EN COURS';
  // Today outranks the status, so a training that ended this morning still reads AUJOURD’HUI. On
  // another day the status is shown, such as À VENIR.
  return isToday ? 'AUJOURD’HUI' : statusLabel.toUpperCase();
}

interface HeroProps {
  model: ClubTrainingCardModel;
  onAction: (id: (typeof TRAINING_ACTIONS)[number]['id']) => void;
}

/** The training of the moment. */
export const ClubTrainingDayHero = ({ model, onAction }: HeroProps) => (
  <EventHeroCard
    kind="training"
    tag={<EventTag kind="training" tone={toneOf(model)} label={heroLabelOf(model)} />}
    clockLabel={model.clockLabel}
    facts={[model.teamLabel, model.dayLabel, model.locationLabel]}
    presence={model.presence}
    actions={TRAINING_ACTIONS}
    onAction={onAction}
  >
    <View>
      <ClubText variant="caption" muted>
        Entraînement
      </ClubText>
      <ClubText variant="h2" accessibilityRole="header" numberOfLines={2}>
        {model.title}
      </ClubText>
      {model.focusLabel && <ClubText numberOfLines={2}>{model.focusLabel}</ClubText>}
    </View>
  </EventHeroCard>
);

interface RowProps {
  model: ClubTrainingCardModel;
  index: number;
  selected: boolean;
  onOpenPresence: () => void;
  onOpenDetail: () => void;
}

/**
 * The whole row opens the presences and the shortcut opens the detail. The tag names the day where
 * the hero names the status, because the rows can belong to different days.
 */
export const ClubTrainingListRow = ({ model, index, selected, onOpenPresence, onOpenDetail }: RowProps) => (
  <EventRowCard
    kind="training"
    index={index}
    selected={selected}
    tag={
      <EventTag
        kind="training"
        tone={toneOf(model)}
        label={model.isInProgress ? 'EN COURS' : model.dayLabel.toUpperCase()}
      />
    }
    clockLabel={model.clockLabel}
    facts={[model.teamLabel, model.presence.label]}
    onPress={onOpenPresence}
    shortcut={{ label: 'Détail', variant: 'secondary', onPress: onOpenDetail }}
  >
    <ClubText numberOfLines={2} style={{ fontWeight: '700' }}>
      {model.title}
    </ClubText>
  </EventRowCard>
);
