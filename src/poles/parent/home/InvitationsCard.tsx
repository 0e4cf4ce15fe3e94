import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { useGuardianNotices } from '@/features/parental/useGuardianNotices';
import { plural } from '@/i18n/format';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import { formatParentEventWhen } from '../events/parentEvents';

const SHOWN = 4;

interface Props {
  guardianEmail: string;
  onOpenAgenda: () => void;
}

/** The invitations of all the guardian's children that nobody has marked as read. */
export function InvitationsCard({ guardianEmail, onOpenAgenda }: Props) {
  const { unread, markRead, isMarking } = useGuardianNotices(guardianEmail);
  if (unread.length === 0) return null;
  return (
    <ParentSectionCard
      title="Invitations"
      subtitle={`${unread.length} ${plural(unread.length, 'non lue', 'non lues')} · agenda`}
    >
      {unread.slice(0, SHOWN).map(({ id, type, event_title, event_starts_at }) => (
        <View key={id}>
          <KorvelText numberOfLines={2} style={styles.title}>
            {event_title}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {`${type === 'carpool_request' ? 'Place demandée en voiture' : 'Convocation'} · ${event_starts_at ? formatParentEventWhen(event_starts_at) : 'date à confirmer'}`}
          </KorvelText>
        </View>
      ))}
      <ParentButtonRow>
        <ParentActionButton label="Marquer comme lues" tone="ghost" loading={isMarking} onPress={markRead} />
        <ParentActionButton label="Confirmer présence" icon="calendar" onPress={onOpenAgenda} />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}

const styles = StyleSheet.create({ title: { fontWeight: '700' } });
