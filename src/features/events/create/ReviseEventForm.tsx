/*
 * Edits an existing event with the same fields as a new one, adding the categories and places for
 * a detection day. useRevision holds the texts and saves them, while this component only renders
 * its state. When form.overtaken has entries, they are listed as changes a colleague saved in the
 * meantime.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { DetectionFields } from './DetectionFields';
import { EventFields } from './EventFields';
import { useRevision } from './useRevision';

interface Props {
  /**
   * Its type is read from the record and offers no field, so a revision cannot change it here.
   */
  event: TeamEvent;
  /**
   * Also handed to useRevision, so closing is not left to the back button alone.
   */
  onClose: () => void;
}

/** The form of a new event, filled in with one that exists. Whom it invites is changed on its own page. */
export function ReviseEventForm({ event, onClose }: Props) {
  const form = useRevision(event, onClose);
  return (
    <Page title="Modifier" onBack={onClose}>
      <View style={styles.column}>
        <EventFields form={form} Field={Field} />
      </View>
      {event.event_type === 'detection' && <DetectionFields form={form} />}
      {form.overtaken.length > 0 && (
        <KorvelText role="status" accent>
          {`Enregistré entre-temps par un collègue : ${form.overtaken.map(text => `« ${text} »`).join(', ')}.`}
        </KorvelText>
      )}
      <KorvelText variant="caption" muted>
        {`Un nouvel horaire ou un nouveau lieu est annoncé à tous ceux qui n’ont pas décliné${event.friendly_match_id ? ', et au staff de l’autre club' : ''}. Les réponses restent.`}
      </KorvelText>
      <KorvelButton label="Enregistrer" loading={form.isBusy} onPress={form.save} />
    </Page>
  );
}

const styles = StyleSheet.create({ column: { gap: spacing.sm } });
