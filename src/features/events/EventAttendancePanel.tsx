import { ScrollView, StyleSheet } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { useThemedScreen } from '@/design/useThemedScreen';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { AttendanceRow } from './components/AttendanceRow';
import { EventRows } from './components/EventRows';
import { useAttendanceMarks } from './useAttendanceMarks';
import { useLiveEvent } from './useLiveEvent';
import { usePlayerNames } from './usePlayerNames';

const MAX_HEIGHT = 320;
/**
 * Only the first rows are staggered: the others are off screen, and a delay would only make them
 * late.
 */
const STAGGERED_ROWS = 12;

interface Props {
  event: TeamEvent;
  profile: User;
  /** Only shows the buttons; the service decides whether a mark is accepted. */
  isStaff: boolean;
  /** After each mark, for a screen that doesn't follow the event itself. */
  onUpdated?: () => void;
}

/** Every invitee with their answer and mark, kept current, and the staff's roll call. */
export function EventAttendancePanel(props: Props) {
  const live = useLiveEvent(props.event.id);
  const event = (live.status === 'ready' && live.value) || props.event;
  return <Invitees key={event.id} {...props} event={event} />;
}

function Invitees({ event, profile, isStaff, onUpdated }: Props) {
  const { isWoman } = useThemedScreen();
  const { names, cards, error, retry } = usePlayerNames(event.invitee_uids);
  const { underWay, record } = useAttendanceMarks(event.id, profile, onUpdated);

  const invitees = (
    <InlineList
      source={{ loading: false, error, refresh: retry }}
      rows={event.invitee_uids}
      keyOf={uid => uid}
      gap={0}
      empty={
        <KorvelText muted>
          {isWoman ? 'Aucune joueuse convoquée sur cet événement.' : 'Aucun joueur convoqué sur cet événement.'}
        </KorvelText>
      }
      renderRow={(uid, index) => (
        <StaggerReveal index={Math.min(index, STAGGERED_ROWS)} delayStep={40}>
          <AttendanceRow
            event={event}
            uid={uid}
            name={names.has(uid) ? names.get(uid) || uid.slice(0, 8) : '…'}
            player={cards.get(uid)}
            isFirst={index === 0}
            markUnderWay={underWay[uid]}
            onMark={isStaff ? mark => record(uid, mark) : undefined}
          />
        </StaggerReveal>
      )}
    />
  );
  if (event.invitee_uids.length === 0) return invitees;
  return (
    <EventRows>
      <ScrollView nestedScrollEnabled style={styles.list}>
        {invitees}
      </ScrollView>
    </EventRows>
  );
}

const styles = StyleSheet.create({ list: { maxHeight: MAX_HEIGHT } });
