/*
 * Chooses what the family tab shows from the session: a loading screen, a sign-in page, the
 * minor's controls or the guardian's portal. Both signed-in variants use the same shell and differ
 * in their texts and embedded screen.
 */
import { isKnownMinor } from '@/core/accounts/minors';
import { useAuth } from '@/core/session/useAuth';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { LoadingScreen } from '@/design/LoadingScreen';
import { GuardianPortalScreen } from '@/features/parental/guardian/GuardianPortalScreen';
import { ParentalControlScreen } from '@/features/parental/minor/ParentalControlScreen';
import { GuestSignIn } from '@/features/profile/GuestSignIn';
import { useTranslation } from '@/i18n/LocaleProvider';
import { TabScreenShell } from '@/navigation/TabScreenShell';

/** Both sides of supervision: a minor's own space, and for everybody else the guardian's. */
export function FamilleTabScreen() {
  const { t } = useTranslation();
  const { loading } = useAuth();
  const profile = useSessionProfile();
  // Has to come before the profile check: while the session loads, a missing profile does not yet
  // mean a guest, and the sign-in page would flash up.
  if (loading) return <LoadingScreen />;
  if (!profile) return <GuestSignIn />;
  // A profile that is not recognised as a minor's gets the guardian's side.
  return isKnownMinor(profile) ? (
    <TabScreenShell
      flat
      caption={t('family.tab.captionMinor')}
      title={t('family.tab.titleMinor')}
      subtitle={t('family.tab.subtitleMinor')}
    >
      <ParentalControlScreen embedded />
    </TabScreenShell>
  ) : (
    <TabScreenShell
      flat
      caption={t('family.tab.captionGuardian')}
      title={t('family.tab.titleGuardian')}
      subtitle={t('family.tab.subtitleGuardian')}
    >
      <GuardianPortalScreen embedded />
    </TabScreenShell>
  );
}
