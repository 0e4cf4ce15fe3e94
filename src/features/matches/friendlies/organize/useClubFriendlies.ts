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
import { awaitedAnswer, matchesOfSection, type OrganizeSectionId } from './organizeRules';

export interface CounterTexts {
  date: string;
  time: string;
  place: string;
}

export function useClubFriendlies() {
  const { profile } = useAuth();
  const clubId = profile ? clubIdOf(profile) : '';
  const { acceptMatch, declineMatch, counterPropose } = useMatchActions(profile);
  const command = useCommand();

  const source = useLive(friendlyMatchesService.followForClub, clubId);
  const all = loadedValue(source) ?? [];
  const reload = () => void source.reload();
  const [section, setSection] = useState<OrganizeSectionId>('received');

  const [counteredId, setCounteredId] = useState<string>();
  // The form closes once the match is answered another way, as there is nothing left to counter.
  const countered = all.find(match => match.id === counteredId && awaitedAnswer(match, clubId) === 'invitation');
  const closeCounter = () => setCounteredId(undefined);

  async function sendCounter(match: FriendlyMatch, texts: CounterTexts) {
    const date = parseFrenchDate(texts.date);
    if (!date) return; // the form already shows the error
    const time_label = texts.time.trim() || USUAL_KICK_OFF;
    const message = `Le club adverse propose le ${texts.date.trim()} à ${time_label}.`;
    await counterPropose(match, { date, time_label, city: texts.place.trim(), message }, () => {
      closeCounter();
      reload();
    });
  }

  function actionsOf(match: FriendlyMatch): Action[] {
    const awaited = awaitedAnswer(match, clubId);
    if (!awaited || !profile || !actsForOwnClub(profile)) return [];
    const accept = {
      primary: true,
      ...cardButton(command, { row: match.id, action: 'accept' }, () => acceptMatch(match, reload)),
    };
    const decline = {
      label: 'Refuser',
      ...cardButton(command, { row: match.id, action: 'decline' }, () => declineMatch(match, reload)),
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
    matches: matchesOfSection(all, section, clubId),
    actionsOf,
    countered,
    counterButton: (match: FriendlyMatch, texts: CounterTexts) =>
      cardButton(command, { row: match.id, action: 'counter' }, () => sendCounter(match, texts)),
    closeCounter,
  };
}
