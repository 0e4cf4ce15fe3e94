/*
 * Wraps the pages of the match home in a header, a background and the players' skin. The session
 * and the role decide between game mode, a flat club layout and the full layout, and the hook that
 * decides is exported so that other components can follow the same choice. Embedded, only the skin
 * and a filling view remain.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isClubRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { useJoueurSession } from '@/design/joueurSession';
import { useTranslation } from '@/i18n/LocaleProvider';
import { JoueurMatchSkinProvider } from '@/kits/match/matchSkin';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { isJoueurReady } from '@/navigation/useJoueurSecondaryTabBack';

const GAME_HEADERS: Record<JoueurAgeGroup, { title: string; subtitle: string }> = {
  youth: { title: 'Arena', subtitle: 'Calendrier · Convocs · En direct — joue ta semaine.' },
  teen: { title: 'Centre match', subtitle: 'Convocs, stats, missions terrain.' },
  adult: { title: 'Centre Match', subtitle: 'Calendrier · En direct · Championnat.' },
};

/** Game mode is the players' reduced home. A flat layout has neither atmosphere nor hero card. */
export function useHomeLayout() {
  const gameMode = isJoueurReady(useJoueurSession());
  const isClub = isClubRole(useAuth().profile?.role);
  // A club outside game mode is flat too, but keeps the translated header and the ordinary skin.
  return { gameMode, isFlat: gameMode || isClub };
}

interface Props {
  /**
   * Leaves out the shell, and with it the title, the subtitle and the week's count.
   */
  embedded?: boolean;
  /** The calendar's items in the seven days from today. */
  weekCount?: number;
  children?: ReactNode;
}

/** The background, the header and the skin of the match home. */
export function MatchHomeFrame({ embedded, weekCount = 0, children }: Props) {
  const { t } = useTranslation();
  // The fallback also covers the time before there is a session. The group matters only in game
  // mode.
  const ageGroup = useJoueurSession()?.ageGroup ?? 'adult';
  const { gameMode, isFlat } = useHomeLayout();
  // The provider is present in both modes and merely switched, so it doesn't remount the pages
  // itself when the mode changes.
  const body = <JoueurMatchSkinProvider enabled={gameMode}>{children}</JoueurMatchSkinProvider>;
  if (embedded) return <View style={styles.fill}>{body}</View>;

  const header = gameMode
    ? { caption: 'Matchs', ...GAME_HEADERS[ageGroup] }
    : { caption: t('matchs.caption'), title: t('matchs.title'), subtitle: t('matchs.subtitle') };
  // The subtitle must follow the spread header to replace it. In a flat layout, a count of 13
  // gives "13 rendez-vous cette semaine", while 0 keeps the header's own words.
  return (
    <TabScreenShell
      {...header}
      subtitle={isFlat && weekCount > 0 ? `${weekCount} rendez-vous cette semaine` : header.subtitle}
      flat={isFlat}
      atmosphere={isFlat ? undefined : 'dynamic_competitive'}
      joueurUniverse={gameMode}
      hideWorldScene
    >
      {body}
    </TabScreenShell>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, minHeight: 0 } });
