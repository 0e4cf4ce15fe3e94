/*
 * Loads the signed-in player's activities and shows them whole on a page with a back action.
 */
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { Page } from '@/design/page/Page';
import { useTranslation } from '@/i18n/LocaleProvider';
import { OwnJournal } from './OwnJournal';
import { usePlayerActivities } from './usePlayerActivities';

/** The player's journal as a page. */
export function JournalScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation();
  const profile = useSessionProfile();
  // Runs before the profile check because hooks can't be conditional, so the uid may be undefined
  // here.
  const journal = usePlayerActivities(profile?.uid);
  return (
    <Page title={t('activity.feed.title')} onBack={onBack}>
      {profile && <OwnJournal isWhole profile={profile} journal={journal} />}
    </Page>
  );
}
