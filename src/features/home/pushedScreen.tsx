/*
 * Maps the name of a dashboard view to the screen that is pushed for it. Each screen gets onBack,
 * and the profile goes only to team management.
 */
import type { ReactElement } from 'react';
import type { User } from '@/core/records/user';
import { JoueurTacticsCoachScreen } from '@/features/assistants/JoueurTacticsCoachScreen';
import { TeamManagementScreen } from '@/features/management/TeamManagementScreen';
import { SmartTacticsPortalScreen } from '@/features/tactics/SmartTacticsPortalScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import type { DashboardView } from '@/navigation/tabNavigation';
import { trainHubViewForDashboard } from './homeViews';

/**
 * These two are imported through a function, so their code can wait until it is needed. The other
 * screens come with this module.
 */
const { SponsorsScreen } = lazyScreens(() => import('@/features/sponsors/SponsorsScreen'));
const { TrainHubScreen } = lazyScreens(() => import('@/features/training/TrainHubScreen'));

/** The screen of a dashboard view. Undefined for a view that this version doesn't know. */
export function pushedScreen(
  view: DashboardView | undefined,
  profile: User,
  onBack: () => void,
): ReactElement | undefined {
  switch (view) {
    case 'gestion':
      return <TeamManagementScreen profile={profile} onBack={onBack} />;
    case 'smart_tactics':
      return <SmartTacticsPortalScreen onBack={onBack} />;
    case 'sponsors':
      return <SponsorsScreen onBack={onBack} />;
    case 'tactics_coach':
      return <JoueurTacticsCoachScreen onBack={onBack} />;
    // Three views share one screen: train opens it on hub, train_ai on ai and train_coach on
    // coach.
    case 'train':
    case 'train_ai':
    case 'train_coach':
      return <TrainHubScreen onBack={onBack} initialView={trainHubViewForDashboard(view)} />;
    // Views with no case above, such as community, end here too, so the caller must cope with
    // undefined.
    default:
      return undefined;
  }
}
