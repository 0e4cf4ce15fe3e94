/*
 * Shows the club's minors with the note they left for an absence, and below them a button that
 * reminds people about one coming event. Both parts are derived on each render from the members
 * and events passed in, joined with the signed-in user's rights and the selected team. The button
 * and its caption appear only when an event qualifies. Sending goes through the shared command,
 * which also drives the button's busy state, and ends by asking the parent to refresh.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { eventBelongsToTeam, teamPlayerUids } from '@/kits/coach/coachTeams';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { showMessage } from '@/platform/dialog';
import { isAhead, nextEvents } from '@/services/events/comingEvents';
import { canManageTeamEvent } from '@/services/events/eventAccess';
import { isRemindedToday, REMINDED_TODAY } from '@/services/events/pendingConvocations';
import { teamEventsService } from '@/services/events/teamEventsService';
import { familiesOf } from './communityRules';

interface Props {
  profile: User;
  members: readonly PublicUser[];
  events: readonly TeamEvent[];
  /**
   * Run after a reminder so that the parent can bring new events, from which the button's label
   * and disabled state are worked out.
   */
  onRefresh: () => Promise<void>;
}

/** The club's children with the reason for an absence, and a reminder to all who owe an answer. */
export function FamiliesCard({ profile, members, events, onRefresh }: Props) {
  const { t } = useTranslation();
  const { isAdmin } = useAuth();
  const { run, isBusy } = useCommand();
  // Takes the first eight minors and, for each, the first event holding a note under their uid. An
  // event 'Match' with the note 'malade' gives 'Match: malade'; without such an event the note is
  // undefined and the card shows its default text.
  const families = familiesOf(members, events);
  const { teamId } = useCoachTheme();
  const playerUids = teamPlayerUids(useCoachSquad(profile.profile.club_id).memberships, teamId);
  // The first event in the order of nextEvents that passes all three tests: still ahead,
  // manageable by this user, and belonging to the selected team. An earlier event of another team
  // is passed over, not reminded.
  const next = nextEvents(events).find(
    event =>
      isAhead(event) &&
      canManageTeamEvent(event, profile, { isAdmin }) &&
      eventBelongsToTeam(event, teamId, playerUids),
  );

  // A failure in sending skips both the notice and the refresh, as they come after the awaited
  // call.
  const remind = (eventId: string) =>
    run(t('common.error'), async () => {
      const n = await teamEventsService.sendReminders(eventId);
      // The count picks the way of telling: 3 reminders go to showDone, 0 go to showMessage, with
      // the same title and the number in the text.
      void (n > 0 ? showDone : showMessage)(
        t('coach.portal.communication.remindTitle'),
        t('coach.portal.communication.remindSent', { n: String(n) }),
      );
      // Not awaited, so the command ends without waiting for the refresh.
      void bestEffort('[community] after a reminder', onRefresh);
    });
  return (
    <CoachSectionCard
      kicker="Familles"
      title={t('coach.portal.communication.parents')}
      body={t('coach.portal.communication.parentsBody')}
    >
      {families.length === 0 && <CoachText muted>{t('coach.portal.communication.parentsEmpty')}</CoachText>}
      {families.map(({ uid, name, note }) => (
        <View key={uid} style={styles.family}>
          <CoachText style={styles.name}>{name}</CoachText>
          <CoachText variant="caption" muted>
            {note ?? t('coach.portal.communication.noAbsenceNote')}
          </CoachText>
        </View>
      ))}
      {next && (
        <>
          <CoachButton
            secondary
            label={isRemindedToday(next) ? REMINDED_TODAY : t('coach.portal.communication.remindConvoc')}
            disabled={isRemindedToday(next)}
            busy={isBusy}
            onPress={() => remind(next.id)}
          />
          <CoachText variant="caption" muted style={styles.next}>
            {`${next.title} · ${formatDate(next.starts_at, 'weekdayTime')}`}
          </CoachText>
        </>
      )}
    </CoachSectionCard>
  );
}

const styles = StyleSheet.create({
  family: { paddingVertical: spacing.xs },
  name: { fontWeight: '600' },
  next: { textAlign: 'center' },
});
