import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useTranslation } from '@/i18n/LocaleProvider';
import { showMessage } from '@/platform/dialog';
import { isSponsorCampaignAllowed } from '@/services/sponsors/sponsorGate';

/**
 * Returns a check that is true when the account may publish an offer, and otherwise tells the user
 * why not.
 */
export function usePublishingGate(): () => boolean {
  const profile = useSessionProfile();
  const { t } = useTranslation();
  return () => {
    const gate = isSponsorCampaignAllowed(profile);
    if (!gate.allowed) void showMessage(t('sponsor.gate.title'), t(gate.reasonKey));
    return gate.allowed;
  };
}
