import { useMemo } from 'react';
import { canManageConvocations } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { useTabCommands } from '@/navigation/tabNavigation';

/** Where the chapters lead. They also stand in an organizer's home tab, outside the coach's shell. */
export function useCoachRoads() {
  const shell = useCoachShellNav();
  const { openDashboard, openMatchs } = useTabCommands();
  const canConvoke = canManageConvocations(useSessionProfile());
  return useMemo(() => {
    const openGestion = () => (shell ? shell.requestNav('gestion') : openDashboard('gestion'));
    const create = (type?: 'friendly') => (shell ? shell.createEvent(type) : openMatchs({ view: 'create_event' }));
    return {
      openGestion,
      /** Both are missing for somebody who may not convoke. */
      openCreate: canConvoke ? () => create() : undefined,
      openCreateMatch: canConvoke ? () => create('friendly') : undefined,
      openPlanning: () => (shell ? shell.requestNav('entrainements') : openMatchs({ homeTab: 'season' })),
      openEvent: shell?.openEvent ?? ((eventId: string, hubChapter?: string) => openMatchs({ eventId, hubChapter })),
    };
  }, [shell, openDashboard, openMatchs, canConvoke]);
}
