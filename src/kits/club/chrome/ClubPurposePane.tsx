import type { ReactNode } from 'react';
import type { PaneProps } from '@/kits/panes/Pane';
import { type ClubNavId, findClubNavItem } from '../clubNav';
import { ClubBrandHeader } from '../components/ClubBrandHeader';
import { ClubChapterScroll } from '../components/ClubChapterScroll';
import { ClubEmptyState } from '../components/ClubEmptyState';

interface LookProps extends PaneProps {
  subtitle?: string;
  /** Between the header and the sentence on what the pane is for. */
  lead?: ReactNode;
}

/** Also styles the panes that the club shares with other roles. */
export const ClubPaneLook = ({ title, subtitle, icon, text, lead, children }: LookProps) => (
  <ClubChapterScroll>
    <ClubBrandHeader isPaneTitle title={title} subtitle={subtitle} />
    {lead}
    <ClubEmptyState icon={icon} body={text.replaceAll(' :', '\u00A0:')} />
    {children}
  </ClubChapterScroll>
);

/** A pane that names its destination and says what it is for. */
export function ClubPurposePane({ id, subtitle, ...pane }: Omit<LookProps, 'title' | 'icon'> & { id: ClubNavId }) {
  const { label = 'Club', hint, icon = 'football' } = findClubNavItem(id) ?? {};
  return <ClubPaneLook {...pane} title={label} subtitle={subtitle || hint} icon={icon} />;
}
