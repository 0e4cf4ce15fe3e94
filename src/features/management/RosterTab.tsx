/*
 * Builds the cards shown before the member list on the roster tab. RosterCards decides which of
 * them appear: the request and invitation cards need organizing rights, and the staff card
 * receives its editing list on the same condition. Data comes down from people, and each tap goes
 * back up through the commands or staffList objects, so the cards keep no search text or busy
 * flags of their own. Outsider is the exception, as it calls its own hook for the club's
 * invitation.
 */
import { StyleSheet, View } from 'react-native';
import { isInvitation } from '@/core/clubs/affiliation';
import { roleLabelOf } from '@/core/roles';
import { Field } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useOutsiderInvitation } from '@/features/clubs/useOutsiderInvitation';
import { formatCount, formatDate } from '@/i18n/format';
import { Buttons, Card, MiniBtn, Row } from './managementParts';
import { StaffCard } from './StaffCard';
import type { RosterCommands } from './useRosterCommands';
import type { StaffList } from './useStaffList';
import type { ClubPeople } from './useTeamManagement';

interface Props {
  people: ClubPeople;
  /**
   * Without a club there is nothing to invite a player to, so the invitation card is left out.
   */
  clubId?: string;
  /**
   * Gates the request and invitation cards. When false, StaffCard gets no list and shows the staff
   * without any controls.
   */
  organizes: boolean;
  commands: RosterCommands;
  staffList: StaffList;
}

/** The cards above the list of members. */
export function RosterCards({ people, clubId, organizes, commands, staffList }: Props) {
  // The player commands are spread into Invitation, but isRowBusy sits beside them in commands and
  // has to be passed separately.
  return (
    <View style={styles.cards}>
      {organizes && people.pending.length > 0 && <Requests people={people} commands={commands} />}
      {organizes && clubId && <Invitation {...commands.player} clubId={clubId} isRowBusy={commands.isRowBusy} />}
      <StaffCard members={people.staff} list={organizes ? staffList : undefined} />
      <Card title="Effectif club">
        <KorvelText muted>{`${formatCount(people.members.length, 'membre(s) lié(s)')} à votre structure.`}</KorvelText>
      </Card>
    </View>
  );
}

/** Approval makes staff of a coach, so each request says who asks. An invitation waits for the player. */
function Requests({ people: { pending, applicants }, commands }: Pick<Props, 'people' | 'commands'>) {
  // Busy state is looked up by membership id here, while the invitation card looks it up by player
  // uid through the same function.
  const { handleMembershipDecision, isRowBusy, teamDialog } = commands;
  return (
    <Card title="Demandes d'affiliation">
      {teamDialog}
      {pending.map(membership => {
        const { id, player_uid, player_name, requested_at } = membership;
        // The map may have no entry for this player. The role is then undefined, filter(Boolean)
        // drops it, and the subtitle holds the date alone with no leading separator.
        const applicant = applicants.get(player_uid);
        // Chooses both the wording and the controls: an invitation gets no buttons, because the
        // answer is the player's to give.
        const isInvited = isInvitation(membership);
        const date = formatDate(requested_at, 'numeric');
        return (
          <Row
            key={id}
            title={player_name}
            subtitle={[
              applicant && roleLabelOf(applicant),
              isInvited ? `Invité le ${date} : réponse attendue` : `Demandé le ${date}`,
            ]
              .filter(Boolean)
              .join(' · ')}
            right={
              isInvited ? undefined : (
                <Buttons>
                  <MiniBtn
                    primary
                    label="Valider"
                    disabled={isRowBusy(id)}
                    onPress={() => handleMembershipDecision(membership, true)}
                  />
                  <MiniBtn
                    label="Refuser"
                    disabled={isRowBusy(id)}
                    onPress={() => handleMembershipDecision(membership, false)}
                  />
                </Buttons>
              )
            }
          />
        );
      })}
    </Card>
  );
}

/**
 * The three states of results matter. Undefined shows neither a message nor the outsider offer, an
 * empty array shows the "no player" text followed by the offer, and a filled one lists the people
 * with the offer after them. Replacing undefined with an empty array would announce a failed
 * search before there are any results.
 */
function Invitation(props: RosterCommands['player'] & Pick<RosterCommands, 'isRowBusy'> & { clubId: string }) {
  const { clubId, search, setSearch, results, searchPlayers, handleInvitePlayer, isSearching, isRowBusy } = props;
  return (
    <Card title="Inviter un joueur">
      <KorvelText muted>Recherchez un joueur Korvel pour lui proposer une affiliation au club.</KorvelText>
      <Field
        hideLabel
        kind="search"
        icon="search"
        label="Nom du joueur"
        placeholder="Nom du joueur…"
        value={search}
        onChangeText={setSearch}
        onSubmitEditing={searchPlayers}
      />
      <Buttons>
        <MiniBtn primary label={isSearching ? '…' : 'Chercher'} disabled={isSearching} onPress={searchPlayers} />
      </Buttons>
      {results?.length === 0 && <KorvelText muted>Aucun joueur à inviter sous ce nom.</KorvelText>}
      {results?.map(person => (
        <Row
          key={person.uid}
          title={person.display_name}
          subtitle={[person.profile.position, person.city].filter(Boolean).join(' · ')}
          right={
            <MiniBtn label="Inviter" disabled={isRowBusy(person.uid)} onPress={() => handleInvitePlayer(person)} />
          }
        />
      ))}
      {results && <Outsider clubId={clubId} />}
    </Card>
  );
}

/**
 * Kept as its own component so that useOutsiderInvitation runs only once results exist, and with a
 * clubId that is certainly a string.
 */
function Outsider({ clubId }: { clubId: string }) {
  const { send, isBusy } = useOutsiderInvitation(clubId);
  return (
    <>
      <KorvelText muted>Pas encore sur Korvel ? Envoyez une invitation au nom du club.</KorvelText>
      <Buttons>
        <MiniBtn label="Partager un lien d’invitation" disabled={isBusy} onPress={send} />
      </Buttons>
    </>
  );
}

const styles = StyleSheet.create({
  cards: { gap: spacing.lg },
});
