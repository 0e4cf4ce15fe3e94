import type { ReactNode } from 'react';
import { View } from 'react-native';
import { clippedAreaStyle } from './areaStyle';
import { CrossfadeSwitch } from './CrossfadeSwitch';
import type { NavDirection } from './KorvelMotionProvider';

/** Forward means from the user's own shell to one that they visit. */
export const poleShellTransitionDirection = (from: string, to: string): NavDirection =>
  from === to || to === 'supporter' || to === 'president' ? 1 : -1;

/** Fades a shell in when it takes the place of another. */
export const PoleShellTransition = ({ shellKey, children }: { shellKey: string; children?: ReactNode }) => (
  <View style={clippedAreaStyle(true)}>
    <CrossfadeSwitch switchKey={shellKey}>{children}</CrossfadeSwitch>
  </View>
);
