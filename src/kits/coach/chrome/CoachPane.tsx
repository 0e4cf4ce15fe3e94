import type { PropsWithChildren } from 'react';
import { PageFrame } from '@/design/page/Page';
import { CoachScreenHeader, type CoachScreenHeaderProps } from './CoachScreenHeader';

type Props = PropsWithChildren<Pick<CoachScreenHeaderProps, 'title' | 'actions' | 'onBack'>>;

export const CoachPane = ({ children, ...header }: Props) => (
  <PageFrame header={<CoachScreenHeader {...header} />}>{children}</PageFrame>
);
