import type { PropsWithChildren } from 'react';
import { PageFrame } from '@/design/page/Page';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachScreenHeader, type CoachScreenHeaderProps } from './CoachScreenHeader';

type Props = PropsWithChildren<Pick<CoachScreenHeaderProps, 'title' | 'actions' | 'onBack'>>;

export const CoachPane = ({ children, ...header }: Props) => (
  <PageFrame header={<CoachScreenHeader {...header} />} background={useCoachTokens().bg}>
    {children}
  </PageFrame>
);
