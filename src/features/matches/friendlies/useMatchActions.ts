import { useCallback, useMemo } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { actsForOwnClub, canAccept, isRequester } from '@/services/friendlies/friendlyRules';
import {
  accept,
  type ClubIdentity,
  type CounterProposalTerms,
  cancel,
  convokePlayers,
  counter,
  decline,
  markAsPlayed,
  readClubIdentity,
} from './friendlyCommands';

/** Runs once the friendly has changed, without waiting for the last dialog to be read. */
type OnDone = () => void;

/** The commands report through dialogs and never fail. One runs at a time: a press meanwhile does nothing. */
export interface MatchActions {
  acceptMatch: (match: FriendlyMatch, onDone?: OnDone) => Promise<void>;
  declineMatch: (match: FriendlyMatch, onDone?: OnDone) => Promise<void>;
  counterPropose: (match: FriendlyMatch, proposal: CounterProposalTerms, onDone?: OnDone) => Promise<void>;
  cancelMatch: (match: FriendlyMatch, onDone?: OnDone) => Promise<void>;
  /** The players of the user's own club. */
  convokePlayers: (match: FriendlyMatch, onDone?: OnDone) => Promise<void>;
  markPlayed: (match: FriendlyMatch, onDone?: OnDone, onOpenProfile?: () => void) => Promise<void>;
  /** Never for a club's member who isn't of its staff. */
  canAccept: (match: FriendlyMatch, myClubId?: string) => boolean;
  isRequester: (match: FriendlyMatch, clubId?: string) => boolean;
  /** Fails when the club can't be read. */
  getClubIdentity: () => Promise<ClubIdentity | undefined>;
  /** While a command runs. */
  busy: boolean;
}

type Command = (user: User) => Promise<boolean>;

export function useMatchActions(profile: User | undefined): MatchActions {
  const { requireAuth } = useRequireAuth();
  const { run: runCommand, isBusy: busy } = useCommand();
  const run = useCallback(
    (command: Command, onDone?: OnDone, fallback = 'Échec.') =>
      runCommand(fallback, async () => {
        if (profile && (await command(profile))) onDone?.();
      }),
    [profile, runCommand],
  );

  return useMemo(
    (): MatchActions => ({
      async acceptMatch(match, onDone) {
        if (requireAuth('Connectez-vous pour accepter ce match amical.'))
          await run(user => accept(user, match), onDone, 'Action impossible.');
      },
      async declineMatch(match, onDone) {
        if (requireAuth('Connectez-vous pour répondre.')) await run(user => decline(user, match), onDone);
      },
      async counterPropose(match, proposal, onDone) {
        if (requireAuth('Connectez-vous pour proposer une autre date.'))
          await run(user => counter(user, match, proposal), onDone);
      },
      cancelMatch: (match, onDone) => run(user => cancel(user, match), onDone),
      convokePlayers: (match, onDone) => run(user => convokePlayers(user, match), onDone, 'Convocation impossible.'),
      markPlayed: (match, onDone, onOpenProfile) => run(user => markAsPlayed(user, match, onOpenProfile), onDone),
      canAccept: (match, myClubId) => (!profile || actsForOwnClub(profile)) && canAccept(match, myClubId),
      isRequester,
      getClubIdentity: async () => profile && readClubIdentity(profile),
      busy,
    }),
    [profile, requireAuth, run, busy],
  );
}
