/** A screen and a chapter of the match area that only say what they are for. */
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import { Page } from '@/design/page/Page';
import { MatchChapterScroll } from './MatchChapterScroll';
import { MatchLightPanel, MatchSectionCard } from './MatchSectionCard';
import { MatchText } from './MatchText';

interface Purpose {
  title: string;
  text: string;
}

export const MatchPurposeScreen = ({ title, text, onBack }: Purpose & { onBack: () => void }) => (
  <Page title={title} onBack={onBack}>
    <MatchLightPanel>
      <MatchText>{text}</MatchText>
    </MatchLightPanel>
  </Page>
);

export const MatchPurposeChapter = ({ title, text, ...pull }: Purpose & PullToRefresh) => (
  <MatchChapterScroll {...pull}>
    <MatchSectionCard title={title} body={text} />
  </MatchChapterScroll>
);
