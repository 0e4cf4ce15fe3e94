/** The ways from the match desk into the chapters of a match's hub. */
import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';

interface FlowStep {
  hubChapter: string;
  labelKey: MessageKey;
  icon: IconName;
}

/** A match from its convocation to its report. */
export const COACH_MATCH_FLOW_STEPS: readonly FlowStep[] = [
  { hubChapter: 'effectif', labelKey: 'coach.portal.matchs.stepConvoc', icon: 'people' },
  { hubChapter: 'composition', labelKey: 'coach.portal.matchs.stepLineup', icon: 'football' },
  { hubChapter: 'live', labelKey: 'coach.portal.matchs.stepLive', icon: 'time' },
  { hubChapter: 'stats', labelKey: 'coach.portal.matchs.stepReport', icon: 'stats-chart' },
];

export const COACH_MATCH_QUICK_ACTIONS = [
  { hubChapter: 'effectif', label: 'Pointage' },
  { hubChapter: 'composition', label: 'Compo' },
  { hubChapter: 'live', label: 'Direct' },
  { hubChapter: 'stats', label: 'Stats' },
] as const;
