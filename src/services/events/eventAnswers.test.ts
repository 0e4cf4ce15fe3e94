/*
 * Runs the answering service against the backend and phones that the test kit supplies, and judges
 * commands by the records they leave or the error they raise. A test stores people and an event,
 * acts as one of them, then reads back the event, its conversation, the journals and the outgoing
 * messages. An answer is stored in a transaction first, and the conversation, journal and notices
 * follow it, so some tests make a later step fail and check what still stands.
 */
import { inClub, storeTeam } from '@tests/clubs';
import { actorOf, inMinutes, storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { clubChildOf } from '@tests/rides';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { DAY_MS } from '@/core/time';
import { parentPortalService } from '../guardians/parentPortalService';
import { teamEventsService as service } from './teamEventsService';

const kit = startKit();
/**
 * A function, because the record has to be read again after each command to show what that command
 * wrote.
 */
const event = () => kit.backend.records.get('team_events/e');
const thread = () => kit.backend.records.get('message_threads/team__e');
const begun = { starts_at: inMinutes(-10) };

/**
 * The texts are written out instead of imported from the access rules, so a reworded message fails
 * here.
 */
const NOT_INVITED = 'Vous n’êtes pas convoqué à cet événement.';
const NOT_STAFF = 'Action réservée à l’organisateur ou au staff du club.';
const LOCKED = 'Le rapport de match est verrouillé.';
const FULL = 'Places complètes pour cette détection.';

/**
 * Steps that run under bestEffort report their failure to console.warn instead of throwing. The
 * spy keeps the output quiet and lets a test assert that such a failure did or didn't happen.
 */
let warn: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});

describe('an answer', () => {
  it('joins the conversation and the journal with a yes, and neither with a no', async () => {
    const { uid } = await kit.signIn('player');
    // The finalised report doesn't stop players who answer for themselves; the lock holds for the
    // staff, as the late reports further down show.
    storeEvent(kit, 'e', { invitee_uids: [uid], ...begun, match_report_finalized_at: new Date() });
    // The blank reason is trimmed to nothing, but since a reason was passed at all, the note is
    // written as null instead of being left as it was.
    await service.updateRsvpWithReason('e', uid, 'no', '   ');
    expect(event()).toMatchObject({ rsvps: { [uid]: 'no' }, rsvp_notes: { [uid]: null }, invitee_uids: [uid] });
    expect([thread(), kit.storedIn('player_activities')]).toEqual([undefined, []]);
    await service.updateRsvp('e', uid, 'yes');
    expect(thread()).toMatchObject({ participant_ids: ['organizer', uid] });
    expect(kit.storedIn('player_activities')).toMatchObject([{ player_uid: uid, team_event_id: 'e' }]);
  });

  it('stands when its conversation fails, which is reported', async () => {
    const { uid } = await kit.signIn('player');
    storeEvent(kit, 'e', { invitee_uids: [uid], ...begun });
    // The answer is committed before the conversation is joined, so it survives this failure. The
    // journal comes after the conversation and is never reached, which is why it stays empty
    // although the answer was a yes.
    kit.failWrite('message_threads');
    await expect(service.updateRsvp('e', uid, 'yes')).rejects.toThrow('Accès refusé');
    expect([event()?.rsvps, kit.storedIn('player_activities')]).toEqual([{ [uid]: 'yes' }, []]);
  });

  it('succeeds when only the journal fails', async () => {
    const { uid } = await kit.signIn('player');
    storeEvent(kit, 'e', { invitee_uids: [uid], ...begun });
    // Here the conversation works and the last step fails. That step runs under bestEffort, so the
    // command still resolves and the error surfaces as a warning.
    kit.failWrite('player_activities');
    await service.updateRsvp('e', uid, 'yes');
    expect(warn).toHaveBeenCalledWith('[teamEvents] syncPlayerActivityFromEvent:', expect.any(Error));
  });

  // Belonging to the club isn't enough to answer, because the right comes from the invitation and
  // not from the club.
  it.each([
    ['a stranger', {}, 'e', NOT_INVITED],
    ['a player of the club who is not invited', inClub('lyon'), 'e', NOT_INVITED],
    ['anybody, to an event that is gone', {}, 'gone', 'Événement introuvable'],
  ])('is refused from %s', async (_, person, eventId, text) => {
    const { uid } = await kit.signIn('player', person);
    storeEvent(kit, 'e');
    await expect(service.updateRsvp(eventId, uid, 'yes')).rejects.toThrow(text);
  });

  it('comes from a child’s own parent, and from no other parent or team-mate', async () => {
    const [parent, otherParent, mate] = [
      await kit.phone('parent'),
      await kit.phone('parent'),
      await kit.phone('player'),
    ];
    const [child, otherChild] = [
      await kit.person('player', childOf(parent)),
      await kit.person('player', childOf(otherParent)),
    ];
    storeEvent(kit, 'e', { invitee_uids: [child.uid, otherChild.uid, mate.uid], ...begun });
    // This parent first answers for their own child with success, so the refusal below is due to
    // the other child and not to the parent's account.
    await otherParent.run(() => service.updateRsvp('e', otherChild.uid, 'no'));
    const answer = () => service.updateRsvpWithReason('e', child.uid, 'yes', ' Par le parent ');
    // All three children are invited, so it isn't the invitation that fails for the other parent
    // and the team-mate, but the check of who may speak for this child.
    for (const stranger of [otherParent, mate])
      await expect(stranger.run(answer)).rejects.toThrow('Seuls le joueur, son tuteur ou le staff');
    await parent.run(answer);
    expect(event()).toMatchObject({ rsvps: { [child.uid]: 'yes' }, rsvp_notes: { [child.uid]: 'Par le parent' } });
    expect(kit.storedIn('player_activities')).toMatchObject([{ player_uid: child.uid }]);
  });

  it('is kept for each player of a squad that answers in the same second', async () => {
    const squad = await Promise.all(Array.from({ length: 6 }, () => kit.phone('player')));
    storeEvent(kit, 'e', { invitee_uids: squad.map(({ uid }) => uid) });
    // Six transactions change the same record at once. Each writes just its own entry under rsvps,
    // and one that meets a conflict is run again, so no player's answer overwrites another's.
    await Promise.all(squad.map(({ uid, run }) => run(() => service.updateRsvp('e', uid, 'yes'))));
    expect(event()?.rsvps).toEqual(Object.fromEntries(squad.map(({ uid }) => [uid, 'yes'])));
  }, 60_000);
});

describe('a child’s own answer', () => {
  const family = async () => {
    const parent = await kit.phone('parent');
    return { parent, child: await kit.phone('player', { ...childOf(parent), display_name: 'Léa' }) };
  };
  // A push to guardians still carries the child's uid as recipient, so the guardians field is what
  // tells it apart from a push to the child.
  const toGuardians = () => kit.storedIn('push_outbox').filter(({ guardians }) => guardians === 'only');

  // The two types keep a minor's note in different places: on the event for a training, in
  // detection_notes for a detection day. The guardian's answer has to be recognised from either.
  it.each(['training', 'detection'])(
    'is told to the guardians whose answer it replaces, once (%s)',
    async event_type => {
      const { parent, child } = await family();
      storeEvent(kit, 'e', { event_type, invitee_uids: [child.uid] });
      const answer = (given: RsvpAnswer) => child.run(() => service.updateRsvp('e', child.uid, given));
      // The child's first answer replaces nothing, as the one before it is still pending.
      await answer('maybe');
      await parent.run(() => parentPortalService.updateChildRsvp(child.uid, 'e', 'yes', { childName: 'Léa' }));
      // This equals the parent's yes, so nobody is told, and the note that marks the answer as the
      // guardian's stays for the next change.
      await answer('yes');
      expect(toGuardians()).toEqual([]);
      // The yes becomes a no while the guardian's note is there, so a notice goes out and the note
      // is cleared. The maybe that follows finds no such note and stays silent, which leaves one
      // notice in total.
      await answer('no');
      await answer('maybe');
      expect(toGuardians()).toMatchObject([
        {
          recipient_uid: child.uid,
          title: 'Réponse changée : Séance U13',
          body: expect.stringMatching(/^Léa a répondu « Absent » \(votre réponse : « Présent »\)/),
        },
      ]);
      const shown = await child.run(() => service.getById('e'));
      expect(shown?.rsvp_notes).toEqual({});
    },
  );
});

describe('a detection day', () => {
  const storeDay = (max_participants: number, rsvps: Record<string, string>) =>
    storeEvent(kit, 'e', { event_type: 'detection', max_participants, rsvps, invitee_uids: Object.keys(rsvps) });

  it('gives its last place to one of two who ask at once', async () => {
    // Of the two stored answers the no takes no place, so one of the two places is free for the
    // two phones.
    storeDay(2, { first: 'yes', absent: 'no' });
    const phones = [await kit.phone('player'), await kit.phone('player')];
    // Waits for both outcomes, whichever phone wins; Promise.all would stop at the first refusal.
    const outcomes = await Promise.allSettled(
      phones.map(({ uid, run }) => run(() => service.updateRsvp('e', uid, 'yes'))),
    );
    expect(outcomes.flatMap(outcome => (outcome.status === 'rejected' ? [outcome.reason.message] : []))).toEqual([
      FULL,
    ]);
    // The two stored invitees and the winner. The refused player isn't added, since the capacity
    // check throws before any field is returned for writing.
    expect(event()?.invitee_uids).toHaveLength(3);
  });

  it('is full on every road, but not for those who hold a place', async () => {
    const [holder, late, coach] = [
      await kit.phone('player'),
      await kit.phone('player'),
      await kit.phone('coach', inClub('lyon')),
    ];
    // A late answer counts as coming, so the holder fills the single place without having said
    // yes.
    storeDay(1, { [holder.uid]: 'late_unknown' });
    // Each road sets an answer that counts as coming and meets the same capacity check, the
    // staff's included. They are kept as functions so that one starts after the last was refused.
    for (const road of [
      () => late.run(() => service.updateRsvp('e', late.uid, 'yes')),
      () => late.run(() => service.updateRsvpWithReason('e', late.uid, 'yes')),
      () => late.run(() => service.reportLate('e', late.uid, 'under_10')),
      () => coach.run(() => service.updateRsvpAsStaff('e', late.uid, 'yes', actorOf(kit, coach))),
    ])
      await expect(road()).rejects.toThrow(FULL);
    // A maybe takes no place, so it is accepted on a full day. The holder may also go from late to
    // yes, because the place is already theirs.
    await late.run(() => service.updateRsvp('e', late.uid, 'maybe'));
    await holder.run(() => service.updateRsvp('e', holder.uid, 'yes'));
    expect(event()?.rsvps).toEqual({ [holder.uid]: 'yes', [late.uid]: 'maybe' });
  });

  it('has room for everybody without a limit', async () => {
    const { uid } = await kit.signIn('player');
    // A maximum of 0 means no limit, not a day without places.
    storeDay(0, { first: 'yes' });
    await service.updateRsvp('e', uid, 'yes');
    expect(event()?.invitee_uids).toEqual(['first', uid]);
  });
});

describe('a late report', () => {
  it('is the answer, and reaches the coaches, the office and the organizer of an event without a team', async () => {
    const staff = [
      await kit.person('coach', inClub('lyon')),
      await kit.person('club', inClub('lyon')),
      await kit.person('organizer'),
    ];
    // A coach of another club, who must be missing from the lists of people told below.
    await kit.person('coach', inClub('paris'));
    const { uid } = await kit.signIn('player', inClub('lyon'));
    // The third person has no club and is told solely as the organizer.
    storeEvent(kit, 'e', { invitee_uids: [uid], organizer_uid: staff[2]?.uid });
    await service.reportLate('e', uid, 'unknown');
    expect(event()).toMatchObject({
      rsvps: { [uid]: 'late_unknown' },
      rsvp_notes: { [uid]: 'Retard signalé · un retard (durée inconnue)' },
    });
    // No name is passed with the report, so the text speaks of « Un joueur ».
    const body = 'Un joueur sera en retard (un retard (durée inconnue)) pour Entraînement · Séance U13.';
    // Both sides are sorted because the order in which staff are told doesn't matter. As the lists
    // must be equal, a person told twice would fail the test.
    const told = staff.map(person => person.uid).sort();
    const pushes = kit.storedIn('push_outbox');
    expect(pushes.map(({ recipient_uid }) => recipient_uid).sort()).toEqual(told);
    expect(pushes[0]).toMatchObject({ title: '⏰ Retard signalé', body, data: { type: 'player_late', eventId: 'e' } });
    expect(kit.notifications.shown).toEqual([]);
    const inbox = kit.storedIn('staff_notifications');
    expect(inbox.map(({ recipient_uid }) => recipient_uid).sort()).toEqual(told);
    expect(inbox[0]).toMatchObject({ type: 'player_late', title: 'Retard signalé', body, player_uid: uid });
  });

  it('reaches only the team’s own coaches and the organizer, from a parent too', async () => {
    const parent = await kit.signIn('parent');
    const { uid } = await kit.person('player', childOf(parent));
    const [coach, organizer] = [await kit.person('coach', inClub('lyon')), await kit.person('coach', inClub('lyon'))];
    // With a team on the event the club's office is left out, unlike in the test before.
    await kit.person('club', inClub('lyon'));
    // The organizer is also one of the team's coaches, and must still get a single push and a
    // single inbox entry.
    storeTeam(kit, 'u13', 'lyon', { coach_uids: [coach.uid, organizer.uid] });
    storeEvent(kit, 'e', { invitee_uids: [uid], organizer_uid: organizer.uid, team_id: 'u13' });
    const report = { reportedByParent: true, playerName: 'Léa' };
    expect(await service.reportLate('e', uid, 'under_10', report)).toEqual({ isStored: true, isStaffTold: true });
    for (const box of ['push_outbox', 'staff_notifications'])
      expect(
        kit
          .storedIn(box)
          .map(({ recipient_uid }) => recipient_uid)
          .sort(),
      ).toEqual([coach.uid, organizer.uid].sort());
  });

  it('of a pickup leaves the answer and its reason alone', async () => {
    const parent = await kit.signIn('parent');
    const [{ uid }, coach] = [await kit.person('player', childOf(parent)), await kit.person('coach')];
    // The coach belongs to no club here, so being the organizer is the reason they hear of the
    // pickup.
    storeEvent(kit, 'e', {
      invitee_uids: [uid],
      organizer_uid: coach.uid,
      rsvps: { [uid]: 'yes' },
      rsvp_notes: { [uid]: 'À vélo' },
    });
    expect(
      await service.reportLate('e', uid, 'over_10', { lateKind: 'pickup', playerName: 'Léa', note: ' Bouchon ' }),
    ).toEqual({ isStored: true, isStaffTold: true });
    // The pickup has a key of its own beside the player's, so « À vélo » and the yes survive. The
    // note is trimmed before it is added to the text.
    expect(event()).toMatchObject({
      rsvps: { [uid]: 'yes' },
      rsvp_notes: {
        [uid]: 'À vélo',
        [`${uid}__pickup`]: 'Récupération signalée par le parent de Léa · 10 min ou plus de retard · Bouchon',
      },
    });
    expect(kit.storedIn('staff_notifications')).toMatchObject([
      {
        recipient_uid: coach.uid,
        type: 'parent_pickup_late',
        body: 'Le parent de Léa sera en retard (10 min ou plus de retard) pour récupérer après Entraînement · Séance U13.',
      },
    ]);
  });

  // Either the event doesn't exist, or it does but the signed-in parent isn't the child's. A
  // pickup report that can't be stored resolves with two false flags, where a refused late arrival
  // rejects.
  it.each(['gone', 'e'])('of a pickup tells nobody and says so, where it can’t be stored (%s)', async eventId => {
    const [stranger, child, coach] = [
      await kit.signIn('parent'),
      await kit.person('player'),
      await kit.person('coach'),
    ];
    // The stranger is invited too, which gives no right to speak for the child.
    storeEvent(kit, 'e', { invitee_uids: [child.uid, stranger.uid], organizer_uid: coach.uid });
    const outcome = await service.reportLate(eventId, child.uid, 'under_10', { lateKind: 'pickup' });
    expect(outcome).toEqual({ isStored: false, isStaffTold: false });
    expect([event()?.rsvp_notes, kit.storedIn('staff_notifications'), kit.storedIn('push_outbox')]).toEqual([
      {},
      [],
      [],
    ]);
  });

  it('is taken from the staff too, until the report is finalised', async () => {
    await kit.signIn('coach', inClub('lyon'));
    const { uid } = await kit.person('player');
    storeEvent(kit, 'e', { invitee_uids: [uid] });
    await service.reportLate('e', uid, 'under_10');
    // Set directly in the backend, so the same coach and player meet the lock on the second
    // report; the first one stays stored.
    kit.backend.records.update('team_events/e', { match_report_finalized_at: new Date() });
    await expect(service.reportLate('e', uid, 'over_10')).rejects.toThrow(LOCKED);
    expect(event()?.rsvps).toEqual({ [uid]: 'late_under_10' });
  });
});

describe('the staff', () => {
  // Each row holds the mark, the answer it leads to, the notices to guardians and the number of
  // journal entries. Present turns a late answer into a yes and tells the guardians; late keeps
  // the answer but still reaches the journal; absent stops after the mark.
  it.each([
    ['present', 'yes', ['Présence confirmée par le coach : Léa · Séance U13.'], 1],
    ['late', 'late_over_10', [], 1],
    ['absent', 'late_over_10', [], 0],
  ] as const)('mark a late child %s, who then stands as %s', async (mark, answer, notices, entries) => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    const { uid } = await kit.person('player', { ...clubChildOf('maman@korvel.test'), display_name: 'Léa' });
    storeEvent(kit, 'e', { invitee_uids: [uid], rsvps: { [uid]: 'late_over_10' } });
    await service.markAttendance('e', uid, mark, actorOf(kit, coach));
    expect(event()).toMatchObject({ attendance_marks: { [uid]: mark }, rsvps: { [uid]: answer } });
    const toGuardians = notices.map(body => ({ recipient_uid: uid, guardians: 'only', title: 'Présent', body }));
    expect(kit.storedIn('push_outbox')).toMatchObject(toGuardians);
    expect(kit.notifications.shown).toEqual([]);
    expect(kit.storedIn('player_activities')).toHaveLength(entries);
    // A notice or journal step that failed would not reject the command, so its warning is the
    // sign to look for.
    expect(warn).not.toHaveBeenCalled();
  });

  it('turn a mark into lateness, but don’t mark those who only announced it', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    storeEvent(kit, 'e', { invitee_uids: ['a', 'b'], attendance_marks: { a: 'present' } });
    // Player a has a mark, which is replaced. For b the change returns no fields, so no first mark
    // is given.
    for (const uid of ['a', 'b'])
      await service.markAttendance('e', uid, 'late', actorOf(kit, coach), { onlyIfMarked: true });
    expect(event()?.attendance_marks).toEqual({ a: 'late' });
  });

  it('invite more people without touching an answer', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    storeEvent(kit, 'e', { invitee_uids: ['b', 'a'], rsvps: { a: 'no', b: 'yes' } });
    // The list repeats c and names a, who has already refused. One c is appended as pending, the
    // earlier order is kept and a's no isn't reset.
    await service.addInvitees('e', ['c', 'a', 'c'], actorOf(kit, coach));
    expect(event()).toMatchObject({ invitee_uids: ['b', 'a', 'c'], rsvps: { a: 'no', b: 'yes', c: 'pending' } });
    // An id becomes part of a field path in the update, where a dot would lead into a nested
    // field.
    await expect(service.addInvitees('e', ['a.b'], actorOf(kit, coach))).rejects.toThrow('Identifiant invalide.');
  });

  it('remind those who are silent, from the phone or from the server', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    const [silent, coming] = [await kit.person('player'), await kit.person('player')];
    storeEvent(kit, 'e', { invitee_uids: [silent.uid, coming.uid], rsvps: { [coming.uid]: 'yes' } });
    expect(await service.sendRsvpReminders('e', actorOf(kit, coach))).toEqual({
      remindedCount: 1,
      recipientUids: [silent.uid],
    });
    // The two ways of reminding respect each other's last reminder: nothing goes out right after
    // the first, one does after a day, and a millisecond later again none. That makes the two
    // pushes counted at the end.
    expect(await service.sendReminders('e')).toBe(0);
    kit.passTime(DAY_MS);
    expect(await service.sendReminders('e')).toBe(1);
    kit.passTime(1);
    expect(await service.sendRsvpReminders('e')).toMatchObject({ remindedCount: 0 });
    expect(kit.storedIn('push_outbox')).toMatchObject(Array(2).fill({ recipient_uid: silent.uid, guardians: 'too' }));
  });

  it('delete an event together with the position of its cars', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    storeEvent(kit, 'e', { carpool_slots: [{ driver_uid: 'driver', trip_status: 'in_progress' }] });
    // The trip is a record apart from the event, so deleting the event alone would leave the
    // driver's position in it.
    const trip = 'carpool_trip_live/event_e_driver';
    const names = { trip_id: 'event_e_driver', kind: 'event', event_id: 'e', driver_uid: 'driver' };
    kit.backend.records.set(trip, { ...names, active: true, location: { latitude: 45, longitude: 4 } });
    await service.deleteEvent('e', actorOf(kit, coach));
    // The trip's record outlives the event, but inactive and with its position erased.
    expect([event(), kit.backend.records.get(trip)]).toMatchObject([undefined, { active: false, location: null }]);
  });

  // The first coach lacks the right to manage; the second has it and is stopped by the lock, so
  // the two rows cover both checks.
  it.each([
    ['another club', 'paris', {}, NOT_STAFF],
    ['the club, once the report is finalised', 'lyon', { match_report_finalized_at: new Date() }, LOCKED],
  ])('of %s change nothing', async (_, club, over, text) => {
    const actor = actorOf(kit, await kit.signIn('coach', inClub(club)));
    storeEvent(kit, 'e', over);
    // The whole record is compared afterwards, so a command that wrote some field before it was
    // refused would show.
    const before = event();
    for (const command of [
      () => service.updateRsvpAsStaff('e', 'a', 'no', actor),
      () => service.markAttendance('e', 'a', 'absent', actor),
      () => service.addInvitees('e', ['a'], actor),
      () => service.saveLineup('e', { formation: '4-3-3', slots: [] }, actor),
      () => service.addLiveAction('e', { type: 'goal', player_uid: 'a', player_name: 'A', minute: 1 }, actor),
      () => service.deleteEvent('e', actor),
    ])
      await expect(command()).rejects.toThrow(text);
    expect(event()).toEqual(before);
  });
});
