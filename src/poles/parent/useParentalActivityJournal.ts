import { useEffect, useEffectEvent } from 'react';
import { isKnownMinor } from '@/core/accounts/minors';
import type { User } from '@/core/records/user';
import { MINUTE_MS } from '@/core/time';
import type { MainTabKey } from '@/navigation/mainTabs';
import { isInForeground } from '@/platform/foreground';

/** Only minors load the journal's code. */
const loadJournal = async () => (await import('@/services/guardians/activityJournal')).parentalActivityJournalService;

/** Logs a minor's sign-ins, and the whole minutes spent in each section while the application is on the screen. */
export function useParentalActivityJournal(
  profile: User | undefined,
  section: MainTabKey,
  /** While the application is blocked, no time is the section's. */
  isBlocked: boolean,
): void {
  const uid = isKnownMinor(profile) ? profile?.uid : undefined;
  const stored = useEffectEvent(() => profile?.parental_settings?.activity_journal);

  useEffect(() => {
    if (!uid) return;
    const remote = stored();
    loadJournal()
      .then(journal => journal.log(uid, 'login', 'Connexion à Korvel', {}, remote))
      .catch(console.warn);
  }, [uid]);

  useEffect(() => {
    if (!uid || isBlocked) return;
    let minutes = 0;
    const timer = setInterval(() => {
      if (isInForeground()) minutes++;
    }, MINUTE_MS);
    return () => {
      clearInterval(timer);
      if (minutes === 0) return;
      loadJournal()
        .then(journal => journal.log(uid, 'section_time', journal.sectionLabel(section), { section, minutes }))
        .catch(console.warn);
    };
  }, [uid, section, isBlocked]);
}
