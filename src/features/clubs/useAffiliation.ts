/** Where a player stands with clubs, and the commands that change it. */
import { useCallback } from 'react';
import { readPlayerMemberships } from '@/core/accounts/membershipRecords';
import { isMinorUser } from '@/core/accounts/minors';
import { profileService } from '@/core/accounts/profileService';
import { isInvitation, isRequest } from '@/core/clubs/affiliation';
import { clubsService } from '@/core/clubs/clubsService';
import { showDone } from '@/core/passingNotice';
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm } from '@/platform/dialog';
import { membershipsService } from '@/services/clubs/membershipsService';
import { type OpenMembership, useInvitationAnswers } from './useInvitationAnswers';

/**
 * A snapshot of one read: the commands below don't edit it but have it read again.
 */
interface Affiliation {
  /** The account's club, where the person has their rights. */
  own?: { id: string; name: string };
  /** Clubs that count the person among their members though the account has moved on, by club id. */
  former: ReadonlyMap<string, Membership>;
  /** The player's own request, which waits for the club's staff. */
  request?: OpenMembership;
  invitations: OpenMembership[];
}

/**
 * Falls back to the id when the club isn't found or its name is empty, so a sentence about it
 * never has a gap.
 */
const nameOf = async (clubId: string): Promise<string> => (await clubsService.getById(clubId))?.name || clubId;

const withClubName = async ({ id, club_id }: Membership): Promise<OpenMembership> => ({
  id,
  clubId: club_id,
  clubName: await nameOf(club_id),
});

/**
 * Sorts a person's memberships by what can be done with them. For an account at 'etoile' with
 * active memberships at 'etoile' and 'lyon', `own` is 'etoile' and `former` holds just 'lyon'.
 * Without a `clubId`, every active membership counts as former.
 */
async function readAffiliation(uid: string, clubId?: string): Promise<Affiliation> {
  const memberships = await readPlayerMemberships(uid);
  const active = memberships.filter(({ status }) => status === 'active');
  // Takes the first match, so further requests would not be shown.
  const request = memberships.find(isRequest);
  return {
    own: clubId ? { id: clubId, name: await nameOf(clubId) } : undefined,
    former: new Map(active.filter(one => one.club_id !== clubId).map(one => [one.club_id, one])),
    request: request && (await withClubName(request)),
    invitations: await Promise.all(memberships.filter(isInvitation).map(withClubName)),
  };
}

export function useAffiliation(user: User, onChanged: () => void) {
  const { uid, display_name, profile } = user;
  const { t } = useTranslation();
  // An empty club id becomes undefined, so '' and a missing id lead to the same read.
  const affiliation = useLatest(readAffiliation, uid, profile.club_id || undefined);
  useReloadOnReturn(affiliation);
  const { run, isRowBusy, isBusy } = useCommand();
  const failure = { title: t('feed.alert.error'), fallback: t('joinClub.error.join') };
  const { reload } = affiliation;
  const known = loadedValue(affiliation);

  // Reads the standing again without waiting for it, and tells the caller at once.
  const finish = useCallback(() => {
    void reload();
    onChanged();
  }, [reload, onChanged]);
  // Declining changes the list of invitations but not the person's club, so it only reloads and
  // leaves `onChanged` alone.
  const answers = useInvitationAnswers(uid, isAccepted => (isAccepted ? finish() : void reload()));

  // The question is asked inside `run`, so the command is already under way while the dialog is
  // open. The message is put together from the parts that apply: moving is mentioned only to
  // someone with a club, and the warning about an unverified club only to minors.
  const askToJoin = ({ id, name, verified }: Club) =>
    run({ ...failure, row: id }, async () => {
      const from = known?.own?.name;
      const agreed = await confirm({
        title: t('joinClub.confirm.title'),
        message: [
          t('joinClub.confirm.body', { name }),
          from && t('joinClub.confirm.move', { name, from }),
          !verified && isMinorUser(user) && t('joinClub.confirm.unverified'),
        ]
          .filter(Boolean)
          .join('\n'),
        cancel: t('common.cancel'),
        confirm: t('joinClub.confirm.join'),
      });
      // Cancelling ends the command with nothing stored and no notice.
      if (!agreed) return;
      await membershipsService.requestJoin({ club_id: id, player_uid: uid, player_name: display_name });
      showDone(t('joinClub.pending.title'), t('joinClub.pending.body', { name }));
      finish();
    });

  /** Founders have a club of their own, and may still belong to the one that they came from. */
  const returnTo = ({ id, name }: Club, membership: Membership | undefined) =>
    run({ ...failure, row: id }, async () => {
      const agreed = await confirm({
        title: t('joinClub.return.title', { name }),
        message: t('joinClub.return.body'),
        cancel: t('common.cancel'),
        confirm: t('joinClub.return.confirm'),
      });
      if (!agreed) return;
      // With a membership, that membership is resumed. An owner may have none, and then the
      // profile's club id is set directly.
      if (membership) await membershipsService.resume(membership);
      else await profileService.updateProfile(uid, { profile: { club_id: id } });
      showDone(t('joinClub.success.title'), t('joinClub.success.body', { name }));
      finish();
    });

  /** What a tap on a club does; undefined where there is nothing to do, or while that isn't known. */
  function actionFor(club: Club): (() => Promise<void>) | undefined {
    // The order of the checks decides. Nothing happens while the standing is unknown, while a
    // command or an answer is running, or for the present club. An invitation comes next, then a
    // former or owned club, and only a club without such a tie is left for a request.
    if (!known || isBusy || answers.isBusy || club.id === known.own?.id) return undefined;
    // Looked up before the waiting request is considered, so someone who has asked club A can
    // still accept the invitation of club B.
    const invitation = known.invitations.find(({ clubId }) => clubId === club.id);
    if (invitation) return () => answers.accept(invitation);
    const membership = known.former.get(club.id);
    if (membership || club.owner_uid === uid) return () => returnTo(club, membership);
    // One request at a time: while one waits, other clubs offer none.
    return known.request ? undefined : () => askToJoin(club);
  }

  return {
    affiliation,
    known,
    actionFor,
    accept: answers.accept,
    decline: answers.decline,
    // Joins the two sources of commands, so that a row shows its progress whether it was started
    // here or by an answer to an invitation.
    isRowBusy: (row: string) => isRowBusy(row) || answers.isRowBusy(row),
  };
}
