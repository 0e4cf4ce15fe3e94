/*
 * Checks the wording of comment ages, the sending of a comment when the store fails and then
 * recovers, and the order in which one sheet closes before another opens. The sheets are rendered
 * inside the real locale provider, so the expected texts are the French ones, whereas the age test
 * passes a translator that returns its key.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { told } from '@tests/session';
import { now } from '@/core/time';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { loadReelComments } from '@/services/reels/reelComments';
import { ReelCollectionSheet } from './ReelCollectionSheet';
import { ReelCommentsSheet } from './ReelCommentsSheet';
import { relativeTime } from './relativeTime';

/**
 * Gives the tests the device store, whose broken flag makes storing fail.
 */
const kit = startKit();
const SECOND = 1000;
const HOUR = 3600 * SECOND;

// The ages sit on both sides of the changes of unit. A negative age is a comment dated in the
// future, which counts as just written. One second short of an hour is 3599 s, or 59.98 minutes,
// rounded down to 59.
test.each([
  [-HOUR, 'reels.comments.now'],
  [59 * SECOND, 'reels.comments.now'],
  [60 * SECOND, '1 min'],
  [HOUR - SECOND, '59 min'],
  [24 * HOUR - SECOND, '23 h'],
  [365 * 24 * HOUR, '365 j'],
])('a comment that is %d ms old says %s', (age, text) => {
  // Cases just below a limit keep a whole second of slack, so a few milliseconds between the two
  // clock readings change nothing.
  expect(relativeTime(new Date(now().getTime() - age).toISOString(), key => key)).toBe(text);
});

test('a comment that couldn’t be stored stays in the field, and is sent with the next try', async () => {
  const onCountChange = jest.fn();
  render(
    <ReelCommentsSheet visible bookmarkKey="r1" authorName="Ana" onClose={() => {}} onCountChange={onCountChange} />,
    { wrapper: LocaleProvider },
  );
  // Waiting for the empty state makes sure the first reading is over before anything is typed.
  await screen.findByText('Sois le premier à réagir');
  const field = screen.getByLabelText('Ajouter un commentaire…');
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'Envoyer' }));
  // The spaces show the difference between the field, which keeps the text exactly as typed, and
  // the stored comment, which is expected without them.
  fireEvent.changeText(field, ' Bravo ');
  kit.store.broken = true;
  send();
  await told('Erreur', 'The device store is broken');
  expect(field.props.value).toBe(' Bravo ');

  kit.store.broken = false;
  // Sends again without retyping, which works only because the failed try left the text alone.
  send();
  await screen.findByText('Bravo');
  // Exactly one call: the failed try must not have reported a count.
  expect(onCountChange.mock.calls).toEqual([['r1', 1]]);
  await waitFor(() => expect(field.props.value).toBe(''));
  expect(await loadReelComments('r1')).toMatchObject([{ authorName: 'Toi', text: 'Bravo' }]);
});

test('the selection makes room before it opens the favourites', async () => {
  // Both callbacks write to one array, so their order can be compared as well as their number.
  const steps: string[] = [];
  const sheet = (visible: boolean) => (
    <ReelCollectionSheet
      visible={visible}
      onClose={() => steps.push('closed')}
      poleOptions={[{ id: 'foot', label: 'Foot' }]}
      pole="foot"
      onPoleChange={() => {}}
      themeOptions={[{ id: 'all', label: 'Tout' }]}
      theme="all"
      onThemeChange={() => {}}
      favoritesCount={2}
      onOpenFavorites={() => steps.push('opened')}
      canPublish
    />
  );
  const { rerender } = render(sheet(true), { wrapper: LocaleProvider });
  // There is a single pole to choose from, and no handler for publishing is passed although
  // canPublish is set; neither of these texts is expected.
  expect(screen.queryByText('Terrain')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Publier un réel' })).toBeNull();
  fireEvent.press(screen.getByText('Favoris (2)'));
  // The press alone must only ask for closing. The rerender with visible set to false then plays
  // the part of the parent, and the opening may follow after that.
  expect(steps).toEqual(['closed']);
  rerender(sheet(false));
  await waitFor(() => expect(steps).toEqual(['closed', 'opened']));
});
