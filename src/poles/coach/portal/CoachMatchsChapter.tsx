import { createContext, useContext } from 'react';
import { View } from 'react-native';
import { useThemedScreen } from '@/design/useThemedScreen';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import { CoachScreenHeader } from '@/kits/coach/chrome/CoachScreenHeader';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import type { MatchChapterId } from '@/navigation/chapters';

/** The chapter that a link has asked for: the shell has cleared the link before the match area is there to read it. */
export const LinkedMatchChapter = createContext<MatchChapterId | undefined>(undefined);

/** The coach's match desk: convocations, friendlies and the season's calendar. */
export const CoachMatchsChapter = () => (
  <View style={useThemedScreen().rootStyle}>
    <LazyMatchArea
      embedded
      links="chapters"
      initialChapter={useContext(LinkedMatchChapter)}
      header={<CoachScreenHeader title={getCoachPageIdentity('match_center').title} />}
    />
  </View>
);
