import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOWNWARD, KorvelGradient } from './KorvelGradient';
import { KORVEL_MASTER } from './tokens';
import { useThemedScreen } from './useThemedScreen';

interface Props {
  children?: ReactNode;
  /** Plain black, for screens that bring their own picture. */
  immersive?: boolean;
  /** A shorter, fainter halo. */
  flat?: boolean;
  /** Shows the background of the shell around it. */
  clear?: boolean;
}

/** The backdrop of a screen: the line's background, with its halo at the top. */
export function KorvelScreenCanvas({ children, immersive = false, flat = false, clear = false }: Props) {
  const { rootStyle } = useThemedScreen();
  // One tree for all variants, so that a screen keeps its state when its variant changes.
  return (
    <View style={clear ? styles.content : immersive ? styles.immersive : rootStyle}>
      {!immersive && !clear && (
        <KorvelGradient kind="ambient" {...DOWNWARD} style={[styles.halo, flat && styles.flatHalo]} />
      )}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  immersive: { flex: 1, backgroundColor: KORVEL_MASTER.black },
  halo: { position: 'absolute', top: 0, left: 0, right: 0, height: 320, pointerEvents: 'none' },
  flatHalo: { height: 220, opacity: 0.85 },
  content: { flex: 1 },
});
