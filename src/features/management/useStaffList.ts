/*
 * Keeps a club's staff list: it searches for people, adds one with the chosen role and removes an
 * entry after a question. The search joins two sources, the members already at hand and coaches
 * found by name. Adding and removing end with a reload, which the caller supplies and which brings
 * the new staff back in.
 */
import { useState } from 'react';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import { isMinorUser } from '@/core/accounts/minors';
import { TEAM_STAFF_ROLE_LABELS, type TeamStaffMember, type TeamStaffRole } from '@/core/records/teamStaff';
import type { UserCard } from '@/core/records/userCard';
import { foldText } from '@/core/text';
import { useCommand } from '@/core/useCommand';
import { confirm } from '@/platform/dialog';
import { teamStaffService } from '@/services/clubs/teamStaffService';
import type { ClubPeople } from './useTeamManagement';

/**
 * Caps both the coach search and the joined list.
 */
const MOST_RESULTS = 8;

interface Club extends Pick<ClubPeople, 'members' | 'staff'> {
  clubId?: string;
  reload: () => Promise<void>;
}

/** The club's list of staff: adults of the club and coaches are found by name. */
export function useStaffList({ clubId, members, staff, reload }: Club) {
  const { run, isRowBusy } = useCommand();
  const [search, setSearch] = useState('');
  const [results, setResults] = useState<UserCard[]>();
  const [role, setRole] = useState<TeamStaffRole>('assistant');

  async function findPeople(): Promise<void> {
    // Names are folded in the same way below, so both sides of the comparison have the same form.
    const text = foldText(search);
    if (!text) return setResults(undefined);
    return run({ row: 'search', fallback: 'Recherche impossible.' }, async () => {
      // Starts with the people already on staff, then grows by the members found, so that neither
      // group comes up again among the coaches.
      const listed = new Set(staff.map(({ uid }) => uid));
      const ofClub = members.filter(
        person => !listed.has(person.uid) && !isMinorUser(person) && foldText(person.display_name).includes(text),
      );
      // Without this, a coach who is also a matching member would be listed twice.
      for (const { uid } of ofClub) listed.add(uid);
      const keep = ({ uid }: UserCard) => !listed.has(uid);
      const coaches = await findPeopleByName(text, { role: 'coach', max: MOST_RESULTS, keep });
      // Members come first and coaches fill what is left: 3 members and 8 coaches give 8 results,
      // with the last 3 coaches dropped.
      setResults([...ofClub, ...coaches].slice(0, MOST_RESULTS));
    });
  }

  async function add({ uid, display_name }: UserCard): Promise<void> {
    if (!clubId) return;
    await run({ row: uid, fallback: 'Impossible d’ajouter le staff.' }, async () => {
      // Stored with the role selected at that moment. The role is not reset afterwards, so the
      // next person added gets it too.
      await teamStaffService.add({ club_id: clubId, uid, display_name, staff_role: role });
      setSearch('');
      setResults(undefined);
      await reload();
    });
  }

  // The row is the id of the staff entry, while add uses the person's user id. The question is
  // asked inside the command, so the row belongs to it while the dialog is open.
  const remove = ({ id, display_name, staff_role }: TeamStaffMember) =>
    run({ row: id, fallback: 'Impossible de retirer cette personne.' }, async () => {
      const agreed = await confirm({
        title: `Retirer ${display_name} du staff ?`,
        message: `Son entrée « ${TEAM_STAFF_ROLE_LABELS[staff_role]} » disparaît de la liste. Son adhésion au club reste.`,
        confirm: 'Retirer',
        destructive: true,
      });
      if (!agreed) return;
      await teamStaffService.remove(id);
      await reload();
    });

  return { search, setSearch, findPeople, results, role, setRole, add, remove, isRowBusy };
}

export type StaffList = ReturnType<typeof useStaffList>;
