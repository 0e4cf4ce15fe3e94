/*
 * Lists a club's shared documents and lets the user open one, delete one they uploaded, or add
 * another. The list is read by club id and is the one source for the rows; a deletion or an upload
 * changes it by calling the service and then reading again, not by editing it locally. Opening and
 * sending run as separate commands, each with its own state.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamDocument } from '@/core/records/teamDocument';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { openWebPage } from '@/features/activity/openStored';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachLinkRow } from '@/kits/coach/components/CoachLinkRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { choose } from '@/platform/dialog';
import { pickDocument } from '@/platform/pickers';
import { teamDocumentsService } from '@/services/clubMedia/teamDocumentsService';

const readFiles = (clubId: string) => teamDocumentsService.listForClub(clubId);

/** The files that the staff share with the club's members. */
export function TeamFilesCard({ profile, clubId }: { profile: User; clubId: string }) {
  const { t } = useTranslation();
  const files = useLatest(readFiles, clubId);
  // Kept apart from sending so that the upload button, which shows the busy state of sending, does
  // not look busy while a file is being opened or removed.
  const opening = useCommand();
  const sending = useCommand();
  // No value yet counts as an empty list, so the rows and the test for the last one need no check
  // of their own.
  const shown = loadedValue(files) ?? [];

  /** Whoever shared a file can also take it back. */
  const open = (file: TeamDocument) =>
    opening.run({ row: file.id }, async () => {
      // The question is put only to the uploader. For anyone else the wish is 'open' at once, so
      // they never reach the removal.
      const wish =
        file.uploaded_by === profile.uid
          ? await choose({
              title: file.title,
              choices: [
                { label: 'Ouvrir', answer: 'open' },
                { label: 'Supprimer', answer: 'remove', destructive: true },
              ],
            })
          : 'open';
      // The address is asked for at the moment of opening, not kept with the list.
      if (wish === 'open') await openWebPage(await teamDocumentsService.addressOf(file));
      // Ends here after an opening, and equally if the dialog gives neither answer, so nothing is
      // removed without the explicit choice.
      if (wish !== 'remove') return;
      // Removal is awaited before the reload; read the other way round, the list could still hold
      // the file.
      await teamDocumentsService.remove(file);
      await files.reload();
    });
  const upload = () =>
    sending.run(t('common.error'), async () => {
      const file = await pickDocument();
      // Leaving the picker without a file ends the command quietly, with no upload and no reload.
      if (!file) return;
      await teamDocumentsService.uploadAndCreate(profile.uid, profile.display_name, clubId, file);
      // Unlike after a removal, the reload is not awaited, so the button stops being busy once the
      // upload itself is done.
      void files.reload();
    });
  return (
    <CoachSectionCard
      kicker="Fichiers"
      title={t('coach.portal.communication.docs')}
      body={t('coach.portal.communication.docsBody')}
    >
      <ReadFailedBanner error={loadError(files)} onRetry={files.reload} />
      <View style={styles.rows}>
        {shown.map((file, index) => (
          <CoachLinkRow
            key={file.id}
            icon="document"
            label={file.title}
            detail={[file.uploaded_by_name, formatDate(file.created_at, 'day')].filter(Boolean).join(' · ')}
            onPress={() => void open(file)}
            last={index === shown.length - 1}
          />
        ))}
      </View>
      <CoachButton secondary label={t('coach.portal.communication.upload')} busy={sending.isBusy} onPress={upload} />
    </CoachSectionCard>
  );
}

// The rows have a padding of their own.
const styles = StyleSheet.create({ rows: { marginHorizontal: -spacing.lg } });
