import { useState } from 'react';
import { parseFrenchDate } from '@/core/parse';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { actsForOwnClub } from '@/services/friendlies/friendlyRules';
import { USUAL_KICK_OFF } from '../friendlyLabels';
import { type Action, cardButton } from '../page/ActionBtn';
import { useMatchActions } from '../useMatchActions';
import { useNextSteps } from '../useNextSteps';
import { awaitedAnswer, matchesOfSection, type OrganizeSectionId } from './organizeRules';

export interface CounterTexts {
  date: string;
  time: string;
  place: string;
}

/** `openedId` is the match that a notice is about. It is shown alone until the user chooses a section. */
export function useClubFriendlies(openedId?: string) {
  const { profile } = useAuth();
  const clubId = profile ? clubIdOf(profile) : '';
  const actions = useMatchActions(profile);
  const command = useCommand();

  const source = useLive(friendlyMatchesService.followForClub, clubId);
  const all = loadedValue(source) ?? [];
  const opened = all.find(({ id }) => id === openedId);
  const [chosen, setSection] = useState<OrganizeSectionId>();
  const section = chosen ?? (opened ? undefined : 'received');
  const { nextSteps, reload } = useNextSteps(profile, clubId, actions, source.reload);

  const [counteredId, setCounteredId] = useState<string>();
  // The form closes once the match is answered another way, as there is nothing left to counter.
  const countered = all.find(match => match.id === counteredId && awaitedAnswer(match, clubId) === 'invitation');
  const closeCounter = () => setCounteredId(undefined);

  async function sendCounter(match: FriendlyMatch, texts: CounterTexts) {
    const date = parseFrenchDate(texts.date);
    if (!date) return; // the form already shows the error
    const time_label = texts.time.trim() || USUAL_KICK_OFF;
    const message = `Le club adverse propose le ${texts.date.trim()} à ${time_label}.`;
    await actions.counterPropose(match, { date, time_label, city: texts.place.trim(), message }, () => {
      closeCounter();
      reload();
    });
  }

  function actionsOf(match: FriendlyMatch): Action[] {
    const awaited = awaitedAnswer(match, clubId);
    if (!profile || !actsForOwnClub(profile)) return [];
    if (!awaited)
      return nextSteps(match).map(({ id, run, ...button }) => ({
        ...button,
        ...cardButton(command, { row: match.id, action: id }, run),
      }));
    const accept = {
      primary: true,
      ...cardButton(command, { row: match.id, action: 'accept' }, () => actions.acceptMatch(match, reload)),
    };
    const decline = {
      label: 'Refuser',
      ...cardButton(command, { row: match.id, action: 'decline' }, () => actions.declineMatch(match, reload)),
    };
    if (awaited === 'counterProposal') return [{ label: 'Accepter la contre-proposition', ...accept }, decline];
    const counter = { label: 'Autre date', disabled: accept.disabled, onPress: () => setCounteredId(match.id) };
    return [{ label: 'Accepter', ...accept }, decline, counter];
  }

  return {
    clubId,
    source,
    section,
    setSection,
    matches: section ? matchesOfSection(all, section, clubId) : opened ? [opened] : [],
    actionsOf,
    countered,
    counterButton: (match: FriendlyMatch, texts: CounterTexts) =>
      cardButton(command, { row: match.id, action: 'counter' }, () => sendCounter(match, texts)),
    closeCounter,
  };
}
