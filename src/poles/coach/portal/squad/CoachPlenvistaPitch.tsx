/*
 * Lets the coach arrange the team on a pitch by tapping places and bench players. Memberships and
 * members are merged into one roster, whose uids go to the board hook; that returns the lineup and
 * the function that changes it. A tap either selects something or completes a move with what was
 * selected, and each move makes a new lineup from the current one. The surface only draws: names,
 * numbers and bench are worked out here.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { type Membership, UNASSIGNED_TEAM_ID } from '@/core/records/membership';
import type { TacticalDirective } from '@/core/tactics/directives';
import { COACH_PITCH_FORMATIONS, isCoachPitchFormation } from '@/core/tactics/pitchGeometry';
import { type BenchPlayer, shortPitchName, starterUidsToStadiumCells } from '@/core/tactics/stadiumCells';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import {
  assignUidToSlot,
  benchUidsForLineup,
  type CoachPitchLineup,
  changeCoachPitchFormation,
  clearPitchSlot,
  swapPitchSlots,
} from '@/kits/coach/insights/coachPitchLineup';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { jerseyOf } from '@/kits/coach/squad/jersey';
import { CoachPlenvistaPitchSurface } from '@/kits/tactics/pitch/CoachPlenvistaPitchSurface';
import { usePitchBoard } from './usePitchBoard';

interface Props {
  memberships: readonly Membership[];
  members: readonly PublicUser[];
  clubId: string;
}

/** Whom the coach may place: the team's players as their memberships list them, else the members. */
export function buildRoster(memberships: readonly Membership[], members: readonly PublicUser[], teamId?: string) {
  const byUid = new Map(members.map(member => [member.uid, member]));
  // Only active memberships of the current team count, and the id that stands for no team never
  // matches.
  const ofTeam = memberships.filter(
    ({ status, team_id }) => status === 'active' && team_id === teamId && team_id !== UNASSIGNED_TEAM_ID,
  );
  // A single matching membership is enough to leave the plain member list aside. The member's own
  // name comes first; an empty one, or a player without a member record, gives way to the name in
  // the membership.
  const people =
    ofTeam.length > 0
      ? ofTeam.map(({ player_uid: uid, player_name }) => ({ uid, name: byUid.get(uid)?.display_name || player_name }))
      : members.map(({ uid, display_name: name }) => ({ uid, name }));
  // Without a member record the number is the position in the roster: the third person gets 3.
  return people.map(({ uid, name }, index): BenchPlayer => {
    const member = byUid.get(uid);
    return {
      uid,
      shortName: shortPitchName(name || 'Joueur'),
      jerseyNumber: member ? jerseyOf(member, index) : index + 1,
    };
  });
}

/** What the next tap acts on. */
interface Selection {
  /**
   * At most one of the two is set, since each selection replaces the whole object.
   */
  slot?: number;
  benchUid?: string;
}

/** The coach's eleven on a pitch. It is a planning aid on this device, and changes no event. */
export function CoachPlenvistaPitch({ memberships, members, clubId }: Props) {
  const { teamId, tokens } = useCoachTheme();
  // Memoised, as is the list of uids, so both keep their identity between renders until the squad
  // or team changes.
  const players = useMemo(() => buildRoster(memberships, members, teamId), [memberships, members, teamId]);
  const roster = useMemo(() => players.map(({ uid }) => uid), [players]);
  // Each team has a board of its own; without an active team the club's is used.
  const scopeId = teamId ?? `club:${clubId}`;
  const { lineup, change } = usePitchBoard(scopeId, roster, members);
  const [{ slot: selected, benchUid }, select] = useState<Selection>({});
  const [selectedIn, setSelectedIn] = useState(scopeId);
  // Drops the selection during the render in which the team changes. Otherwise a place picked on
  // one board could be used by the next tap on another.
  if (selectedIn !== scopeId) {
    setSelectedIn(scopeId);
    select({});
  }
  // Lives in this component only and is not part of the lineup, so it starts at 'none' on each
  // mount.
  const [directive, setDirective] = useState<TacticalDirective>('none');

  // Comes after all the hooks, which must run even when there is nobody to place.
  if (players.length === 0)
    return (
      <View style={[styles.empty, { borderColor: tokens.border }]}>
        <CoachText muted>Aucun joueur dans l'effectif pour le moment.</CoachText>
      </View>
    );

  const byUid = new Map(players.map(player => [player.uid, player]));
  // A finished move clears the selection, so the next tap starts a new one.
  function apply(changed: CoachPitchLineup): void {
    change(changed);
    select({});
  }
  // A waiting bench player goes first. Otherwise, tapping 3 selects it, then 5 swaps the two,
  // while 3 again empties the place. The test is against undefined because 0 is a valid number
  // that a plain truth check would miss.
  function tapSlot(slot: number): void {
    if (benchUid) apply(assignUidToSlot(lineup, benchUid, slot));
    else if (selected === undefined) select({ slot });
    else apply(selected === slot ? clearPitchSlot(lineup, slot) : swapPitchSlots(lineup, selected, slot));
  }
  // With a place selected, the bench player goes there. If not, the tap selects the player, or
  // deselects one already selected.
  function tapBench(uid: string): void {
    if (selected !== undefined) apply(assignUidToSlot(lineup, uid, selected));
    else select(uid === benchUid ? {} : { benchUid: uid });
  }
  // A bench uid with no player in the roster is skipped. The formation is checked before use,
  // which also narrows it to the type that the change function takes.
  return (
    <CoachPlenvistaPitchSurface
      formation={lineup.formation}
      cells={starterUidsToStadiumCells(lineup.starterUids, lineup.formation, uid => byUid.get(uid))}
      selectedSlotIndex={selected}
      pendingUid={benchUid}
      pendingBenchUid={benchUid}
      onSlotPress={tapSlot}
      onSlotLongPress={slot => apply(clearPitchSlot(lineup, slot))}
      bench={benchUidsForLineup(lineup, roster).flatMap(uid => byUid.get(uid) ?? [])}
      onBenchPress={tapBench}
      formations={COACH_PITCH_FORMATIONS}
      onFormationChange={formation =>
        isCoachPitchFormation(formation) && change(changeCoachPitchFormation(lineup, formation))
      }
      directive={directive}
      onDirectiveChange={setDirective}
      showDirectivesSelector
      showHeader={false}
    />
  );
}

const styles = StyleSheet.create({
  empty: { padding: spacing.lg, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.lg },
});
