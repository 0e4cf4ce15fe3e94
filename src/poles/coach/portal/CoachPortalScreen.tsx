import { CoachPurposePane } from '@/kits/coach/chrome/CoachPurposePane';
import type { CoachPortalChapterId } from '@/kits/coach/components/coachPortalChapters';
import { TabPane } from '@/kits/panes/TabPane';
import { CoachMatchsChapter } from './CoachMatchsChapter';

export interface CoachPortalScreenProps {
  /** Fixes the chapter that is shown. */
  chapter?: CoachPortalChapterId;
  hideRail?: boolean;
  /**
   * True for a pane of the coach's shell, which handles links itself; false for an organizer's home
   * tab.
   */
  embedded?: boolean;
  effectifFocus?: 'all' | 'equipe' | 'joueurs';
}

const PURPOSES = {
  cockpit: 'Vous trouverez ici le briefing du jour, la prochaine séance et les réponses aux convocations.',
  planning: 'Vous planifierez ici vos séances et relancerez ceux qui n’ont pas répondu.',
  effectif: 'Vous placerez ici votre équipe sur le terrain et suivrez votre effectif.',
  joueurs: 'Vous trouverez ici la liste de vos joueurs, avec vos notes sur chacun.',
  performance: 'Vous suivrez ici la charge, les évaluations et les objectifs de vos joueurs.',
  communication: 'Vous trouverez ici les salons, les alertes et les documents de votre équipe.',
};

export function CoachPortalScreen({ chapter = 'cockpit', embedded = false, effectifFocus }: CoachPortalScreenProps) {
  if (!embedded)
    return <TabPane tab="home" text="Vous piloterez ici vos équipes et vos événements, de la convocation au bilan." />;
  if (chapter === 'matchs') return <CoachMatchsChapter />;
  return (
    <CoachPurposePane text={PURPOSES[chapter === 'effectif' && effectifFocus === 'joueurs' ? 'joueurs' : chapter]} />
  );
}
