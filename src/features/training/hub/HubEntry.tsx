/*
 * Builds the first page of the training hub in one of two looks. A recognised player gets the
 * coloured frame, a title for their age group and the player's entry; everyone else gets a plain
 * page with the visitor's entry. Below that entry both looks show the same booked sessions and the
 * same card list. Choices travel up through onOpen as a view name, so the parent decides what is
 * shown next.
 */
import { useMemo } from 'react';
import { useJoueurSession, useJoueurTheme } from '@/design/joueurSession';
import { Page } from '@/design/page/Page';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import { JoueurPageFrame } from '@/kits/player/components/JoueurPageFrame';
import { OwnSessionsCard } from '../sessions/OwnSessionsCard';
import type { OwnSessions } from '../sessions/useOwnSessions';
import type { TrainHubView } from '../trainHubCards';
import { PlayerEntry } from './PlayerEntry';
import { TrainHubCardList } from './TrainHubCardList';
import { VisitorEntry } from './VisitorEntry';

/**
 * Indexed by the session's age group, so a new group needs a title here.
 */
const PLAYER_TITLES = { youth: 'Entraîne-toi', teen: 'Train Hub', adult: 'Préparation' };

/**
 * Sessions are passed in ready made and handed on to the card, so both looks show the same ones.
 */
interface Props {
  sessions: OwnSessions;
  onOpen: (view: TrainHubView) => void;
  onBack: () => void;
}

/** The ways to train, and the sessions that the player has booked. */
export function HubEntry({ sessions, onOpen, onBack }: Props) {
  const session = useJoueurSession();
  // Needs a ready theme as well as a player's session. Until both hold, the page takes the
  // visitor's look; the strict comparison turns a missing session into false.
  const isPlayer = useJoueurTheme().ready && session?.isJoueurPlayer === true;
  const colors = useThemeColors();
  // The title bar has the colour of the wash behind it.
  const washTop = session?.identity.wash[0] ?? colors.background;
  // Replaces the background alone and keeps the other theme colours. The memo keeps the same
  // object between renders; a fresh one each time would re-render the readers of the context.
  const onWash = useMemo(() => ({ ...colors, background: washTop }), [colors, washTop]);
  // isPlayer already implies a session, but the explicit test lets TypeScript treat session as
  // present in the code below.
  if (!session || !isPlayer)
    return (
      <Page title="Je veux m’entraîner" onBack={onBack}>
        <VisitorEntry onOpen={onOpen} />
        <OwnSessionsCard sessions={sessions} />
        <TrainHubCardList onOpen={onOpen} />
      </Page>
    );
  // The page is transparent so that the frame shows through it, and the context gives its children
  // the wash colour as their background.
  return (
    <JoueurPageFrame identity={session.identity} showHero={false}>
      <ShellColorsContext value={onWash}>
        <Page title={PLAYER_TITLES[session.ageGroup]} onBack={onBack} background="transparent">
          <PlayerEntry onOpen={onOpen} />
          <OwnSessionsCard sessions={sessions} />
          <TrainHubCardList onOpen={onOpen} />
        </Page>
      </ShellColorsContext>
    </JoueurPageFrame>
  );
}
