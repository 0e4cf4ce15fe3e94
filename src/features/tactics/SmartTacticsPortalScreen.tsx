import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { TabPane } from '@/kits/panes/TabPane';

const PURPOSE = 'Vous préparerez ici vos compositions, vos schémas tactiques et vos séances.';

/** A tab or a pane, and a pushed screen when it can be closed. */
export const SmartTacticsPortalScreen = ({ onBack }: { onBack?: () => void }) =>
  onBack ? (
    <Page title="Tactique IA" onBack={onBack}>
      <KorvelText>{PURPOSE}</KorvelText>
    </Page>
  ) : (
    <TabPane tab="feed" text={PURPOSE} />
  );
