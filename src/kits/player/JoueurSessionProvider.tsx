import type { PropsWithChildren } from 'react';
import { isJoueurPolePlayer } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { lazyScreens } from '@/navigation/lazyScreens';

const { PlayerSessionHolder } = lazyScreens(() => import('./identity/PlayerSessionHolder'));

/** Only players have a session. Guests and the other roles pass through, and never fetch its tables. */
export const JoueurSessionProvider = ({ profile, children }: PropsWithChildren<{ profile: User | undefined }>) =>
  profile && isJoueurPolePlayer(profile) ? (
    <PlayerSessionHolder user={profile}>{children}</PlayerSessionHolder>
  ) : (
    children
  );
