/*
 * Frames the dashboard as a page with a back button and holds the view that is opened on top of
 * it. A view chosen in the dashboard goes into state here, and ScreenStack shows the screen made
 * from it; going back clears the state.
 */
import { useState } from 'react';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { PageFrame } from '@/design/page/Page';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import type { DashboardView } from '@/navigation/tabNavigation';
import { pushedScreen } from '../pushedScreen';
import { useHomeRefresh } from '../useHomeRefresh';
import { HomeIaDashboard } from './HomeIaDashboard';

/** The dashboard as a pushed screen, for those whose home tab shows something else. */
export function HomeIaDashboardScreen({ onBack }: { onBack: () => void }) {
  const profile = useSessionProfile();
  const { productLine } = useProductLine();
  const pull = useHomeRefresh(profile);
  // Undefined means that no view is open and the dashboard itself is in front.
  const [view, openView] = useState<DashboardView>();
  const close = () => openView(undefined);
  // Without a profile there is nothing to recommend. The check comes after all the hooks, which
  // must run on every render.
  if (!profile) return null;
  return (
    <ScreenStack pushed={pushedScreen(view, profile, close)} onBack={close}>
      <PageFrame title="Tableau de bord" onBack={onBack}>
        <AfterFirstFrame>
          <HomeIaDashboard profile={profile} productLine={productLine} onOpenView={openView} {...pull} />
        </AfterFirstFrame>
      </PageFrame>
    </ScreenStack>
  );
}
