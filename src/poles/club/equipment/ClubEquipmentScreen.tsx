/*
 * Shows the club's equipment market, or the reason why it can't be shown yet. The market needs
 * both a club and a profile; until they are there, the pane goes through loading or error to a
 * hint to link a club.
 */
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubEquipmentMarketPanel } from '@/features/equipment/ClubEquipmentMarketPanel';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { clubPlaceholder } from '../components/clubPlaceholder';

const Header = () => <ClubBrandHeader isPaneTitle title="Bourse équipements" subtitle="Échanges entre membres" />;

export function ClubEquipmentScreen() {
  const workspace = useClubWorkspace();
  const profile = useSessionProfile();
  const { clubId } = workspace;
  // Keyed by club, so that switching clubs starts the panel afresh.
  if (clubId && profile)
    return <ClubEquipmentMarketPanel key={clubId} clubId={clubId} profile={profile} header={<Header />} />;
  // The hint waits until the workspace has been read, as `clubPlaceholder` returns undefined only
  // then.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll>
        <Header />
        <ClubEmptyState icon="shirt" title="Bourse" body="Liez un club pour publier ou trouver du matériel." />
      </ClubChapterScroll>
    )
  );
}
