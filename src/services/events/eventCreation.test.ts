/*
 * Runs the creation of single events, weekly series and convocations to friendlies against the
 * test backend, then reads the stored events, the pushes and the notices to guardians. Notices may
 * arrive after the creating call has returned, so they are polled with until, while stored events
 * are read at once. Refused creations are also checked for leaving no event behind.
 */
import { inClub, storeTeam } from '@tests/clubs';
import { actorOf, inMinutes } from '@tests/events';
import { childOf } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { until } from '@tests/until';
import type { FriendlyConvocationInput, TeamEventDraft } from './eventCreation';
import { teamEventsService as service } from './teamEventsService';

const kit = startKit();
/**
 * Takes the id as its first parameter so that it can be passed straight to map; the index that map
 * adds is ignored.
 */
const stored = (id?: string) => kit.backend.records.get(`team_events/${id}`);
const pushed = () => kit.storedIn('push_outbox');

afterEach(() => jest.restoreAllMocks());
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

/**
 * The spaces around title and city are there to be trimmed. The start is ten hours ahead, so a
 * draft is valid unless a test overrides it.
 */
const draftBy = ({ uid }: Person, over: Partial<TeamEventDraft> = {}): TeamEventDraft => ({
  title: ' Séance U13 ',
  event_type: 'training',
  organizer_uid: uid,
  organizer_name: 'Karim',
  club_id: 'lyon',
  starts_at: inMinutes(600),
  city: ' Lyon ',
  invitee_uids: [],
  ...over,
});

it('convokes everybody as pending, and tells them and the guardians of the children', async () => {
  kit.setTime('2026-06-12T08:00');
  const coach = await kit.signIn('coach', inClub('lyon'));
  const parent = await kit.person('parent');
  const [child, adult] = [await kit.person('player', childOf(parent)), await kit.person('player')];
  const starts_at = new Date('2026-06-12T18:00');
  const invitee_uids = [adult.uid, child.uid];
  // The blank description is expected back as null, like the end that the draft leaves out.
  const id = await service.create(draftBy(coach, { starts_at, invitee_uids, description: '  ' }));
  expect(stored(id)).toMatchObject({
    title: 'Séance U13',
    city: 'Lyon',
    description: null,
    ends_at: null,
    reminder_hours_before: 24,
    rsvps: { [adult.uid]: 'pending', [child.uid]: 'pending' },
  });
  // The matcher wants exactly one entry, so the adult invitee causes no notice to a guardian.
  await until(() =>
    expect(kit.storedIn('guardian_notifications')).toMatchObject([
      { guardian_email: parent.email, child_uid: child.uid, event_id: id },
    ]),
  );
  await until(() => expect(pushed()).toHaveLength(2));
  expect(pushed()).toContainEqual(
    expect.objectContaining({
      recipient_uid: child.uid,
      guardians: 'too',
      title: 'Convocation : Séance U13',
      body: 'ven. 12 juin, 18:00 · Lyon. Merci de répondre.',
      data: expect.objectContaining({ type: 'convocation', eventId: id }),
    }),
  );

  const late = await kit.person('player');
  // Of these three, one is invited already and one is the organizer. Only the newcomer gets a
  // push, which takes the total from two to three.
  await service.addInvitees(id, [adult.uid, late.uid, coach.uid], actorOf(kit, coach));
  await until(() => expect(pushed()).toHaveLength(3));
  expect(pushed().filter(({ recipient_uid }) => recipient_uid === late.uid)).toHaveLength(1);
});

it('tells the coaches of a team what their office plans, moves and calls off', async () => {
  kit.setTime('2026-06-12T08:00');
  const coach = await kit.person('coach', inClub('lyon'));
  storeTeam(kit, 'u13', 'lyon', { coach_uids: [coach.uid] });
  // The other team's coach is there to be left out; the final count of three pushes proves it.
  storeTeam(kit, 'u15', 'lyon', { coach_uids: [(await kit.person('coach', inClub('lyon'))).uid] });
  const office = await kit.signIn('club', inClub('lyon'));
  const id = await service.create(draftBy(office, { team_id: 'u13', starts_at: new Date('2026-06-12T18:00') }));
  // The first push must be out before the event moves, as its text is expected to give 18:00. The
  // two later calls wait for their own pushes and need no polling.
  await until(() => expect(pushed()).toHaveLength(1));
  await service.revise(id, { starts_at: new Date('2026-06-12T19:00') }, actorOf(kit, office));
  await service.callOff(id, 'Orage', actorOf(kit, office));
  expect(pushed().map(({ recipient_uid, title, body }) => [recipient_uid, title, body])).toEqual(
    expect.arrayContaining([
      [coach.uid, 'Pour votre équipe : Séance U13', 'ven. 12 juin, 18:00 · Lyon.'],
      [coach.uid, 'Changement : Séance U13', expect.stringContaining('19:00')],
      [coach.uid, 'Annulé : Séance U13', 'ven. 12 juin, 19:00. Orage'],
    ]),
  );
  // arrayContaining would accept additional pushes, so the length is checked as well.
  expect(pushed()).toHaveLength(3);
});

it('refuses a date that is none, and one of an earlier day', async () => {
  const coach = await kit.signIn('coach', inClub('lyon'));
  await expect(service.create(draftBy(coach, { ends_at: new Date('soon') }))).rejects.toThrow('Date invalide.');
  const lastWeek = draftBy(coach, { starts_at: inMinutes(-7 * 24 * 60) });
  await expect(service.create(lastWeek)).rejects.toThrow('Cette date est passée.');
  // Starting a week ago, a series of three would end a week ahead. It is refused all the same, and
  // not even its coming date is stored.
  await expect(service.createWeeklyRecurrence(lastWeek, 3)).rejects.toThrow('Cette date est passée.');
  expect(kit.storedIn('team_events')).toEqual([]);
});

it('notes down a training that has begun, and calls nobody to it any more', async () => {
  kit.setTime('2026-06-12T18:20');
  const coach = await kit.signIn('coach', inClub('lyon'));
  const { uid } = await kit.person('player');
  const invited = { invitee_uids: [uid] };
  // Begun twenty minutes ago, on the same day, so it is accepted, unlike an event of an earlier
  // day.
  await service.create(draftBy(coach, { ...invited, starts_at: new Date('2026-06-12T18:00') }));
  await service.create(draftBy(coach, { ...invited, title: 'Demain', starts_at: new Date('2026-06-13T18:00') }));
  // The push for tomorrow's event shows that notices have gone out, and being the only one, that
  // the training under way sent none.
  await until(() => expect(pushed()).toMatchObject([{ title: 'Convocation : Demain' }]));
});

describe('a weekly series', () => {
  it('keeps its hour when the clocks change', async () => {
    kit.setTime('2026-10-20T10:00');
    const coach = await kit.signIn('coach', inClub('lyon'));
    // Offsets are written out because summer time ends on 25 October 2026. Six in the evening is
    // 16:00 UTC on the 21st and 17:00 UTC on the 28th, so adding seven times 24 hours would give
    // 17:00 local time.
    const dates = { starts_at: new Date('2026-10-21T18:00+02:00'), ends_at: new Date('2026-10-21T19:30+02:00') };
    const ids = await service.createWeeklyRecurrence(draftBy(coach, dates), 2);
    expect(ids.map(stored)).toMatchObject([
      { title: 'Séance U13', ...dates },
      {
        title: 'Séance U13 (S+1)',
        starts_at: new Date('2026-10-28T18:00+01:00'),
        ends_at: new Date('2026-10-28T19:30+01:00'),
      },
    ]);
  });

  it('is told once, with its first and last date, and stored whole or not at all', async () => {
    kit.setTime('2026-06-12T08:00');
    const coach = await kit.signIn('coach', inClub('lyon'));
    const { uid } = await kit.person('player');
    const draft = draftBy(coach, { starts_at: new Date('2026-06-12T18:00'), invitee_uids: [uid] });
    // A function, because the same series is attempted twice: once while writes are refused, and
    // again after the repair.
    const make = () => service.createWeeklyRecurrence(draft, 3);
    kit.failWrite('team_events');
    await expect(make()).rejects.toThrow('Accès refusé');
    expect(kit.storedIn('team_events')).toEqual([]);
    kit.repair();
    expect(await make()).toHaveLength(3);
    await until(() => expect(pushed()).toHaveLength(1));
    // Three weekly dates from 12 June are the 12th, 19th and 26th, hence the last date in the
    // text. One push stands for all three events.
    expect(pushed()).toMatchObject([
      {
        recipient_uid: uid,
        title: 'Convocation : Séance U13',
        body: 'ven. 12 juin, 18:00 · Lyon, chaque semaine jusqu’au 26 juin 2026. Merci de répondre.',
      },
    ]);
  });

  // No weeks and NaN both give one event, and 20 is cut to 12. NaN needs its own case because
  // Math.min and Math.max hand it on instead of limiting it.
  it.each([
    [0, 1],
    [Number.NaN, 1],
    [20, 12],
  ])('of %d weeks has %d events', async (weeks, count) => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    await service.createWeeklyRecurrence(draftBy(coach), weeks);
    expect(kit.storedIn('team_events')).toHaveLength(count);
  });
});

describe('the convocation to a friendly', () => {
  // Stores a friendly that Lyon requested from Paris, and returns a coach's phone for each club
  // with the input for Lyon's convocation. Match and input share the date, city and club names;
  // tests change one detail at a time. The invited child has a parent, so that guardians' notices
  // can be checked.
  async function acceptedMatch(status = 'ACCEPTED') {
    const [lyon, paris] = [await kit.phone('coach', inClub('lyon')), await kit.phone('coach', inClub('paris'))];
    const child = await kit.person('player', childOf(await kit.person('parent')));
    const sides = {
      ...{ requester_uid: lyon.uid, requester_club_id: 'lyon', requester_club_name: 'FC Lyon' },
      ...{ opponent_club_id: 'paris', opponent_club_name: 'Paris FC' },
    };
    const startsAt = inMinutes(600);
    const terms = { date: startsAt, city: 'Lyon', category: 'U13' };
    kit.backend.records.set('friendly_matches/derby', { status, ...sides, ...terms });
    const input: FriendlyConvocationInput = {
      matchId: 'derby',
      clubId: 'lyon',
      clubName: 'FC Lyon',
      organizerUid: lyon.uid,
      organizerName: 'FC Lyon',
      opponentName: 'Paris FC',
      startsAt,
      city: 'Lyon',
      inviteeUids: [child.uid],
    };
    return { lyon, paris, input };
  }

  it('is made once, whichever club asks and however often', async () => {
    const { lyon, paris, input } = await acceptedMatch();
    const convoke = () => service.createFriendlyConvocation(input);
    // Three calls at once, two of them from the same phone, test the race; the two that follow
    // test later repeats. All five must return the same id.
    const ids = await Promise.all([paris.run(convoke), paris.run(convoke), lyon.run(convoke)]);
    ids.push(await paris.run(convoke), await lyon.run(convoke));
    expect(new Set(ids).size).toBe(1);
    // Lyon's coach is the organizer even if a call from Paris created the event.
    expect(kit.storedIn('team_events')).toMatchObject([{ title: 'Match amical vs Paris FC', organizer_uid: lyon.uid }]);
    await until(() => expect(kit.storedIn('guardian_notifications')).toHaveLength(1));
    await until(() => expect(pushed()).toMatchObject([{ recipient_uid: input.inviteeUids[0] }]));
  });

  it('reaches the other club’s players and their guardians too', async () => {
    const { paris, input } = await acceptedMatch();
    // Longer than a push's title.
    const opponentName = 'Association Sportive et Culturelle des Vallons de Bellecombe';
    kit.backend.records.update('friendly_matches/derby', { opponent_club_name: opponentName });
    // The long name is set in the match as well as in the input, so the two still agree.
    await paris.run(() => service.createFriendlyConvocation({ ...input, opponentName }));
    const told = { sender_uid: paris.uid };
    // Both notices carry the uid of the Paris coach as sender, although the event is organized by
    // Lyon.
    await until(() => expect([pushed(), kit.storedIn('guardian_notifications')]).toMatchObject([[told], [told]]));
  });

  it('is not made for nobody', async () => {
    const { lyon, input } = await acceptedMatch();
    // Without invitees the call resolves to undefined and doesn't throw.
    expect(await lyon.run(() => service.createFriendlyConvocation({ ...input, inviteeUids: [] }))).toBeUndefined();
  });

  // The body picks its deviation by searching these titles, so rewording one can change what its
  // case tests. Each case departs in one point from a convocation that would succeed: the match's
  // status, the organizer or the caller.
  it.each(['before the match is accepted', 'under its own coach', 'by a third club'])(
    'is not made for the other club %s',
    async when => {
      const { paris, input } = await acceptedMatch(when.startsWith('before') ? 'INVITED' : 'ACCEPTED');
      const caller = when.includes('third') ? await kit.phone('coach', inClub('nice')) : paris;
      const organizerUid = when.includes('own coach') ? paris.uid : input.organizerUid;
      const attempt = caller.run(() => service.createFriendlyConvocation({ ...input, organizerUid }));
      await expect(attempt).rejects.toThrow('Accès refusé');
      expect(kit.storedIn('team_events')).toEqual([]);
    },
  );
});
