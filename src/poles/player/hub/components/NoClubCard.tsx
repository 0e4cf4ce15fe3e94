import type { User } from '@/core/records/user';
import { loadedValue } from '@/core/useLatest';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { usePlayerAgeGroup } from '@/kits/player/identity/usePlayerAgeGroup';
import { CLUB_COPY, statusText } from '../../squad/clubCopy';
import { useOwnClub } from '../../squad/useOwnClub';

/** The first step of a player without a club. It also says that a request or an invitation waits. */
export function NoClubCard({ profile, onJoin }: { profile: User; onJoin: () => void }) {
  const copy = CLUB_COPY[usePlayerAgeGroup(profile)];
  const known = loadedValue(useOwnClub(profile));
  return (
    <JoueurSectionCard quest kicker={copy.caption} title={known ? statusText(known.membership) : copy.title}>
      <JoueurActionRow primary={copy.join} onPrimary={onJoin} />
    </JoueurSectionCard>
  );
}
