import type { TabHeaderProps } from '@/design/page/shellHeader';
import { CoachText } from '../components/CoachText';
import { CoachScreenHeader } from './CoachScreenHeader';

/** The header of a shared screen in a wide window. */
export const CoachTabHeader = ({ title, subtitle, left, right, footer }: TabHeaderProps) => (
  <CoachScreenHeader title={title} left={left} right={right} showTeamRow={!left}>
    {subtitle ? <CoachText muted>{subtitle}</CoachText> : null}
    {footer}
  </CoachScreenHeader>
);
