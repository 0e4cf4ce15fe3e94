/** Identifies the caller, for commands and lists that are passed only the player concerned. */
import { readAccountIfAllowed } from '@/core/accounts/accountRecords';
import { isSignedInAdmin } from '@/core/accounts/adminClaim';
import { isGuardianForMinorSettings } from '@/core/accounts/guardianEmails';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { usersService } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import type { TeamEvent } from '@/core/records/teamEvent';
import { assertTeamEventManageAccess, canManageTeamEvent } from './eventAccess';

/** Throws if the caller may not act for the player in this event. */
type SpeakerCheck = (event: TeamEvent) => void;

const NOT_SPEAKER = 'Seuls le joueur, son tuteur ou le staff peuvent répondre pour lui.';

/** The player and their parents always speak for the player; staff do where they manage the event. */
export async function speakerCheckFor(playerUid: string): Promise<SpeakerCheck> {
  const account = signedInAccount();
  if (!account) throw new Error('Session expirée. Reconnectez-vous.');
  if (account.uid === playerUid) return () => {};
  const [caller, player, isAdmin] = await Promise.all([
    usersService.getById(account.uid),
    readAccountIfAllowed(playerUid),
    isSignedInAdmin(),
  ]);
  const settings = player?.parental_settings;
  const isGuardian = account.emailVerified && settings?.is_minor && isGuardianForMinorSettings(settings, account.email);
  if (isGuardian || caller?.parent_of?.includes(playerUid)) {
    await nameChildToRules(account.uid, playerUid);
    return () => {};
  }
  return event => {
    if (!canManageTeamEvent(event, caller, { isAdmin })) throw new Error(NOT_SPEAKER);
    assertTeamEventManageAccess(event, caller, { isAdmin });
  };
}
