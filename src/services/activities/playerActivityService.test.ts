/*
 * Runs the journal's service against the kit's fake backend, from the player's phone and from
 * those of others. The tests cover logging, thumbnails, entries that come from team events,
 * reactions and the owner's rights. They act through the service and then mostly read the stored
 * documents directly, so they also see the nulls and fields that its answers might not show.
 * Several of them let two or three writers act at once, because the same entry can be written from
 * different sides.
 */
import { inClub } from '@tests/clubs';
import { eventOf, inMinutes, storeEvent } from '@tests/events';
import { type Person, startKit } from '@tests/kit';
import { until } from '@tests/until';
import { fakeFiles } from '@/platform/fileSystem.fake';
import { fakeVideoFrames } from '@/platform/videoFrame.fake';
import { syncTeamEventActivitiesOnServer } from '../events/eventActivities';
import { activityThumbnailStoragePath } from './activityMedia';
import type { PlayerActivityDraft } from './activityRules';
import { playerActivityService as service } from './playerActivityService';

const kit = startKit();
/**
 * Reads the raw document past the service, or finds nothing once it is deleted.
 */
const stored = (id: string) => kit.backend.records.get(`player_activities/${id}`);
const journal = () => kit.backend.records.list('player_activities');

let player: Person;
let warn: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
// The spies keep the console quiet, and the one on warnings is kept so that a test can check what
// was reported. Signing in comes before any draft, which takes its uid from the player.
beforeEach(async () => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
  player = await kit.signIn('player');
});

const draft = (over: Partial<PlayerActivityDraft> = {}): PlayerActivityDraft => ({
  player_uid: player.uid,
  type: 'training',
  date: new Date(),
  duration_min: 60,
  ...over,
});

// Blank notes and an empty list are stored as null, but 0 goals is a figure and stays 0. Without a
// video there is no analysis status at all. A refused query gives an empty list instead of an
// error.
it('logs activities, and lists the newest first', async () => {
  const older = await service.create(draft({ date: inMinutes(-60), notes: ' ', drills: [], goals: 0 }));
  const newer = await service.create(draft());
  expect(stored(older)).toMatchObject({ notes: null, drills: null, goals: 0, assists: null, source: 'manual' });
  expect(stored(older)).not.toHaveProperty('analysis_status');
  expect((await service.listForPlayer(player.uid)).map(({ id }) => id)).toEqual([newer, older]);
  expect(await service.listForPlayerPublicSummary(player.uid, 1)).toHaveLength(1);
  kit.refuseQuery('player_activities');
  expect(await service.listForPlayer(player.uid)).toEqual([]);
});

describe('a video', () => {
  const VIDEO = 'https://files.test/but.MP4?alt=media';
  // A new entry with a video starts as "pending_analysis". Waiting for "analyzed" makes sure that
  // the address is read from the settled entry.
  async function thumbnailOf(video_url: string, galleries = {}) {
    const id = await service.create(draft({ video_url }), galleries);
    await until(() => expect(stored(id)?.analysis_status).toBe('analyzed'));
    return { id, address: stored(id)?.thumbnail_url };
  }

  // The fake frame is a path whose content sits in the fake files as base64. Fetching the stored
  // address must give back that content, which proves that the picture was uploaded and not just
  // its path noted. The storage path appears encoded in the address.
  it('gets a still of its first second', async () => {
    fakeVideoFrames.picture = 'file:///cache/still.jpg';
    fakeFiles.files.set(fakeVideoFrames.picture, btoa('still'));
    const { id, address } = await thumbnailOf(VIDEO);
    expect(fakeVideoFrames.taken).toEqual([[VIDEO, 1000]]);
    expect(address).toContain(encodeURIComponent(activityThumbnailStoragePath(player.uid, id)));
    expect(await (await fetch(String(address))).text()).toBe('still');
  });

  // The last column counts the stills asked for. A poster or a page that is no video file asks for
  // none; a failed attempt still counts as 1, and the entry is completed without a thumbnail.
  it.each([
    ['its poster in the profile', VIDEO, { highlightVideoUrls: [VIDEO], galleryUrls: ['a.png'] }, 'a.png', 0],
    ['nothing when it is a page elsewhere', 'https://videos.test/watch', {}, null, 0],
    ['nothing when no still can be taken', VIDEO, {}, null, 1],
  ])('gets %s', async (_, video, galleries, address, stills) => {
    expect(await thumbnailOf(video, galleries)).toMatchObject({ address });
    expect(fakeVideoFrames.taken).toHaveLength(stills);
  });
});

describe('the entry of a team event', () => {
  const attended = (over = {}) => ({
    starts_at: new Date(2026, 0, 10),
    invitee_uids: [player.uid],
    attendance_marks: { [player.uid]: 'present' },
    ...over,
  });
  // Hands over the attended event together with a default one that gives the player no entry, so a
  // sync answers 1 and not 2.
  const sync = (over = {}) => service.syncFromTeamEvents(player.uid, [eventOf(attended(over)), eventOf()]);

  // Three writers race for the same player and event. Each sync still counts the entry as its own
  // result, the server's run returns nothing, and a single document remains.
  it('is one, when the player, the coach and the server write it at once', async () => {
    const coach = await kit.phone('coach', inClub('lyon'));
    storeEvent(kit, 'event', attended());
    const counts = await Promise.all([
      sync(),
      coach.run(sync),
      coach.run(() => syncTeamEventActivitiesOnServer('event')),
    ]);
    expect([counts, journal().length]).toEqual([[1, 1, undefined], 1]);
  }, 30_000);

  // The entry already exists as the player's own, linked by the event's id. The club's goals, the
  // date and the length of 90 replace or fill its fields, and the title becomes the notes because
  // there were none. The sheet has no assists or intensity, so those stay, as do the voice note
  // and the reaction.
  it('takes the event’s news and keeps what the player and others added', async () => {
    const id = await service.create(
      draft({ team_event_id: 'event', assists: 1, intensity: 4, voice_reflection_url: 'voice' }),
    );
    await service.toggleReaction(id, player.uid, 'fire');
    const before = stored(id);
    await sync({ player_match_stats: { [player.uid]: { goals: 2 } } });
    const news = { type: 'training', date: new Date(2026, 0, 10), duration_min: 90, goals: 2, notes: 'Séance U13' };
    expect(journal()).toMatchObject([{ id, data: { ...before, ...news, source: 'team_event' } }]);
    expect(await service.findByTeamEvent(player.uid, 'event')).toMatchObject({ id });
  });

  // The numbers are indexes into the steps, so both orders must end in the same entry. The club's
  // 2 goals win over the player's 1, and the 90 minutes logged are capped at the sheet's 75. The
  // rating comes from the log, and the notes are joined.
  it.each([
    ['after', [0, 1]],
    ['before', [1, 0]],
  ])('is the one entry of a match that the player logs %s the club’s sheet came', async (_, order) => {
    const own = {
      type: 'match',
      date: new Date(2026, 0, 10, 20),
      goals: 1,
      minutes_played: 90,
      rating_pulse: 7,
    } as const;
    const sheet = { event_type: 'friendly', player_match_stats: { [player.uid]: { goals: 2, minutes_played: 75 } } };
    const steps = [() => sync(sheet), () => service.create(draft({ ...own, notes: 'Bien placée', intensity: 4 }))];
    for (const step of order) await steps[step]?.();
    // Another sync must not undo the merge: it leaves the joined notes and the rating as they are.
    await sync(sheet);
    const [entry, ...others] = journal().map(({ data }) => data);
    expect(entry).toMatchObject({
      source: 'team_event',
      goals: 2,
      duration_min: 75,
      minutes_played: 75,
      rating_pulse: 7,
    });
    expect([entry?.notes, others]).toEqual(['Séance U13 · Bien placée', []]);
  });

  // The default event is a training, and only a match entry takes in a log, which must be a match
  // too. Both logs of that evening therefore stay separate, which makes three entries.
  it('leaves the player’s own training of that day, and a second match, apart', async () => {
    const date = new Date(2026, 0, 10, 20);
    await sync();
    await service.create(draft({ date }));
    await service.create(draft({ date, type: 'match', rating_pulse: 6 }));
    await sync();
    expect(journal()).toHaveLength(3);
  });

  // Three things must meet before the entry goes: the owner runs the sync, the mark says absent,
  // and the entry came from the event. The coach's sync leaves it, and so does a cleared mark. An
  // entry that the player logged stays, even when it is linked to the event.
  it('goes with the owner’s sync once the player is marked absent, unlike what they logged themselves', async () => {
    const absent = { attendance_marks: { [player.uid]: 'absent' } };
    const coach = await kit.phone('coach', inClub('lyon'));
    await sync();
    await coach.run(() => sync(absent));
    await sync({ attendance_marks: {} });
    expect(journal()).toHaveLength(1);
    expect([await sync(absent), journal()]).toEqual([0, []]);
    await service.create(draft({ team_event_id: 'event' }));
    await sync(absent);
    expect(journal()).toHaveLength(1);
  });

  // With writes set to fail, the second sync can only answer 1 if it compares first and finds
  // nothing to write.
  it('is not written again while nothing has changed', async () => {
    await sync();
    kit.failWrite('player_activities');
    expect(await sync()).toBe(1);
  });

  // A failed look-up must not pass for "no entry yet", or the sync would add a second one. The
  // sync therefore rejects, while the plain search warns and answers with nothing.
  it('is not made when the look-up fails', async () => {
    kit.refuseQuery('player_activities');
    await expect(sync()).rejects.toThrow();
    expect(await service.findByTeamEvent(player.uid, 'event')).toBeUndefined();
    expect(warn).toHaveBeenCalledWith('[playerActivityService] findByTeamEvent:', expect.any(Error));
    expect(journal()).toEqual([]);
  });
});

// Reactions are a map from uid to kind, so two people at once must not overwrite each other.
// Another kind replaces one's own, here "fire" by "clap", and the same kind again takes it away. A
// kind that isn't known is refused.
it('keeps one reaction for each person, also of two at once', async () => {
  const id = await service.create(draft());
  const fan = await kit.phone('coach');
  const react = (kind: string) => fan.run(() => service.toggleReaction(id, fan.uid, kind));
  await Promise.all([service.toggleReaction(id, player.uid, 'goat'), react('fire')]);
  await react('clap');
  expect(stored(id)?.reactions).toEqual({ [player.uid]: 'goat', [fan.uid]: 'clap' });
  await react('clap');
  expect(stored(id)?.reactions).toEqual({ [player.uid]: 'goat' });
  await expect(react('Écris-moi')).rejects.toThrow('Réaction inconnue.');
}, 30_000);

// Others get the same answer as for an entry that doesn't exist. The owner's calls come last, and
// they work only because the refused removal left the entry in place.
it('leaves the voice note and the removal to the owner', async () => {
  const id = await service.create(draft());
  const other = await kit.phone('player');
  await expect(other.run(() => service.delete(id, other.uid))).rejects.toThrow('Activité introuvable');
  await expect(other.run(() => service.setVoiceReflectionUrl(id, other.uid, 'x'))).rejects.toThrow(
    'Activité introuvable',
  );
  await service.setVoiceReflectionUrl(id, player.uid, 'voice');
  expect(stored(id)?.voice_reflection_url).toBe('voice');
  await service.delete(id, player.uid);
  expect(journal()).toEqual([]);
});
