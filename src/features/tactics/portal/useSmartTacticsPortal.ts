import { useLayoutEffect, useRef, useState } from 'react';
import type { TacticalPlan } from '@/core/records/tactics';
import type { User } from '@/core/records/user';
import { useBoardDraft } from './boardDraft';
import { resolveSmartTacticsDefaultChapter, type SmartTacticsChapter } from './chapterCatalog';
import type { SmartTacticsChapterProps } from './chapterProps';
import { useTacticsData } from './useTacticsData';

/** The coach's workspace: what it has read, the open chapter, and the plan on the board. */
export function useSmartTacticsPortal(profile: User, initialChapter?: SmartTacticsChapter) {
  const { status, error, refresh, ...data } = useTacticsData(profile);
  const boardDraft = useBoardDraft(profile.uid, profile.profile.club_id?.trim());
  const [chosen, setChapter] = useState(initialChapter);
  const [hydratePlan, onHydratePlan] = useState<TacticalPlan>();

  // Only the first events decide where the coach begins.
  if (!chosen && status === 'ready') setChapter(resolveSmartTacticsDefaultChapter(data.events));

  /** Undefined once the workspace is closed. */
  const shown = useRef(chosen);
  useLayoutEffect(() => {
    shown.current = chosen;
    return () => {
      shown.current = undefined;
    };
  }, [chosen]);

  const onOpenChapter = (chapter: SmartTacticsChapter) => {
    if (chapter !== 'board') onHydratePlan(undefined);
    setChapter(chapter);
  };
  const props: SmartTacticsChapterProps = {
    ...data,
    profile,
    onRefresh: refresh,
    onOpenChapter,
    hydratePlan,
    onHydratePlan,
    async onOpenPlan(plan) {
      // The coach may have gone elsewhere while the plan was prepared.
      const isAwaited = () => shown.current === chosen;
      if (!isAwaited() || !(await boardDraft.giveUp())) return false;
      onHydratePlan(plan);
      setChapter('board');
      return true;
    },
    boardDraft,
  };
  return { chapter: chosen ?? 'board', status, error, props };
}
