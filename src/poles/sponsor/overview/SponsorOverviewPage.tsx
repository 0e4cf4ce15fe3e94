import { KorvelText } from '@/design/KorvelText';
import { SponsorPageScaffold } from '../chrome/SponsorPageScaffold';
import { useSponsorData } from '../data/SponsorDataProvider';

export function SponsorOverviewPage() {
  const { loading, companyName } = useSponsorData();
  return (
    <SponsorPageScaffold loading={loading}>
      <KorvelText variant="title">{companyName}</KorvelText>
    </SponsorPageScaffold>
  );
}
