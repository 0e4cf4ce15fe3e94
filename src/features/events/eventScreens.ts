/**
 * The screens that open above a list of events. Each is loaded separately: most people never create
 * an event.
 */
import { lazyScreens } from '@/navigation/lazyScreens';

export const { TeamEventDetailScreen } = lazyScreens(() => import('./TeamEventDetailScreen'));
export const { CreateTeamEventScreen } = lazyScreens(() => import('./create/CreateTeamEventScreen'));
