/*
 * Puts content in a bare frame under the coach's header, which gets the title, actions and back
 * handler unchanged.
 */
import type { PropsWithChildren } from 'react';
import { BareFrame } from '@/design/page/BareFrame';
import { CoachScreenHeader, type CoachScreenHeaderProps } from './CoachScreenHeader';

type Props = PropsWithChildren<Pick<CoachScreenHeaderProps, 'title' | 'actions' | 'onBack'>>;

export const CoachPane = ({ children, ...header }: Props) => (
  <BareFrame header={<CoachScreenHeader {...header} />}>{children}</BareFrame>
);
