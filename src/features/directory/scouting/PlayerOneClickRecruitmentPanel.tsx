/*
 * Offers the card that starts the recruitment plan, and moves from the plan to the report form
 * when a step asks for it. One state value names the open sheet, so the two are never shown at
 * once.
 */
import { useState } from 'react';
import { OneClickRecruitmentSheet } from './OneClickRecruitmentSheet';
import { ScoutingCard } from './ScoutingCard';
import { ScoutReportSheet } from './ScoutReportSheet';
import type { Recruitment } from './useOneClickPlan';

/** Opens the road from the shortlist to an offer. */
export function PlayerOneClickRecruitmentPanel(props: Omit<Recruitment, 'onOpenScoutReport'>) {
  const { staff, clubId, player } = props;
  // Going to 'report' unmounts the plan. The report sheet stays mounted and is merely hidden, so
  // state held in it outlasts closing.
  const [open, setOpen] = useState<'plan' | 'report'>();
  const close = () => setOpen(undefined);
  return (
    <ScoutingCard
      title="Recrutement 1 clic"
      subtitle="Shortlist → rapport → contact → essai → offre"
      action={{ label: 'Lancer', onPress: () => setOpen('plan') }}
    >
      {open === 'plan' && (
        <OneClickRecruitmentSheet {...props} onClose={close} onOpenScoutReport={() => setOpen('report')} />
      )}
      <ScoutReportSheet {...{ staff, clubId, player }} visible={open === 'report'} onClose={close} />
    </ScoutingCard>
  );
}
