/*
 * Wraps a universe's content in the identity provider, the arcade shell and a scrolling column.
 * The provider is outermost, so the shell and the children can all read the identity. The pop sits
 * beside the scroll rather than in it, so it doesn't move with the content.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { type PullToRefresh, RefreshableScroll } from '@/design/list/RefreshableScroll';
import { JoueurIdentityProvider } from '@/kits/player/components/JoueurIdentityProvider';
import { JoueurArcadeShell } from '@/kits/player/scene/JoueurArcadeShell';
import { JoueurScorePop } from '@/kits/player/scene/JoueurScorePop';

interface Props extends Partial<PullToRefresh> {
  identity: JoueurPageIdentity;
  liveLabel: string;
  /**
   * Undefined hides the pop; it is required so that each universe has to pass its state on.
   */
  popText: string | undefined;
  /** The player's accent by default. */
  popColour?: string;
  onBack?: () => void;
  children: ReactNode;
}

/** What the three universes share: the game's shell, the rewards that pop up, and the column that scrolls. */
export function UniverseFrame({ identity, liveLabel, popText, popColour, onBack, children, ...pull }: Props) {
  // Tints the scroll, and the pop when no popColour is given. Props not named above gather in pull
  // and are spread first, so the scroll's fixed settings win over them.
  const { accent } = useJoueurTheme();
  return (
    <JoueurIdentityProvider identity={identity}>
      <JoueurArcadeShell identity={identity} liveLabel={liveLabel} onBack={onBack}>
        <JoueurScorePop text={popText} color={popColour ?? accent} visible={popText !== undefined} />
        <RefreshableScroll
          {...pull}
          tint={accent}
          button="none"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.column}
        >
          {children}
        </RefreshableScroll>
      </JoueurArcadeShell>
    </JoueurIdentityProvider>
  );
}

const styles = StyleSheet.create({ column: { gap: 14 } });
