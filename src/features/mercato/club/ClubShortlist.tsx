/*
 * Lists the players on a club's shortlist, each under a display name and with the club's notes or
 * the time of the last update. The entries hold player ids, so the names are read in a second step
 * and joined before anything is shown.
 */
import { readPeople } from '@/core/accounts/usersService';
import { useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { formatTimeAgo } from '@/i18n/format';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { scoutingShortlistService } from '@/services/scouting/scoutingShortlistService';

async function readShortlist(clubId: string) {
  const entries = await scoutingShortlistService.listByClub(clubId);
  // Needs the ids from the entries, so the two reads can't run side by side. If either fails, the
  // whole list fails.
  const people = await readPeople(entries.map(({ player_uid }) => player_uid));
  const names = new Map(people.map(({ uid, display_name }) => [uid, display_name]));
  // Built from the entries, so their order is kept and a player whose profile wasn't returned, or
  // has an empty name, still has a row, as "Joueur".
  return entries.map(entry => ({ ...entry, name: names.get(entry.player_uid) || 'Joueur' }));
}

/** The players whom the club follows, with its notes. Their page has the reports. */
export function ClubShortlist({ clubId, onOpen }: { clubId: string; onOpen: (playerUid: string) => void }) {
  // Rows stay undefined until the read is ready, which keeps a list still loading apart from an
  // empty one.
  const shortlist = useLatest(readShortlist, clubId);
  return (
    <InlineList
      source={shortlist}
      rows={shortlist.status === 'ready' ? shortlist.value : undefined}
      keyOf={({ player_uid }) => player_uid}
      renderRow={({ player_uid, name, notes, updated_at }) => (
        <ClubActionRow
          icon="person"
          label={name}
          hint={notes.trim() || `Suivi ${formatTimeAgo(updated_at).toLowerCase()}`}
          onPress={() => onOpen(player_uid)}
        />
      )}
      empty={<KorvelText muted>Ajoutez un joueur à la shortlist depuis sa fiche dans le Mercato.</KorvelText>}
    />
  );
}
