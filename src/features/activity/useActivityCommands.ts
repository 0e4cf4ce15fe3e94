/*
 * Wraps four operations on a journal entry in one command runner, each tagged with the entry's id
 * and an action name, so that busy state can be asked for row by row. Reacting and requesting an
 * analysis go through the service and then call `onChanged`; listening and watching only open an
 * address and leave the journal alone.
 */
import { useCommand } from '@/core/useCommand';
import { useTranslation } from '@/i18n/LocaleProvider';
import { playerActivityService } from '@/services/activities/playerActivityService';
import { openVoiceReflection, openWebPage } from './openStored';

/** What a player can do with an entry of the journal. `onChanged` reads the journal again. */
export function useActivityCommands(uid: string, onChanged: () => void) {
  const { t } = useTranslation();
  const { run, isRowBusy } = useCommand();
  const fallback = t('common.error');
  return {
    isBusy: isRowBusy,
    react: (activityId: string, kind: string) =>
      run({ row: activityId, action: kind, fallback }, async () => {
        // `onChanged` waits for the write: a rejected toggle goes to `run` and the journal isn't
        // read again.
        await playerActivityService.toggleReaction(activityId, uid, kind);
        onChanged();
      }),
    analyze: (activityId: string) =>
      run({ row: activityId, action: 'analyze', title: t('activity.feed.analyzeError'), fallback }, async () => {
        await playerActivityService.requestAnalysis(activityId);
        onChanged();
      }),
    listen: (activityId: string, path: string) =>
      run({ row: activityId, action: 'listen', title: t('activity.log.voice'), fallback }, () =>
        openVoiceReflection(path),
      ),
    watch: (activityId: string, address: string) =>
      run({ row: activityId, action: 'watch', fallback }, () => openWebPage(address)),
  };
}

export type ActivityCommands = ReturnType<typeof useActivityCommands>;
