/*
 * Draws what a guardian can decide about a child's contacts: a pair of buttons for one contact, a
 * card of what is still open, and a list with a switch for each contact. None of these components
 * keeps state of its own: the commands and the busy rows come from the `contacts` object that each
 * is given. Contacts are decided by uid through `decide`, conversation requests by thread through
 * `settle`.
 */
import { StyleSheet, View } from 'react-native';
import type { MessageThread } from '@/core/records/messaging';
import { KorvelText } from '@/design/KorvelText';
import { LabelledSwitch } from '@/design/SwitchRow';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { contactRoleLabel } from '@/features/parental/contactRole';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { ApprovedContact } from '@/services/guardians/parentalActivityService';
import type { ChildContacts } from './useChildContacts';

interface DecisionProps {
  contacts: ChildContacts;
  /**
   * Just these two fields, so that a caller without a full ApprovedContact can offer the buttons
   * too.
   */
  contact: { uid: string; name: string };
  /** In a list of conversations, where both buttons are the quieter ones. */
  quiet?: boolean;
}

/**
 * Both buttons go through `decide`, with true to approve and false to block. The name is added to
 * the accessibility labels because several such pairs can stand in one list, with the same visible
 * text.
 */
export function ApprovalButtons({ contacts, contact, quiet }: DecisionProps) {
  const { t } = useTranslation();
  const { decide, isRowBusy, canDecide } = contacts;
  const { uid, name } = contact;
  // With a uid alone, isRowBusy asks about the row as a whole; with an action as well, about that
  // action. So either answer under way locks both buttons, and only its own button shows the
  // loading state.
  const disabled = !canDecide || isRowBusy(uid);
  return (
    <ParentButtonRow>
      <ParentActionButton
        label={t('control.approve')}
        accessibilityLabel={`${t('control.approve')} ${name}`}
        tone={quiet ? 'ghost' : 'primary'}
        icon="checkmark-circle"
        disabled={disabled}
        loading={isRowBusy(uid, 'approve')}
        onPress={() => decide(contact, true)}
      />
      <ParentActionButton
        label={t('control.block')}
        accessibilityLabel={`${t('control.block')} ${name}`}
        tone="ghost"
        icon="close"
        disabled={disabled}
        loading={isRowBusy(uid, 'block')}
        onPress={() => decide(contact, false)}
      />
    </ParentButtonRow>
  );
}

interface ToSettleProps {
  contacts: ChildContacts;
  pending: readonly ApprovedContact[];
  /** Those that the child has received. */
  requests: readonly MessageThread[];
  /**
   * Called by the button that opens the conversation, which leaves the request unanswered.
   */
  onOpen: (thread: MessageThread) => void;
}

/** What waits for the guardian's decision. */
export function ToSettleCard({ contacts, pending, requests, onOpen }: ToSettleProps) {
  const { t } = useTranslation();
  const { settle, isRowBusy } = contacts;
  // One entry in either list is enough to show the card; it goes away when both are empty.
  if (pending.length === 0 && requests.length === 0) return null;
  return (
    <ParentSectionCard title={t('control.toSettle')} subtitle={t('control.toSettleHint')}>
      {pending.map(({ uid, name, role }) => (
        <View key={uid} style={styles.entry}>
          <KorvelText style={styles.name}>{name}</KorvelText>
          <KorvelText variant="caption" muted>
            {`${contactRoleLabel(role) || 'contact'} · en attente`}
          </KorvelText>
          <ApprovalButtons contacts={contacts} contact={{ uid, name }} />
        </View>
      ))}
      {requests.map(thread => {
        // Without a `request_id` there is no request to answer: accept and decline are left out,
        // and only the button that opens the conversation remains.
        const { id, participant_name, last_message, request_id } = thread;
        // The row is known here by the thread's id, and in ApprovalButtons by the contact's uid;
        // the same isRowBusy serves both.
        const disabled = isRowBusy(id);
        // `||` makes an empty name or message fall back to the general wording, just as a missing
        // one does.
        return (
          <View key={id} style={styles.entry}>
            <KorvelText style={styles.name}>{participant_name || 'Contact'}</KorvelText>
            <KorvelText variant="caption" muted numberOfLines={2}>
              {last_message || 'Demande de conversation'}
            </KorvelText>
            <ParentButtonRow>
              {request_id && (
                <>
                  <ParentActionButton
                    label={t('joinClub.invitation.accept')}
                    icon="checkmark-circle"
                    disabled={disabled}
                    loading={isRowBusy(id, 'accepted')}
                    onPress={() => settle(thread, 'accepted')}
                  />
                  <ParentActionButton
                    label={t('joinClub.invitation.decline')}
                    tone="ghost"
                    icon="close"
                    disabled={disabled}
                    loading={isRowBusy(id, 'refused')}
                    onPress={() => settle(thread, 'refused')}
                  />
                </>
              )}
              <ParentActionButton label={t('matchs.calendar.link.open')} tone="ghost" onPress={() => onOpen(thread)} />
            </ParentButtonRow>
          </View>
        );
      })}
    </ParentSectionCard>
  );
}

/**
 * Lists the contacts given, each with a switch that shows the approval and changes it. The switch
 * uses the same `decide` as the buttons, so turning it off does what blocking does.
 */
export function ContactsCard({ contacts, all }: { contacts: ChildContacts; all: readonly ApprovedContact[] }) {
  const { t } = useTranslation();
  const { decide, isRowBusy, canDecide } = contacts;
  // Anything but true shows the switch as off, so a contact still undecided looks like a blocked
  // one here. The position comes from the contact and not from the touch: it follows the recorded
  // approval once `all` has been updated.
  return (
    <ParentSectionCard title={t('guardian.approvedContacts')}>
      {all.length === 0 && (
        <KorvelText muted>Aucun contact enregistré. Ils apparaîtront dès qu’une conversation démarre.</KorvelText>
      )}
      {all.map(({ uid, name, role, approved }) => (
        <View key={uid} style={styles.row}>
          <View style={styles.texts}>
            <KorvelText style={styles.name}>{name}</KorvelText>
            <KorvelText variant="caption" muted>
              {contactRoleLabel(role)}
            </KorvelText>
          </View>
          <LabelledSwitch
            label={name}
            value={approved === true}
            disabled={!canDecide || isRowBusy(uid)}
            onChange={wanted => decide({ uid, name }, wanted)}
          />
        </View>
      ))}
    </ParentSectionCard>
  );
}

const styles = StyleSheet.create({
  entry: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
