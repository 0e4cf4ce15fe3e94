import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useTabCommands } from '@/navigation/tabNavigation';
import { teamEventsService } from '@/services/events/teamEventsService';
import { actsForOwnClub, canCancel } from '@/services/friendlies/friendlyRules';
import type { MatchActions } from './useMatchActions';

const MOST_FRIENDLIES = 60;

/** The club's convocations to friendlies that are to come: the event's id, by that of the match. */
async function readConvocations(clubId: string): Promise<ReadonlyMap<string | undefined, string>> {
  const events = clubId ? await teamEventsService.listNextOfClub(clubId, MOST_FRIENDLIES, ['friendly']) : [];
  return new Map(events.map(({ friendly_match_id, id }) => [friendly_match_id, id]));
}

export interface NextStep {
  id: 'convoke' | 'open' | 'cancel';
  label: string;
  primary?: boolean;
  run: () => Promise<void>;
}

/**
 * What a club does about its friendlies besides answering them: it convokes its players to a confirmed one, which the
 * other club may have done for it, or calls the match off.
 */
export function useNextSteps(
  profile: User | undefined,
  clubId: string,
  { convokePlayers, cancelMatch }: MatchActions,
  reloadMatches: () => void,
) {
  const { openMatchs } = useTabCommands();
  const mayAct = profile !== undefined && actsForOwnClub(profile);
  const source = useLatest(readConvocations, mayAct ? clubId : '');
  const convocations = loadedValue(source);
  /** After each command: an acceptance convokes the players of both clubs. */
  function reload(): void {
    reloadMatches();
    void source.reload();
  }

  function convocationOf(match: FriendlyMatch): NextStep[] {
    const eventId = convocations?.get(match.id);
    if (eventId) return [{ id: 'open', label: 'Convocation', run: async () => openMatchs({ eventId }) }];
    const convoke = () => convokePlayers(match, reload);
    // Also when they couldn't be read: whoever is convoked already isn't convoked again.
    return source.status === 'loading' ? [] : [{ id: 'convoke', label: 'Convoquer', primary: true, run: convoke }];
  }

  function nextSteps(match: FriendlyMatch): NextStep[] {
    if (!mayAct || !canCancel(match, clubId)) return [];
    const cancel: NextStep = { id: 'cancel', label: 'Annuler', run: () => cancelMatch(match, reload) };
    return match.status === 'ACCEPTED' ? [...convocationOf(match), cancel] : [cancel];
  }
  return { nextSteps, reload };
}
