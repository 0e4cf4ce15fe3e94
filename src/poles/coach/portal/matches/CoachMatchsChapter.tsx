/*
 * Switches between the match desk and the match area embedded in its place. A chapter requested
 * through MatchAreaContext brings up the area, under a header whose back button closes it. Without
 * that context, the desk's links go through the tab commands instead.
 */
import { useContext, useState } from 'react';
import { View } from 'react-native';
import { useThemedScreen } from '@/design/useThemedScreen';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachScreenHeader } from '@/kits/coach/chrome/CoachScreenHeader';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { useBackPress } from '@/motion/useBackPress';
import { useTabCommands } from '@/navigation/tabNavigation';
import { MatchDesk } from './MatchDesk';
import { MatchAreaContext } from './matchAreaContext';

const { title } = getCoachPageIdentity('match_center');

/** The next matches, with the whole match area behind them: friendlies, tournaments and leagues. */
export function CoachMatchsChapter(portal: CoachPortalChapterProps) {
  const { rootStyle } = useThemedScreen();
  const { openMatchs } = useTabCommands();
  const area = useContext(MatchAreaContext);
  const requested = area?.requested;
  // Holds the request that the coach has closed, compared by identity: the same object stays
  // closed, while a new one for the same chapter opens the area again. With no request yet, both
  // are undefined and the desk shows.
  const [left, leave] = useState<typeof requested>();
  const shown = requested === left ? undefined : requested;
  const close = () => leave(requested);
  // The handler is passed only while the area is shown; on the desk the hook gets undefined.
  useBackPress(shown && close);
  if (shown)
    return (
      <View style={rootStyle}>
        <LazyMatchArea
          embedded
          links="chapters"
          initialChapter={shown.chapter}
          friendlyId={shown.friendlyId}
          call={shown}
          header={<CoachScreenHeader title={title} onBack={close} />}
        />
      </View>
    );
  return (
    <CoachPane title={title}>
      <MatchDesk
        {...portal}
        openFriendlies={() => (area ? area.open('amicaux') : openMatchs({ homeTab: 'matches' }))}
        openCompetitions={() => (area ? area.open('competitions') : openMatchs())}
      />
    </CoachPane>
  );
}
