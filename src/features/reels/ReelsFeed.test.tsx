/*
 * Runs the whole reels screen against fakes of the backend, the dialogs, the pickers, the files
 * and the video player. A test first fills the backend, then signs in, renders the screen and
 * waits for a player or a control before it acts. What the viewer would see is read from the
 * screen and the fake players, and what was saved from the fake backend or the device's store. The
 * order of the reels is shuffled, so no test may count on a given reel coming first.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { button, press, showInSession } from '@tests/session';
import { OnScreenContext } from '@/motion/useIsOnScreen';
import { fakeFiles } from '@/platform/fileSystem.fake';
import { fakePickers } from '@/platform/pickers.fake';
import { fakeVideos } from '@/platform/video.fake';
import { LazyReelsScreen } from './LazyReelsScreen';

const kit = startKit();
// Gives `console.warn` back after the test that silences it, even when that test fails halfway.
afterEach(() => jest.restoreAllMocks());

/**
 * The id serves both as record id and as author uid, which is why the tests expect it twice in a
 * bookmark key: `ana` gives `korvel-ana-ana`. Every record is dated now and approved; a test that
 * needs otherwise updates it afterwards.
 */
const publish = (id: string, author_name: string) =>
  kit.backend.records.set(`community_reels/${id}`, {
    author_uid: id,
    author_name,
    video_url: `https://videos.test/${id}.mp4`,
    caption: `Clip de ${author_name}`,
    theme: 'skills',
    status: 'approved',
    created_at: new Date(),
  });

/**
 * Looked up at each call, because a player held in a variable would go stale once another takes
 * its place. It is undefined when no video is shown.
 */
const player = () => fakeVideos.shown.at(-1);
const playingAddress = () => {
  const source = player()?.source;
  return typeof source === 'object' ? source.uri : undefined;
};
/**
 * Reports the video as ready inside `act`, so that the state this sets is applied before the test
 * goes on.
 */
const start = () => act(async () => player()?.onReady?.());

test('a reported reel leaves, for this viewer and for good, and the operators are told', async () => {
  publish('ana', 'Ana');
  publish('leo', 'Léo');
  const { uid } = await kit.signIn('coach');
  await showInSession(<LazyReelsScreen />);
  await waitFor(() => expect(fakeVideos.shown).toHaveLength(1));
  // The shuffle decides which of the two plays first, so the test reports that one and expects the
  // other to take over.
  const reported = playingAddress()?.includes('ana') ? 'ana' : 'leo';
  const other = reported === 'ana' ? 'leo' : 'ana';

  // Queried anew each time. Two reels fill many pages, so several surfaces can match and the first
  // is taken.
  const surface = () => screen.getAllByRole('button', { name: /Clip de/ })[0];
  fireEvent(surface(), 'longPress');
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  // Cancelling must leave the reel in place. Dismissed dialogs stay in `shown`, hence the count
  // that climbs from 1 to 3.
  await act(async () => kit.dialogs.press('Annuler'));
  fireEvent(surface(), 'accessibilityAction'); // a screen reader's road to the same menu
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(2));
  await act(async () => kit.dialogs.press('Signaler'));
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(3));
  // The first press chose the entry in the menu, this one answers the dialog that it opened.
  await act(async () => kit.dialogs.press('Signaler'));

  await waitFor(() => expect(playingAddress()).toBe(`https://videos.test/${other}.mp4`));
  // With two reels in the pool the same one comes back on later pages, so its caption has to be
  // gone from all those rendered, not just from the current page.
  expect(screen.queryByText(`Clip de ${reported === 'ana' ? 'Ana' : 'Léo'}`)).toBeNull();
  await waitFor(() =>
    expect(kit.storedIn('reel_reports')).toMatchObject([
      { bookmark_key: `korvel-${reported}-${reported}`, reporter_uid: uid, reason: 'Contenu inapproprié' },
    ]),
  );
});

test('a report that isn’t sent says so, and the reel stays for another try', async () => {
  publish('ana', 'Ana');
  await kit.signIn('coach');
  await showInSession(<LazyReelsScreen />);
  await waitFor(() => expect(fakeVideos.shown).toHaveLength(1));
  const report = async () => {
    fireEvent.press(screen.getAllByRole('button', { name: 'Signaler' })[0]);
    await act(async () => kit.dialogs.press('Signaler'));
  };
  // The write fails until `repair` is called, so the first report is lost and the second goes
  // through.
  kit.failWrite('reel_reports');
  await report();
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Signalement non envoyé'));
  expect(fakeVideos.shown).toHaveLength(1);
  kit.repair();
  await report();
  // The only reel of the pool is now hidden, which leaves nothing to play.
  await waitFor(() => expect(fakeVideos.shown).toHaveLength(0));
  // One entry and not two: the failed attempt left nothing behind.
  expect(kit.storedIn('reel_reports')).toHaveLength(1);
});

test('a video that fails says so, and a retry builds a new player', async () => {
  publish('ana', 'Ana');
  await kit.signIn('coach');
  await showInSession(<LazyReelsScreen />);
  await waitFor(() => expect(fakeVideos.shown).toHaveLength(1));
  await act(async () => player()?.onError?.());
  expect(screen.getByText('Vidéo indisponible')).toBeTruthy();
  // The failed player is taken down, so the one counted after the retry has to be a new one.
  expect(fakeVideos.shown).toHaveLength(0);
  await press('Réessayer');
  expect(fakeVideos.shown).toHaveLength(1);
  expect(screen.queryByText('Vidéo indisponible')).toBeNull();
});

test('a tap pauses, two taps like and never unlike', async () => {
  publish('ana', 'Ana');
  const { uid } = await kit.signIn('coach');
  await showInSession(<LazyReelsScreen />);
  await waitFor(() => expect(fakeVideos.shown).toHaveLength(1));
  await start();
  // Takes the surface of the reel, not the buttons beside it, and looks it up again at every tap.
  const tap = () => fireEvent.press(screen.getAllByRole('button', { name: /Clip de/ })[0]);

  tap();
  // Waiting here lets the first tap take effect alone. Without the wait the next one would follow
  // at once, as in the loop below, and the pair would count as a like.
  await waitFor(() => expect(player()?.playing).toBe(false));
  tap();
  await waitFor(() => expect(player()?.playing).toBe(true));

  const likes = () => kit.store.texts.get(`korvel:reel-likes:${uid}`);
  // The second round is the point: a double tap that toggled would turn the stored list back into
  // `[]`.
  for (let time = 0; time < 2; time++) {
    tap();
    tap();
    await waitFor(() => expect(likes()).toBe('["korvel-ana-ana"]'));
  }
  // Neither pair of taps may leave the video paused. Taking the like back is left to the button,
  // pressed next.
  expect(player()?.playing).toBe(true);
  fireEvent.press(screen.getAllByRole('button', { name: "J'aime" })[0]);
  await waitFor(() => expect(likes()).toBe('[]'));
});

test('a favourite opens though newer reels have pushed it out of the list, unless it has been refused', async () => {
  const saved = ['old', 'refused'].map(id => ({ bookmarkKey: `korvel-${id}-${id}`, authorName: id, caption: id }));
  // Enough recent reels to push the one from 2020 out of the list, though it is still approved.
  for (let number = 0; number < 30; number++) publish(`r${number}`, 'Ana');
  publish('old', 'Léo');
  publish('refused', 'Max');
  // Has to come after `publish`, which dates every record now.
  kit.backend.records.update('community_reels/old', { created_at: new Date(2020, 0, 1) });
  kit.backend.records.update('community_reels/refused', { status: 'rejected' });
  const { uid } = await kit.signIn('coach');
  // The key holds the uid, so this waits for the sign-in, and it precedes the render so that the
  // screen finds the favourites when it reads them.
  kit.store.texts.set(`korvel:reel-bookmarks-v2:${uid}`, JSON.stringify(saved));
  await showInSession(<LazyReelsScreen />);
  // Matches the numbered reels alone, so neither favourite is playing yet.
  await waitFor(() => expect(playingAddress()).toMatch(/r\d+\.mp4$/));

  async function open(caption: string): Promise<void> {
    fireEvent.press(screen.getByRole('button', { name: 'Ta sélection' }));
    fireEvent.press(await screen.findByText('Favoris (2)'));
    fireEvent.press(await screen.findByText(caption));
  }
  await open('old');
  await waitFor(() => expect(playingAddress()).toBe('https://videos.test/old.mp4'));
  await open('refused');
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  // The refused reel brings a message and leaves the video that was playing where it was.
  expect(playingAddress()).toBe('https://videos.test/old.mp4');
});

test('nothing plays behind another tab', async () => {
  publish('ana', 'Ana');
  await kit.signIn('coach');
  await showInSession(
    <OnScreenContext value={false}>
      <LazyReelsScreen />
    </OnScreenContext>,
  );
  // The caption is awaited first. Otherwise the absence of players could just mean that the reels
  // had not arrived yet.
  expect(await screen.findAllByText('Clip de Ana')).not.toHaveLength(0);
  expect(fakeVideos.shown).toHaveLength(0);
});

test('a child publishes under a first name, without the club', async () => {
  await kit.signIn('player', { display_name: 'Léa Martin', profile: { club_id: 'lyon', age: 14 } });
  await showInSession(<LazyReelsScreen />);
  fireEvent.press(await screen.findByTestId('reels-empty-publish'));
  // The picked file and its content must be in the fakes before the button is pressed, since the
  // press is what asks for them.
  fakePickers.file = { uri: 'file:///a.mp4' };
  fakeFiles.files.set('file:///a.mp4', 'bGE=');
  fireEvent.press(await screen.findByTestId('reels-upload-pick-video'));
  fireEvent.changeText(await screen.findByTestId('reels-upload-caption'), 'Lucarne');
  fireEvent.press(screen.getByTestId('reels-upload-submit'));
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Envoyé pour validation'));
  // `Léa Martin`, aged 14, becomes `Léa M.`, and the club `lyon` of the profile is left out of the
  // record.
  expect(kit.storedIn('community_reels')).toMatchObject([{ author_name: 'Léa M.', club_id: null, status: 'pending' }]);
});

test('a failed read is no empty stage, which invites those who can publish', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await kit.signIn('coach');
  kit.refuseQuery('community_reels');
  await showInSession(<LazyReelsScreen />);
  const retry = await screen.findByRole('button', { name: 'Réessayer' });
  // Told that there are no reels, a coach would be invited to publish a first one, although the
  // read merely failed.
  expect(screen.queryByText("Aucun réel pour l'instant")).toBeNull();
  kit.repair();
  fireEvent.press(retry);
  expect(await screen.findByText("Aucun réel pour l'instant")).toBeTruthy();
  expect(button('Publier mon premier réel')).toBeTruthy();
});
