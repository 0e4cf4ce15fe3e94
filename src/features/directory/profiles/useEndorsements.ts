/*
 * Reads the endorsement counts of a player's skills and lets an entitled viewer add or withdraw a
 * vote. `canEndorse` settles who that is, and the same answer steers both the read and the write.
 * Each write is followed by a fresh read, from which the next toggle takes its direction.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type SkillEndorsementKey, skillEndorsementsService } from '@/services/scouting/skillEndorsementsService';
import { canEndorse } from './endorsementRules';

async function readEndorsements(playerUid: string, viewerUid?: string) {
  // Stands in for the viewer's votes when there is no endorser; `Promise.all` passes a plain array
  // through as it is.
  const none: SkillEndorsementKey[] = [];
  const [counts, own] = await Promise.all([
    skillEndorsementsService.countsForPlayer(playerUid),
    viewerUid ? skillEndorsementsService.listEndorsed(viewerUid, playerUid) : none,
  ]);
  return { counts, own };
}

/** How many people vouch for each skill of a player, and the viewer's own votes. */
export function useEndorsements(player: PublicUser, viewer: User | undefined) {
  const { t } = useTranslation();
  const endorser = canEndorse(viewer, player) ? viewer : undefined;
  const source = useLatest(readEndorsements, player.uid, endorser?.uid);
  const { run, isBusy } = useCommand();
  const read = loadedValue(source);

  function toggle(skill: SkillEndorsementKey): void {
    // Until the first read has succeeded it isn't known whether a press means endorse or revoke,
    // so it does nothing.
    if (!endorser || !read) return;
    void run({ title: t('common.error'), fallback: t('common.error') }, async () => {
      if (read.own.includes(skill)) await skillEndorsementsService.revoke(endorser.uid, player.uid, skill);
      else
        await skillEndorsementsService.endorse({
          endorser_uid: endorser.uid,
          endorser_name: endorser.display_name,
          endorsed_uid: player.uid,
          skill,
          club_id: endorser.profile.club_id ?? player.profile.club_id,
        });
      // Reached only if the write succeeded.
      await source.reload();
    });
  }
  // `toggle` is undefined for a viewer who may not endorse, and `counts` and `own` are missing
  // while nothing is loaded.
  return { ...read, error: loadError(source), retry: source.reload, isBusy, toggle: endorser && toggle };
}
