/** The tabs of whoever leads a team or an event, fetched as one. */

export { SmartTacticsPortalScreen } from '@/features/tactics/SmartTacticsPortalScreen';
export { CoachPortalScreen } from './portal/CoachPortalScreen';
