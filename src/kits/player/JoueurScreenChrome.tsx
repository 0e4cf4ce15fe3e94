import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { PlayerSkin } from '@/design/shell/PlayerSkin';

interface Props {
  /** Defaults to the identity of the player's session. */
  identity?: JoueurPageIdentity;
  variant?: 'tab' | 'minimal';
  hideHero?: boolean;
  children: ReactNode;
}

/** The dark frame of a player's screens. Neither variant renders a hero plate. */
export function JoueurScreenChrome({ identity, children }: Props) {
  const ofSession = useJoueurTheme().identity;
  const shown = identity ?? ofSession;
  return shown ? <PlayerSkin identity={shown}>{children}</PlayerSkin> : <View style={styles.plain}>{children}</View>;
}

const styles = StyleSheet.create({ plain: { flex: 1, backgroundColor: PLAYER_DARK.bg } });
