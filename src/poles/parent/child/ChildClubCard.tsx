/*
 * Shows the club a child belongs to and lets the guardian end that membership. The club id comes
 * from the child's profile, the club record is read with it, and the leave button appears once
 * that record has loaded. A failed read shows a banner whose retry starts the read again.
 */
import { clubsService } from '@/core/clubs/clubsService';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useLeaving } from '@/features/clubs/useLeaving';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { LinkedChild } from '@/services/guardians/linkedChildren';

/**
 * Without an id this resolves to undefined and sends no request, so the card can call its read
 * hook on every render.
 */
const readClub = async (clubId?: string) => (clubId ? clubsService.getById(clubId) : undefined);

/** The child's club. A guardian may end the membership, for instance when the family moves away. */
export function ChildClubCard({ child: { profile } }: { child: LinkedChild }) {
  const { t } = useTranslation();
  const read = useLatest(readClub, profile.profile.club_id || undefined);
  const { leaveForChild, isBusy } = useLeaving(() => undefined);
  const club = loadedValue(read);
  // This return has to stay below the hooks: React needs them to run in the same order on each
  // render.
  if (!profile.profile.club_id) return null;
  return (
    <ParentSectionCard title={t('universe.pro_club')}>
      <ReadFailedBanner error={loadError(read)} onRetry={read.reload} />
      {club && (
        <>
          <KorvelText>{[club.name, club.city].filter(Boolean).join(' · ')}</KorvelText>
          <ParentActionButton
            tone="ghost"
            label={t('joinClub.leave.label')}
            loading={isBusy}
            onPress={() => leaveForChild(profile, club)}
          />
        </>
      )}
    </ParentSectionCard>
  );
}
