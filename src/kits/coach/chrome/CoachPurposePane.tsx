/*
 * Builds a scrolling pane whose first card explains its purpose, followed by the caller's content.
 * The title and kicker come from the surrounding page frame, the card's title from the signed-in
 * coach's name.
 */
import type { PaneProps } from '@/kits/panes/Pane';
import { CoachChapterScroll } from '../components/CoachChapterScroll';
import { CoachSectionCard } from '../components/CoachSectionCard';
import { getCoachPageIdentity } from '../look/coachPageIdentity';
import { useCoachPageIdentity } from './CoachPageFrame';
import { CoachPane } from './CoachPane';
import { useCoachTeamRow } from './useCoachTeamRow';

/** A pane that says what it is for, under the title that its frame gives it. */
export function CoachPurposePane({ text, children }: Pick<PaneProps, 'text' | 'children'>) {
  // Without a frame, or in one that has no identity, the pane borrows the texts of `today`.
  const { title, eyebrow } = useCoachPageIdentity() ?? getCoachPageIdentity('today');
  const { displayName } = useCoachTeamRow();
  return (
    <CoachPane title={title}>
      <CoachChapterScroll>
        <CoachSectionCard kicker={eyebrow} title={displayName} body={text} />
        {children}
      </CoachChapterScroll>
    </CoachPane>
  );
}
