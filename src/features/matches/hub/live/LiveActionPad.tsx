/*
 * Feeds one shared live-stats state to the player choice and to the action buttons, and shortens
 * each name to its first word, so 'Léa Martin' reads 'Léa'.
 */
import { ActionButtons, PlayerChoice } from '@/features/events/components/LiveActionInput';
import type { useLiveStats } from '@/features/events/useLiveStats';
import { EventSection } from '@/kits/event/EventPage';

interface Props {
  stats: ReturnType<typeof useLiveStats>;
  isBusy: boolean;
}

/** First the player, then what they did. */
export const LiveActionPad = ({ stats, isBusy }: Props) => (
  <EventSection title="Actions live">
    <PlayerChoice choice={stats.choice} labelOf={name => name.split(' ')[0] ?? name} />
    <ActionButtons disabled={isBusy} onPick={stats.addAction} />
  </EventSection>
);
