/*
 * Gathers what the opponent card needs and passes it to buildOpponentMatchDaySheet, which derives
 * the texts. The club's begun matches and the coach's notes are read separately, so the sheet can
 * be built before either has arrived.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadedValue, useLatest } from '@/core/useLatest';
import { teamEventsService } from '@/services/events/teamEventsService';
import { matchTalkService } from '@/services/tactics/matchTalkService';
import { buildOpponentMatchDaySheet } from './opponentSheet';

const CLUB_MATCHES = 80;

/**
 * An event without a club arrives here as '', which gives an empty list without calling the
 * service.
 */
const readClubMatches = async (clubId: string) =>
  clubId ? teamEventsService.listBegunMatchesOfClub(clubId, CLUB_MATCHES) : [];

const readCoachNotes = async (id: string, club_id: string, isWanted: boolean) =>
  isWanted ? (await matchTalkService.getForEvent({ id, club_id }))?.opponent_notes : undefined;

/** A failed read leaves the event alone to tell of the opponent. */
export function useOpponentSheet(event: TeamEvent, showCoachNotes: boolean) {
  const clubId = event.club_id ?? '';
  const clubEvents = loadedValue(useLatest(readClubMatches, clubId)) ?? [];
  const coachNotes = loadedValue(useLatest(readCoachNotes, event.id, clubId, showCoachNotes));
  return buildOpponentMatchDaySheet({ event, clubEvents, coachNotes });
}
