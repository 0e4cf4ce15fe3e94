/*
 * Shows the roll of a training as a paged list of players under a header with the presence count.
 * The live record of the training replaces the one given as a prop once it is loaded, and its
 * invitees decide who is listed and what the total is. A press on a row goes to useRoll, which
 * writes the mark, and the rows read their state back from the event.
 */
import { StyleSheet, View } from 'react-native';
import { readPeople } from '@/core/accounts/usersService';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { loadError, loadedValue } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { useLiveEvent } from '@/features/events/useLiveEvent';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubPresenceBar } from '@/kits/club/components/ClubPresenceBar';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { type RosterPlayer, readPlayers } from '@/services/clubs/clubRoster';
import { ClubBackRow } from '../components/ClubBackRow';
import { PresenceRow } from './PresenceRow';
import { countPresent, hasConvocation, type PresenceMark } from './rollRules';
import { useRoll } from './useRoll';

interface Props {
  /** As the list has it, until the live record is there. */
  training: TeamEvent;
  club: Pick<ClubWorkspace, 'clubId' | 'counts'>;
  profile: User;
  onBack: () => void;
  onOpenDetail: () => void;
}

interface Listed {
  uid: string;
  name: string;
}

const PAGE_SIZE = 20;
const keyOf = ({ uid }: Listed) => uid;

/**
 * Reads the names of the first 20 uids and leaves the rest to next, which calls this function
 * again with what remains. 45 uids give pages of 20, 20 and 5, and the last has no next.
 */
async function readConvoked(uids: readonly string[]): Promise<RowPage<Listed>> {
  const people = await readPeople(uids.slice(0, PAGE_SIZE));
  // A player whose record is not found, or has an empty name, is listed under the first 8
  // characters of the uid, so nobody who was convoked drops off the sheet.
  const nameOf = (uid: string) => people.find(person => person.uid === uid)?.display_name || uid.slice(0, 8);
  const further = uids.slice(PAGE_SIZE);
  return {
    rows: uids.slice(0, PAGE_SIZE).map(uid => ({ uid, name: nameOf(uid) })),
    next: further.length > 0 ? () => readConvoked(further) : undefined,
  };
}

/**
 * Turns a page of club players into rows of this sheet. next is wrapped as well, or the second
 * page would arrive in the roster's own shape.
 */
const named = ({ rows, next }: RowPage<RosterPlayer>): RowPage<Listed> => ({
  rows: rows.map(({ player: { uid, display_name } }) => ({ uid, name: display_name || uid.slice(0, 8) })),
  next: next && (async () => named(await next())),
});

/** Whom the training convokes; all the club's players when it convokes nobody. */
const readListed = async (clubId: string | undefined, ...convoked: string[]): Promise<RowPage<Listed>> => {
  if (convoked.length > 0) return readConvoked(convoked);
  // Without a club id there is nobody to read, and the sheet is empty rather than failed.
  return clubId ? named(await readPlayers(clubId)) : { rows: [] };
};

/** The roll of one training, kept current while several people call it. */
export function AttendanceSheet({ training, club: { clubId, counts }, profile, onBack, onOpenDetail }: Props) {
  const live = useLiveEvent(training.id);
  // The marks, the list and the total below all read this event and not the prop, so that they
  // speak of the same record.
  const event = loadedValue(live) ?? training;
  const { setPresence, isMarking } = useRoll(event, profile);
  // The uids go in one by one and readListed collects them again. Passed as an array, they would
  // be a new object with each new record, even when the same players are convoked.
  const pages = usePages(readListed, clubId, ...event.invitee_uids);
  // With 12 convoked players in a club of 60 the bar counts to 12; with nobody convoked it counts
  // to 60. A total of 0 leaves the bar out.
  const total = hasConvocation(event) ? event.invitee_uids.length : counts.players;

  const renderPlayer = ({ uid, name }: Listed) => {
    return (
      <PresenceRow
        event={event}
        uid={uid}
        name={name}
        isBusy={isMarking(uid)}
        isMarking={mark => isMarking(uid, mark)}
        onMark={(mark: PresenceMark) => setPresence(uid, mark, name)}
      />
    );
  };
  return (
    <ClubList
      source={{
        loading: pages.status === 'loading',
        error: loadError(live) ?? loadError(pages),
        // The marks come from the live record and the names from the pages, so a refresh has to
        // reload both.
        refresh: () => Promise.all([live.reload(), pages.reload()]),
        more: pages.status === 'ready' ? pages.more : undefined,
      }}
      refreshInCorner
      rows={loadedValue(pages)}
      keyOf={keyOf}
      renderRow={renderPlayer}
      empty={<ClubText muted>Aucun joueur convoqué. Invitez l’effectif ou créez une séance avec équipe.</ClubText>}
      header={
        <View style={styles.header}>
          <ClubBackRow label="Entraînements" onBack={onBack} />
          <ClubText variant="h2" accessibilityRole="header">{`Présences · ${event.title.trim() || 'Séance'}`}</ClubText>
          {total > 0 && <ClubPresenceBar present={countPresent(event)} total={total} />}
          <ClubText muted>Marquez chaque joueur. Retard {'<'} 10 min ou ≥ 10 min.</ClubText>
          <ClubActionRow icon="time" label="Ouvrir le détail de la séance" onPress={onOpenDetail} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ header: { gap: clubSpace.sm } });
