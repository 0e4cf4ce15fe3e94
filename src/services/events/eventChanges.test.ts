/*
 * Runs revise and callOff against a stored event and checks two results: the event record and the
 * pushes in the outbox. Before each test the clock stands two days ahead of the event, the
 * organizing coach is signed in, and three people are invited: a child without an answer, one who
 * comes and one who has declined. Tests that need another caller switch with run on a second
 * phone.
 */
import { inClub } from '@tests/clubs';
import { actorOf, inMinutes, storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { car, seat } from '@tests/rides';
import { until } from '@tests/until';
import { activityPayload } from '../activities/activityPayload';
import { playerActivityService } from '../activities/playerActivityService';
import { teamEventsService as service } from './teamEventsService';

const kit = startKit();
const stored = () => kit.backend.records.get('team_events/e');
/**
 * Reduces each push to recipient, title and body, so that whole outboxes can be compared with
 * plain arrays.
 */
const told = () => kit.storedIn('push_outbox').map(({ recipient_uid, title, body }) => [recipient_uid, title, body]);
/** Sunday, 14 June at 18:00, until 19:30. */
const AT_SIX = { starts_at: new Date('2026-06-14T18:00'), ends_at: new Date('2026-06-14T19:30') };

let coach: Person;
let people: { child: string; coming: string; away: string };
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.setTime('2026-06-12T10:00');
  coach = await kit.signIn('coach', inClub('lyon'));
  const child = await kit.person('player', childOf(await kit.person('parent')));
  const [coming, away] = [await kit.person('player'), await kit.person('player')];
  people = { child: child.uid, coming: coming.uid, away: away.uid };
  // The fixture covers both sides of "hasn't declined": the child and the one who comes are to be
  // told, the third is not. The car is already on its way with the child aboard, so calling off
  // has a live trip to end.
  storeEvent(kit, 'e', {
    organizer_uid: coach.uid,
    location_label: 'Stade Aubert',
    invitee_uids: Object.values(people),
    rsvps: { [people.coming]: 'yes', [people.away]: 'no' },
    carpool_slots: [car(people.coming, { trip_status: 'in_progress', passengers: [seat(people.child)] })],
    ...AT_SIX,
  });
});

describe('a revision', () => {
  it('keeps the answers, the cars and the length, and tells the new time to all who haven’t declined', async () => {
    const before = stored();
    const revision = { title: ' Séance avancée ', starts_at: new Date('2026-06-14T17:00') };
    await service.revise('e', revision, actorOf(kit, coach));
    // Spreading the earlier record makes the comparison cover the untouched fields too, answers
    // and cars among them. The start moves back by 60 minutes and the revision names no end, so
    // 19:30 becomes 18:30.
    expect(stored()).toEqual({
      ...before,
      title: 'Séance avancée',
      starts_at: new Date('2026-06-14T17:00'),
      ends_at: new Date('2026-06-14T18:30'),
      updated_at: expect.any(Date),
    });
    const body = 'dim. 14 juin, 17:00 · Lyon · Stade Aubert (au lieu de dim. 14 juin, 18:00).';
    // Sorted on both sides, since the order of the pushes doesn't matter.
    expect(told().sort()).toEqual(
      [people.child, people.coming].map(uid => [uid, 'Changement : Séance avancée', body]).sort(),
    );
    // A repeat finds no field that differs, so nothing is written and no move is noted: the count
    // stays at two.
    await service.revise('e', revision, actorOf(kit, coach));
    expect(told()).toHaveLength(2);
    // revise doesn't wait for the group's refresh, so this has to poll. There is a conversation to
    // name because one answer is yes.
    await until(() =>
      expect(kit.backend.records.get('message_threads/team__e')?.thread_title).toMatch(/Séance avancée$/),
    );
  });

  it('of a match moves the time at which the team meets, and renames the opponent on the scoreboard too', async () => {
    // The scoreboard's name differs from the event's own on purpose. Revising to "Nice" counts as
    // a change only because the comparison starts from the scoreboard's "OGC Nice".
    kit.backend.records.update('team_events/e', {
      ...{ event_type: 'friendly', opponent_name: 'Nice', meeting_at: new Date('2026-06-14T17:00') },
      live_state: { status: 'scheduled', home_score: 0, away_score: 0, opponent_name: 'OGC Nice' },
    });
    await service.revise('e', { opponent_name: 'Nice' }, actorOf(kit, coach));
    expect(stored()).toMatchObject({ opponent_name: 'Nice', live_state: { opponent_name: 'Nice', home_score: 0 } });
    // A new opponent is no reason to come at another time or place, so nobody is told.
    expect(told()).toEqual([]);
    // The start goes from 18:00 to 19:00, so the meeting time, left out here, follows from 17:00
    // to 18:00.
    await service.revise('e', { starts_at: new Date('2026-06-14T19:00') }, actorOf(kit, coach));
    expect(stored()?.meeting_at).toEqual(new Date('2026-06-14T18:00'));
    // Null clears the meeting time, whereas leaving it out would keep or shift it.
    await service.revise('e', { meeting_at: null }, actorOf(kit, coach));
    expect(stored()?.meeting_at).toBeNull();
  });

  it('tells of a new place, and of no new text', async () => {
    await service.revise('e', { title: 'Tirs', description: 'Chasubles' }, actorOf(kit, coach));
    expect(told()).toEqual([]);
    // An empty text clears the place, which is stored as null. As the time is the same, the push
    // names the old place in brackets.
    await service.revise('e', { location_label: '' }, actorOf(kit, coach));
    expect(stored()).toMatchObject({ title: 'Tirs', description: 'Chasubles', location_label: null });
    expect(told()[0]?.[2]).toBe('dim. 14 juin, 18:00 · Lyon (au lieu de Lyon · Stade Aubert).');
  });

  // With the clock at 12 June, the first start lies a day back. An invalid date needs its own
  // check, because comparisons with it are false and the other two rules would let it through.
  it.each([
    [{ starts_at: new Date('2026-06-11T18:00') }, 'Cette date est passée.'],
    [{ starts_at: new Date('soon') }, 'Date invalide.'],
    [{ ends_at: new Date('2026-06-14T17:00') }, 'La fin doit suivre le début.'],
  ])('to %j is refused', async (revision, reason) => {
    await expect(service.revise('e', revision, actorOf(kit, coach))).rejects.toThrow(reason);
    expect(stored()).toMatchObject(AT_SIX);
  });
});

describe('calling off', () => {
  it('takes a reason, tells it to all who haven’t declined, and ends the cars’ trips', async () => {
    const actor = actorOf(kit, coach);
    await expect(service.callOff('e', '  ', actor)).rejects.toThrow('Indiquez le motif');
    await service.callOff('e', ' Terrain gelé ', actor);
    expect(stored()).toMatchObject({ cancelled_at: expect.any(Date), cancellation_reason: 'Terrain gelé' });
    expect(kit.storedIn('push_outbox')).toHaveLength(2);
    expect(kit.storedIn('push_outbox')).toContainEqual(
      expect.objectContaining({
        recipient_uid: people.child,
        guardians: 'too',
        title: 'Annulé : Séance U13',
        body: 'dim. 14 juin, 18:00. Terrain gelé',
        data: expect.objectContaining({ type: 'event_called_off', eventId: 'e' }),
      }),
    );
    // The trip is closed in the same transaction that marks the event, and its last location is
    // erased.
    expect(kit.storedIn('carpool_trip_live')).toMatchObject([{ active: false, location: null }]);
  });

  it('is final: nobody answers, offers a car, reminds or prepares any more', async () => {
    const actor = actorOf(kit, coach);
    const player = await kit.phone('player');
    kit.backend.records.update('team_events/e', { invitee_uids: [player.uid] });
    await service.callOff('e', 'Orage', actor);
    const before = stored();
    // Functions, not promises, so that an attempt starts only after the one before was refused.
    // The last one gives another reason than "Orage": the same reason would pass as a retry and
    // tell people again.
    for (const attempt of [
      () => player.run(() => service.updateRsvp('e', player.uid, 'yes')),
      () => player.run(() => service.volunteerAsCarpoolDriver('e', player.uid, 'Léa')),
      () => service.sendRsvpReminders('e', actor),
      () => service.sendReminders('e'),
      () => service.markAttendance('e', player.uid, 'present', actor),
      () => service.saveLineup('e', { formation: '4-3-3', slots: [] }, actor),
      () => service.changeScore('e', 'home', 1, actor),
      () => service.revise('e', { title: 'Séance' }, actor),
      () => service.callOff('e', 'Pluie', actor),
    ])
      await expect(attempt()).rejects.toThrow('Cet événement est annulé.');
    expect(stored()).toEqual(before);
    expect(kit.storedIn('push_outbox')).toHaveLength(1);
  });

  it('is for what is still to come or under way', async () => {
    kit.setTime('2026-06-14T19:40');
    await expect(service.callOff('e', 'Orage', actorOf(kit, coach))).rejects.toThrow('Cet événement est terminé.');
    expect(told()).toEqual([]);
  });

  it('takes the event out of a journal that it had reached already', async () => {
    const player = await kit.signIn('player');
    const entry = { player_uid: player.uid, type: 'match', date: AT_SIX.starts_at, team_event_id: 'e' } as const;
    kit.backend.records.set('player_activities/event', {
      ...activityPayload({ ...entry, duration_min: 90, source: 'team_event' }),
      created_at: new Date(),
    });
    const attendance_marks = { [player.uid]: 'present' };
    // Marks the event as called off directly in the store, with the player present, so only the
    // journal's own handling is tested.
    kit.backend.records.update('team_events/e', {
      invitee_uids: [player.uid],
      attendance_marks,
      cancelled_at: new Date(),
    });
    kit.setTime('2026-06-14T19:00');
    const history = await service.listParticipationHistory(player.uid);
    // The result is 0 although an entry disappears: removals aren't counted.
    expect(await playerActivityService.syncFromTeamEvents(player.uid, history)).toBe(0);
    expect(kit.storedIn('player_activities')).toEqual([]);
  });
});

it('is for the organizer, and for colleagues who are checked unless the organizer isn’t', async () => {
  const unchecked = await kit.phone('coach', { ...inClub('lyon'), is_verified: false });
  const [colleague, rival] = [await kit.phone('coach', inClub('lyon')), await kit.phone('coach', inClub('paris'))];
  const reviseAs = (person: typeof rival) =>
    person.run(() => service.revise('e', { starts_at: inMinutes(60, AT_SIX.starts_at) }, actorOf(kit, person)));
  // The rival from another club already fails the check on managing the event. The unchecked coach
  // of the same club passes that one, and is stopped because the organizer is checked.
  await expect(reviseAs(rival)).rejects.toThrow('Action réservée à l’organisateur');
  await expect(reviseAs(unchecked)).rejects.toThrow('seul un membre vérifié peut le modifier ou l’annuler');
  // The organizer's standing is read at the time of the change, so the very call that was refused
  // now succeeds.
  kit.changeAccount(coach.uid, { is_verified: false });
  await reviseAs(unchecked);
  await colleague.run(() => service.callOff('e', 'Orage', actorOf(kit, colleague)));
  // One push for the new time and one for the calling off: organizers are told when somebody else
  // changes their event.
  expect(told().filter(([uid]) => uid === coach.uid)).toHaveLength(2);
});
