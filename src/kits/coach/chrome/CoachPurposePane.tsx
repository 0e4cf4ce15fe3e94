import { StyleSheet } from 'react-native';
import { spacing } from '@/design/tokens';
import type { PaneProps } from '@/kits/panes/Pane';
import type { CoachNavId } from '../coachNav';
import { CoachButton } from '../components/CoachButton';
import { CoachChapterScroll } from '../components/CoachChapterScroll';
import { CoachSectionCard } from '../components/CoachSectionCard';
import { getCoachPageIdentity } from '../look/coachPageIdentity';
import { useCoachPageIdentity } from './CoachPageFrame';
import { CoachPane } from './CoachPane';
import { useCoachTeamRow } from './useCoachTeamRow';

/**
 * The panes where a coach may expect the convocations and the calendar, which are in the matches
 * pane.
 */
const POINTING_TO_MATCHES: readonly CoachNavId[] = ['today', 'entrainements', 'gestion'];

/** A pane that says what it is for, under the title that its frame gives it. */
export function CoachPurposePane({ text, children }: Pick<PaneProps, 'text' | 'children'>) {
  const { id, title, eyebrow } = useCoachPageIdentity() ?? getCoachPageIdentity('today');
  const { displayName, openNav } = useCoachTeamRow();
  return (
    <CoachPane title={title}>
      <CoachChapterScroll>
        <CoachSectionCard kicker={eyebrow} title={displayName} body={text}>
          {POINTING_TO_MATCHES.includes(id) && (
            <CoachButton label="Matchs et convocations" onPress={() => openNav('match_center')} style={styles.action} />
          )}
        </CoachSectionCard>
        {children}
      </CoachChapterScroll>
    </CoachPane>
  );
}

const styles = StyleSheet.create({ action: { alignSelf: 'flex-start', marginTop: spacing.xs } });
