import { SmartTacticsPortalScreen } from '@/features/tactics/SmartTacticsPortalScreen';

/** A player's own side of the tactics portal. */
export const PlayerPerformanceScreen = () => <SmartTacticsPortalScreen />;
