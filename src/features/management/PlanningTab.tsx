/*
 * Sums up a team's planning: three figures on top, then the coming events with their answers. The
 * figures are counted over all the events received, but the list only over what nextEvents keeps,
 * so the figures can be above zero while the list is empty. Pressing a row hands the event's id to
 * the parent.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { formatCount, formatDate } from '@/i18n/format';
import { nextEvents } from '@/services/events/comingEvents';
import { countRsvpYes, getPendingInviteeUids } from '@/services/events/eventRules';
import { Buttons, Card, Kpi, MiniBtn, Row } from './managementParts';
import { answerCounts } from './managementRules';

/**
 * Events beyond this number are left out without a notice: of twelve coming events, the first
 * eight appear, in the order that nextEvents returns.
 */
const MOST_EVENTS = 8;

/**
 * Empty parts are removed before joining, so no separator is left dangling. Without a city and
 * with the categories U13 and U15, the line is the date, then "U13, U15". Without categories, the
 * joined text is empty and drops out too.
 */
const whenAndWhere = ({ starts_at, city, categories = [] }: TeamEvent): string =>
  [formatDate(starts_at, 'weekdayTime'), city, categories.join(', ')].filter(Boolean).join(' · ');

/**
 * Absences are counted from the recorded answers: with one "yes", one "no" and one "maybe", the
 * absent count is 1. "en attente" needs no plural form in French, so its number is inserted
 * directly.
 */
function answersTo(event: TeamEvent): string {
  const absent = Object.values(event.rsvps).filter(answer => answer === 'no').length;
  return `${formatCount(countRsvpYes(event), 'présent')} · ${formatCount(absent, 'absent')} · ${getPendingInviteeUids(event).length} en attente`;
}

interface Props {
  events: readonly TeamEvent[];
  onOpenEvent: (eventId: string) => void;
  /** Missing for somebody who may not convoke. */
  onCreate?: () => void;
}

/**
 * The create button appears only when no event is coming and the parent passed onCreate. As soon
 * as one event is listed, this tab offers no way to create another.
 */
export function PlanningTab({ events, onOpenEvent, onCreate }: Props) {
  const { convocations, confirmed, waiting } = answerCounts(events);
  const coming = nextEvents(events);
  return (
    <>
      <View style={styles.figures}>
        <Kpi value={convocations} label="Convocations" />
        <Kpi value={confirmed} label="Présents" />
        <Kpi value={waiting} label="En attente" />
      </View>
      <Card title="Prochains événements">
        {coming.slice(0, MOST_EVENTS).map(event => (
          <Row
            key={event.id}
            title={event.title}
            subtitle={whenAndWhere(event)}
            right={answersTo(event)}
            onPress={() => onOpenEvent(event.id)}
          />
        ))}
        {coming.length === 0 && (
          <>
            <KorvelText muted>Aucun événement planifié pour le moment.</KorvelText>
            {onCreate && (
              <Buttons>
                <MiniBtn primary label="Créer une convocation" onPress={onCreate} />
              </Buttons>
            )}
          </>
        )}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({ figures: { flexDirection: 'row', gap: spacing.sm } });
