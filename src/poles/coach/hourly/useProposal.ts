/*
 * Sends a player of the squad a proposal for tomorrow at 18:00. The rate comes from the shared
 * field, even if it wasn't saved there. A coach without an offer first gets one stored, open to
 * players, because the session is built from it. After success the player is cleared and the
 * caller told, while the length stays for the next proposal.
 */
import { useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { round } from '@/core/numbers';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { formatEuros } from '@/i18n/format';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { squadReading } from '@/kits/coach/squad/squadReadings';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { PROPOSED_BY_COACH } from '@/services/coaching/sessionStatus';
import { proposedStart } from './hourlyOffer';
import type { HourlyOffer } from './useHourlyOffer';

const loadPlayers = async (clubId: string, teamId: string | undefined, coachUid: string): Promise<PublicUser[]> => {
  // Without a club no squad is opened, and the list is simply empty.
  const { members } = clubId ? await squadReading(clubId, teamId).open() : { members: [] };
  return members.filter(({ uid, role }) => uid !== coachUid && role === 'player');
};

/** A slot that the coach offers to a player of the active team. `onProposed` runs once it is stored. */
export function useProposal(coach: User, hourly: HourlyOffer, onProposed: () => void) {
  const { teamId, isTeamKnown } = useCoachTheme();
  // The club is left empty until the active team is known, so no squad is read before then.
  const players = useLatest(loadPlayers, (isTeamKnown && coach.profile.club_id) || '', teamId, coach.uid);
  const [player, setPlayer] = useState<PublicUser>();
  const [minutes, setMinutes] = useState(60);
  const { run, isBusy } = useCommand();

  const propose = () => {
    // Also puts the message at the rate field when the rate is out of bounds.
    const rate = hourly.checkedRate();
    if (!player || rate === undefined) return;
    void run('Proposition impossible.', async () => {
      // An offer that exists isn't written again: closed slots stay closed, and an unsaved rate
      // applies to this session alone.
      const offer = hourly.offer ?? (await hourly.store(rate, true));
      await coachingSessionsService.proposeSession({
        coach: { ...offer, club_id: coach.profile.club_id, hourly_rate_eur: rate },
        player_uid: player.uid,
        player_name: player.display_name,
        starts_at: proposedStart(),
        duration_min: minutes,
        location_label: offer.city,
        notes: `${PROPOSED_BY_COACH} — paiement carte ou hors app`,
      });
      // Without a player the button is disabled, so a second press can't repeat the proposal.
      setPlayer(undefined);
      onProposed();
      // For the message alone: 90 minutes at 30 €/h make 30 × 1.5 = 45 €.
      const price = round(rate * (minutes / 60));
      showDone(
        'Créneau proposé',
        `${player.display_name} · ${minutes} min · ~${formatEuros(price)} (demain 18h). Le joueur le voit dans sa page d’entraînement.`,
      );
    });
  };

  return { players, player, setPlayer, minutes, setMinutes, propose, isBusy };
}
