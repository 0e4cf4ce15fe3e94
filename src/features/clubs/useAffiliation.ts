/** Where a player stands with clubs, and the commands that change it. */
import { useCallback } from 'react';
import { readPlayerMemberships } from '@/core/accounts/membershipRecords';
import { isInvitation, isRequest } from '@/core/clubs/affiliation';
import { clubsService } from '@/core/clubs/clubsService';
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm, showMessage } from '@/platform/dialog';
import { membershipsService } from '@/services/clubs/membershipsService';

export interface OpenMembership {
  id: string;
  clubId: string;
  clubName: string;
}

interface Affiliation {
  active?: OpenMembership;
  /** The player's own request, which waits for the club's staff. */
  request?: OpenMembership;
  invitations: OpenMembership[];
}

async function withClubName({ id, club_id }: Membership): Promise<OpenMembership> {
  return { id, clubId: club_id, clubName: (await clubsService.getById(club_id))?.name || club_id };
}

/** The profile's club is an input because it changes when the staff approve, and then the answer does too. */
async function readAffiliation(uid: string, _clubId?: string): Promise<Affiliation> {
  const memberships = await readPlayerMemberships(uid);
  const active = memberships.find(({ status }) => status === 'active');
  const request = memberships.find(isRequest);
  return {
    active: active && (await withClubName(active)),
    request: request && (await withClubName(request)),
    invitations: await Promise.all(memberships.filter(isInvitation).map(withClubName)),
  };
}

export function useAffiliation({ uid, display_name, profile }: User, onChanged: () => void) {
  const { t } = useTranslation();
  const affiliation = useLatest(readAffiliation, uid, profile.club_id);
  useReloadOnReturn(affiliation);
  const { run, isRowBusy, isBusy } = useCommand();
  const failure = { title: t('feed.alert.error'), fallback: t('joinClub.error.join') };
  const { reload } = affiliation;

  const finish = useCallback(() => {
    void reload();
    onChanged();
  }, [reload, onChanged]);

  const askToJoin = ({ id, name }: Club) =>
    run({ ...failure, row: id }, async () => {
      const agreed = await confirm({
        title: t('joinClub.confirm.title'),
        message: t('joinClub.confirm.body', { name }),
        cancel: t('common.cancel'),
        confirm: t('joinClub.confirm.join'),
      });
      if (!agreed) return;
      await membershipsService.requestJoin({ club_id: id, player_uid: uid, player_name: display_name });
      void showMessage(t('joinClub.pending.title'), t('joinClub.pending.body', { name }));
      finish();
    });

  const accept = ({ id, clubName }: OpenMembership) =>
    run({ ...failure, row: id, action: 'accept' }, async () => {
      await membershipsService.approve(id, uid);
      void showMessage(t('joinClub.success.title'), t('joinClub.success.body', { name: clubName }));
      finish();
    });

  const decline = ({ id, clubName }: OpenMembership) =>
    run({ ...failure, row: id, action: 'decline' }, async () => {
      const isSure = await confirm({
        title: t('joinClub.invitation.decline'),
        message: t('joinClub.invitation.current', { name: clubName }),
        cancel: t('common.cancel'),
        confirm: t('joinClub.invitation.decline'),
        destructive: true,
      });
      if (!isSure) return;
      await membershipsService.reject(id, uid);
      await reload();
    });

  const known = loadedValue(affiliation);
  return {
    affiliation,
    known,
    /** While it isn't known that the player is free, no request may start. */
    mayAsk: known !== undefined && !known.active && !known.request && !isBusy,
    askToJoin,
    accept,
    decline,
    isRowBusy,
  };
}
