/** No screen uses this yet. */
import { useMemo } from 'react';
import type { PlayerFormAnalysis } from '@/features/health/form/playerForm';
import { summarizeSquadForm } from '@/features/health/form/squadForm';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { PressableSpring } from '@/motion/PressableSpring';
import { formFigures } from './formLook';

/** The squad's form in three figures, for a page that leads to the whole of it. */
export function CoachFormeDashboardCard(props: { rows: readonly PlayerFormAnalysis[]; onOpenFull: () => void }) {
  // useMemo compares the array by identity. Rows changed in place would leave the old figures on
  // screen, and an array built anew on each render is summed up each time.
  const summary = useMemo(() => summarizeSquadForm(props.rows), [props.rows]);
  // The sentence in the body and the KPI row draw on this one summary, so their figures can't
  // disagree.
  const { optimal, watch, low } = summary;
  // The whole card is one button, and the line with the arrow is plain text with no press of its
  // own.
  return (
    <PressableSpring accessibilityRole="button" scaleTo={0.97} haptic onPress={() => props.onOpenFull()}>
      <CoachSectionCard
        kicker="Analyse de forme"
        title="État de forme de l’effectif"
        body={`${optimal} optimale · ${watch} à surveiller · ${low} forme faible`}
      >
        <CoachKpiRow items={formFigures(summary)} />
        <CoachText accent>Voir l’analyse complète →</CoachText>
      </CoachSectionCard>
    </PressableSpring>
  );
}
