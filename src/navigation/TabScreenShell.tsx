import { type ComponentProps, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppStatChips, type StatChip } from '@/design/AppStatChips';
import { useJoueurSession } from '@/design/joueurSession';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { ShellHeaderContext } from '@/design/page/shellHeader';
import type { ImmersiveMood } from '@/design/pitch/moods';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { AuroraHeader } from '@/design/shell/AuroraHeader';
import { PlayerHead, PlayerSkin } from '@/design/shell/PlayerSkin';
import { lateComponent } from './lateComponent';
import { isJoueurReady, useJoueurSecondaryTabBack } from './useJoueurSecondaryTabBack';

// A decoration, so no first screen waits for it.
const atmosphereScene = lateComponent(
  async () => (await import('@/design/pitch/ImmersiveAtmosphere')).ImmersiveAtmosphere,
);

export interface TabScreenShellProps {
  title: string;
  /** Above the title; for a player, in place of the name of their universe. */
  caption?: string;
  subtitle?: string;
  /** For a player it takes the place of the back button that secondary tabs get by themselves. */
  left?: ReactNode;
  right?: ReactNode;
  stats?: readonly StatChip[];
  /** A fainter halo. Like `immersive` and `atmosphere`, it has no effect on the players' skin. */
  flat?: boolean;
  /** Plain black, unless there is an atmosphere. */
  immersive?: boolean;
  atmosphere?: ImmersiveMood;
  /** For a screen that stands inside another shell, or draws its own header. */
  hideHeader?: boolean;
  /**
   * True uses the players' skin in any player session, false never does; by default the session
   * decides.
   */
  joueurUniverse?: boolean;
  hideWorldScene?: boolean;
  children?: ReactNode;
}

/** Apart from the shell, because it renders again with every switch of tabs. */
function PlayerTabHead({ back, ...head }: ComponentProps<typeof PlayerHead>) {
  const { showBack, onBack } = useJoueurSecondaryTabBack();
  return <PlayerHead {...head} back={back || (showBack && <ScreenBackButton onPress={onBack} />)} />;
}

/**
 * The frame of a tab screen: its background, its header, and a body that takes the rest of the
 * height. In a low window the header keeps only its title and its buttons.
 */
export function TabScreenShell(props: TabScreenShellProps) {
  const { title, caption, subtitle, left, right, stats = [], flat, immersive, atmosphere, hideHeader } = props;
  const { joueurUniverse, hideWorldScene = true, children } = props;
  const session = useJoueurSession();
  const isLow = useIsLowWindow();
  const ShellHeader = useContext(ShellHeaderContext);
  const Header = ShellHeader ?? AuroraHeader;
  const { Component: Atmosphere } = atmosphereScene.useArrival(atmosphere !== undefined && !ShellHeader);
  const footer = stats.length > 0 ? <AppStatChips items={stats} /> : undefined;
  const header = isLow ? { title, right } : { title, subtitle, right, footer };
  const body = <View style={styles.body}>{children}</View>;

  if (session && (joueurUniverse ?? isJoueurReady(session))) {
    return (
      <PlayerSkin identity={session.identity}>
        {!hideHeader && (
          <PlayerTabHead
            {...header}
            identity={session.identity}
            caption={caption ?? session.universeLabel.short}
            back={left}
            showWorldScene={!hideWorldScene}
            compact={isLow}
          />
        )}
        {body}
      </PlayerSkin>
    );
  }
  return (
    <KorvelScreenCanvas
      clear={ShellHeader !== undefined}
      flat={Boolean(flat || atmosphere || hideHeader)}
      immersive={immersive && !atmosphere}
    >
      {atmosphere && !ShellHeader && Atmosphere && <Atmosphere mood={atmosphere} />}
      {!hideHeader && <Header {...header} eyebrow={isLow ? undefined : caption} left={left} />}
      {body}
    </KorvelScreenCanvas>
  );
}

const styles = StyleSheet.create({ body: { flex: 1, minHeight: 0, zIndex: 1 } });
