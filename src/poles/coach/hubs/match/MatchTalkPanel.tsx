/*
 * Leads a coach through writing, saving and sending a match talk. MatchTalkPanel settles the club
 * and the right to manage the event, StoredTalk waits for the stored talk, and TalkForm then shows
 * the fields. The talk and the squad are read separately, and only the talk holds up the form: a
 * squad that is loading or failed reaches TalkForm with its status and disables the two sending
 * buttons, while saving stays possible. What is typed, and the saving and sending themselves, live
 * in useMatchTalk.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople } from '@/core/accounts/usersService';
import type { MatchTalkBrief } from '@/core/records/matchTalk';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { type Latest, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SearchedChoices } from '@/design/SearchedChoices';
import { spacing } from '@/design/tokens';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { canManageTeamEvent } from '@/services/events/eventAccess';
import { matchTalkService } from '@/services/tactics/matchTalkService';
import { useMatchTalk } from './useMatchTalk';

interface Props {
  event: TeamEvent;
  profile: User;
}

/** The invitees who belong to the club, since a player reads the instructions of their own club only. */
async function readSquad(clubId: string, ownUid: string, ...invitees: string[]) {
  // The coach's own uid is dropped before the read, so a coach who is also invited is not among
  // the recipients. With 'a' as the coach and 'a', 'b', 'c' invited, only 'b' and 'c' are looked
  // up, and the club filter then applies to what comes back.
  const people = await readPeople(invitees.filter(uid => uid !== ownUid));
  return people.filter(person => person.profile.club_id === clubId);
}

/**
 * What it reads varies only through its arguments, so the function handed to useLatest stays the
 * same one at each render.
 */
const readTalk = async (eventId: string, clubId: string) =>
  matchTalkService.getForEvent({ id: eventId, club_id: clubId });

/** The dressing-room talk: written for the staff, and sent to the players as instructions. */
export function MatchTalkPanel({ event, profile }: Props) {
  const { isAdmin } = useAuth();
  // The club of the event comes first, and that of the coach stands in when the event has none.
  // This one value then serves to read the talk, to filter the squad, and to save and send, so
  // these can't end up in different clubs.
  const clubId = event.club_id || profile.profile.club_id;
  // Talks belong to a club's staff.
  if (!clubId || !canManageTeamEvent(event, profile, { isAdmin })) return null;
  return (
    <CoachSectionCard title="Causerie match" body={`${event.title} — à présenter au vestiaire.`}>
      <StoredTalk event={event} profile={profile} clubId={clubId} />
    </CoachSectionCard>
  );
}

type TalkProps = Props & { clubId: string };

/** A talk that can't be read isn't an empty one: saving would replace it. */
function StoredTalk({ event, profile, clubId }: TalkProps) {
  const stored = useLatest(readTalk, event.id, clubId);
  // Spread, so that each uid is an argument of its own, gathered again by the rest parameter of
  // readSquad. Strings compare by value, where a rebuilt array of the same uids would count as a
  // different one.
  const squad = useLatest(readSquad, clubId, profile.uid, ...event.invitee_uids);
  const { accent } = useCoachTokens();
  if (stored.status === 'loading') return <ActivityIndicator color={accent} />;
  if (stored.status === 'failed') return <ReadFailedBanner error={stored.error} onRetry={stored.reload} />;
  // The read has succeeded here, yet its value may be undefined: no talk was found, and the form
  // opens with empty fields. The key ties the form to its event. useMatchTalk fills its draft only
  // when it mounts, so without the key the text of one match would stay on screen for the next.
  return (
    <TalkForm key={event.id} event={event} profile={profile} clubId={clubId} stored={stored.value} squad={squad} />
  );
}

type FormProps = TalkProps & {
  stored: MatchTalkBrief | undefined;
  /**
   * Passed with its status and not as a plain list, so that the form can tell a squad still being
   * read from one that was read and has nobody in it.
   */
  squad: Latest<PublicUser[]>;
};

function TalkForm({ squad, ...talk }: FormProps) {
  // Empty until the squad is read. An empty list alone therefore proves nothing, which is why the
  // notice about missing players also asks for the 'ready' status.
  const members = squad.status === 'ready' ? squad.value : [];
  const { draft, change, recipient, ...form } = useMatchTalk({ ...talk, members });
  return (
    <View style={styles.form}>
      <CoachFormField
        label="Objectif du match"
        value={draft.objective}
        onChangeText={objective => change({ objective })}
      />
      <CoachFormField
        multiline
        label="Points clés (1 ligne = 1 point)"
        value={draft.keyPoints}
        onChangeText={keyPoints => change({ keyPoints })}
      />
      <CoachFormField label="Formation" value={draft.formation} onChangeText={formation => change({ formation })} />
      <CoachFormField
        multiline
        label="Notes adversaire (set-pieces, joueurs clés…)"
        value={draft.opponentNotes}
        onChangeText={opponentNotes => change({ opponentNotes })}
      />
      <View style={styles.actions}>
        <CoachButton label="Enregistrer la causerie" busy={form.isSaving} onPress={form.save} style={styles.action} />
        <CoachButton
          secondary
          label="Envoyer à toute l’équipe"
          busy={form.isSending('team')}
          disabled={squad.status !== 'ready'}
          onPress={form.shareTeam}
          style={styles.action}
        />
      </View>
      <CoachText variant="section" accessibilityRole="header" style={styles.subtitle}>
        Consigne individuelle
      </CoachText>
      {squad.status === 'failed' && <ReadFailedBanner error={squad.error} onRetry={squad.reload} />}
      {squad.status === 'ready' && members.length === 0 && (
        <CoachText muted>Donnée indisponible — aucun joueur dans l’effectif.</CoachText>
      )}
      <SearchedChoices
        name="Destinataire"
        options={members.map(({ uid, display_name }) => ({ id: uid, label: display_name }))}
        chosen={recipient?.uid}
        onChoose={form.choose}
      />
      <CoachFormField
        multiline
        label="Message (ex. positionnement perte de balle)"
        value={form.message}
        onChangeText={form.setMessage}
      />
      <CoachButton
        secondary
        label="Envoyer la consigne au joueur"
        busy={form.isSending('player')}
        disabled={squad.status !== 'ready'}
        onPress={form.shareTactical}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: { flexGrow: 1 },
  subtitle: { marginTop: spacing.sm },
});
