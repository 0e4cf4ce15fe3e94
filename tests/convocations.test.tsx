/** The ways to a convocation, inside the whole application. */
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Button } from 'react-native';
import { App } from '@/app/App';
import { PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import { MatchArea } from '@/features/matches/MatchArea';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeCalendar } from '@/platform/calendar.fake';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { inMinutes, storeEvent } from './events';
import { childOf } from './families';
import { startKit } from './kit';
import { press, showInSession, told } from './session';

const kit = startKit();

const TABS = ['home', 'matchs'] as const;

/**
 * The match area with real tab state but without a shell around it. The "Lien" button plays the
 * part of another screen that links to an event.
 */
function Tab() {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={navigation}>
      <Button title="Lien" onPress={() => navigation.openTeamEvent('linked')} />
      <MatchArea initialChapter="convocations" />
    </TabNavigationProvider>
  );
}

/**
 * The title equals the id, so a test can find the card and the stored record by the same word.
 */
const invite = (id: string, uid: string, over: PlainRecord = {}) =>
  storeEvent(kit, id, { title: id, invitee_uids: [uid], ...over });
const stored = (id: string) => kit.backend.records.get(`team_events/${id}`);
const gone = (text: string | RegExp) => waitFor(() => expect(screen.queryAllByText(text).length).toBe(0));
/**
 * Limits the search to one card, since several cards have buttons with the same names, such as
 * "Oui".
 */
const card = async (title: string) => within(await screen.findByLabelText(title));
/**
 * Waits until the button is enabled, because a press on a disabled one would do nothing and the
 * answer would be lost.
 */
const answer = async (title: string, name: string) =>
  fireEvent.press(await (await card(title)).findByRole('button', { name, disabled: false }));

describe('a player', () => {
  it('gets convocations without asking, answers with one tap, and finds each again', async () => {
    const { uid } = await kit.signIn('player');
    await showInSession(<Tab />);
    await screen.findByText('Tout est à jour');
    // Stored after the empty list has appeared, so the cards can only come from a list that
    // follows the backend.
    for (const id of ['lundi', 'mardi', 'jeudi']) invite(id, uid);
    await screen.findByText('À répondre · 3');

    await answer('lundi', 'Oui');
    await answer('mardi', 'Non');
    await screen.findByText('À répondre · 1');
    // Being late takes two taps, the second for how long. The answer still counts as "Oui" on the
    // card, with the delay shown beside it after the page has been left.
    await answer('jeudi', 'Je vais être en retard');
    await answer('jeudi', '10 min ou plus');
    await gone(/^À répondre ·/);
    // Each keeps its place and shows its answer, until the page is left.
    for (const [title, name] of Object.entries({ lundi: 'Oui', mardi: 'Non', jeudi: 'Oui' }))
      (await card(title)).getByRole('button', { name, selected: true });
    // Leaves the page and comes back, after which the answered cards show their result as text,
    // such as "Présent".
    fireEvent.press(screen.getByRole('tab', { name: /^Calendrier|^Agenda/ }));
    fireEvent.press(screen.getByRole('tab', { name: /^Convocs/ }));
    expect(await (await card('lundi')).findByText('Présent')).toBeTruthy();
    expect((await card('jeudi')).getByText('Retard ≥ 10 min')).toBeTruthy();

    // Only `mardi` was answered with "Non", so this pattern finds its row. The new answer must
    // replace the old one in the record and not stand next to it.
    await press(/ · Absent$/);
    await press('Oui');
    await waitFor(() => expect(stored('mardi')?.rsvps).toEqual({ [uid]: 'yes' }));
  });

  it('sees where an event stood why it was called off, and is asked nothing', async () => {
    const { uid } = await kit.signIn('player');
    invite('lundi', uid);
    await showInSession(<Tab />);
    await answer('lundi', 'Oui');
    // Waits until the answer has been taken in, so that the cancellation hits an event that was
    // already answered.
    await gone(/^À répondre ·/);
    kit.backend.records.update('team_events/lundi', { cancelled_at: new Date(), cancellation_reason: 'Orage' });
    await screen.findByText('Annulé : Orage');
    expect((await card('lundi')).queryByText(/retard|Trajet/)).toBeNull();
    fireEvent.press(await screen.findByRole('tab', { name: /^Calendrier|^Agenda/ }));
    // The agenda's entry shows the reason for the cancellation too, and opening it must not bring
    // the question back.
    await press(/Orage · Lyon/);
    await screen.findByText('Annulé');
    expect(screen.queryByText('Votre réponse')).toBeNull();
  });

  it('keeps an event while it runs, and hears why an answer is refused', async () => {
    const { uid } = await kit.signIn('player');
    // Began five minutes ago and must still be listed. Its one place is taken by `other`, so a
    // "Oui" would make two of one and is refused.
    invite('complet', uid, {
      event_type: 'detection',
      starts_at: inMinutes(-5),
      max_participants: 1,
      rsvps: { other: 'yes' },
    });
    await showInSession(<Tab />);
    await answer('complet', 'Oui');
    await told('Erreur', 'Places complètes pour cette détection.');
  });

  it('is not told that all is up to date when the list can’t be read, and follows it again after a retry', async () => {
    const { uid } = await kit.signIn('player');
    // Set before the page is shown, so that the first read already fails.
    kit.refuseQuery('team_events', 'PERMISSION_DENIED');
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    await showInSession(<Tab />);
    await screen.findByRole('button', { name: 'Réessayer' });
    // A failed read also leaves no events to show, and must not be taken for an empty list.
    expect(screen.queryByText('Tout est à jour')).toBeNull();
    kit.repair();
    await press('Réessayer');
    await screen.findByText('Tout est à jour');
    // Stored after the retry: its card proves that the list follows the backend again, rather than
    // having been read just once.
    invite('lundi', uid);
    await card('lundi');
    warn.mockRestore();
  });

  it('follows a link to an event, and the back button leads to the list', async () => {
    const { uid } = await kit.signIn('player');
    // The description appears in the opened event and not in the list, so its coming and going
    // tells whether the event is open.
    invite('linked', uid, { description: 'Chasubles' });
    await showInSession(<Tab />);
    await press('Lien');
    await screen.findByText('Chasubles');
    act(() => void fakeBackButton.press());
    await gone('Chasubles');
    fireEvent.press(screen.getByRole('tab', { name: /^Convocs/ }));
    await card('linked');
  });

  it('registers for a detection day, and organizes none', async () => {
    await kit.signIn('player');
    // The player isn't invited, yet finds the day. `late_unknown` counts as registered, which
    // gives 1 of 12 at first and 2 of 12 once the player has joined.
    storeEvent(kit, 'day', { event_type: 'detection', max_participants: 12, rsvps: { other: 'late_unknown' } });
    await showInSession(<Tab />);
    expect(screen.queryByText('Créer une convocation')).toBeNull();
    await press('Journées détection');
    await press(/1 \/ 12 inscrits/);
    await press("S'inscrire à la détection");
    await screen.findByText('2 / 12 places confirmées');
    await press('Retour');
    // The list must have the new count as well, not just the event that was open.
    await screen.findByText('2 / 12 inscrits');
    expect(screen.queryByText('Organiser une détection')).toBeNull();
  });
});

test('a club organizes a detection day from its shell, and lands on it', async () => {
  await kit.signIn('club');
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'pro_club');
  render(<App />);
  fireEvent.press(await screen.findByTestId('shell-tab-matches'));
  await press('Amicaux');
  fireEvent.press(await screen.findByRole('tab', { name: 'Convocs' }));
  await press('Journées détection');
  await press('Organiser une détection');
  await press('Journée détection');
  // A date far ahead keeps the day among the coming sessions whenever the test runs. Day and month
  // are accepted without leading zeros.
  fireEvent.changeText(screen.getByLabelText('Date (JJ/MM/AAAA)'), '1/1/2099');
  await press('Créer et convoquer');
  // The test enters no number of places, so 30 is what the form proposes, and the organizer is not
  // counted among the registered.
  await screen.findByText('0 / 30 places confirmées');
  await press('Retour');
  await screen.findByText('1 session à venir');
});

test('a parent answers for each child, however they are linked', async () => {
  // Léa's own profile names another guardian, so `parent_of` is her one tie to this parent. Tom is
  // tied the other way round, through his profile. That sets the order: Léa's uid must exist
  // before the parent signs in, and the parent before Tom.
  const linked = await kit.person('player', { ...childOf({ email: 'other@korvel.test' }), display_name: 'Léa' });
  const parent = await kit.signIn('parent', { parent_of: [linked.uid] });
  const guarded = await kit.person('player', { ...childOf(parent), display_name: 'Tom' });
  invite('lundi', linked.uid);
  invite('mardi', guarded.uid);
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'parent');
  render(<App />);
  await press('Agenda');
  await press('Tout');
  await answer('lundi', 'Peut-être');
  // The answer is stored under the child's uid, not the parent's, and a note records who gave it.
  await waitFor(() =>
    expect(stored('lundi')).toMatchObject({
      rsvps: { [linked.uid]: 'maybe' },
      rsvp_notes: { [linked.uid]: 'Réponse présence par le parent de Léa' },
    }),
  );

  // Choosing Tom narrows the agenda to his events, which is why `lundi` must be gone at the end.
  fireEvent.press(screen.getByRole('radio', { name: /^Tom/ }));
  await answer('mardi', 'Non');
  await waitFor(() => expect(stored('mardi')?.rsvps).toEqual({ [guarded.uid]: 'no' }));
  expect(screen.queryByText('lundi')).toBeNull();
});

test('a parent’s home asks only for answers that are still open, and leads to the child’s event', async () => {
  const parent = await kit.signIn('parent');
  const lea = await kit.person('player', { ...childOf(parent), display_name: 'Léa' });
  const tom = await kit.person('player', { ...childOf(parent), display_name: 'Tom' });
  // Starts in an hour, so it is the cancellation and not the time that closes the question.
  const off = { starts_at: inMinutes(60), cancelled_at: new Date(), cancellation_reason: 'Terrain gelé' };
  invite('lundi', lea.uid, off);
  invite('mardi', lea.uid, { rsvps: { [lea.uid]: 'yes' } });
  invite('jeudi', tom.uid);
  // Four unread notifications, of which one counts: `lundi` is cancelled, `mardi` is answered and
  // `gone` has no stored event. That leaves `jeudi`, hence "1 non lue".
  for (const [event_id, { uid }] of Object.entries({ lundi: lea, mardi: lea, jeudi: tom, gone: tom }))
    kit.backend.records.set(`guardian_notifications/${event_id}`, {
      ...{ guardian_email: parent.email, child_uid: uid, event_id, event_title: event_id, source: 'team_events' },
      ...{ type: 'minor_invite', read_at: null, created_at: new Date() },
    });
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'parent');
  render(<App />);
  await screen.findByText('1 non lue · agenda');
  fireEvent.press(screen.getByRole('radio', { name: /^Léa/ }));
  expect((await card('lundi')).getByText('Terrain gelé')).toBeTruthy();
  // Léa is the chosen child at this point, but the entry belongs to Tom. The event has to open for
  // him, and the answer must land under his uid.
  await press(/^Tom · jeudi/);
  await screen.findByText('Réponse pour Tom');
  fireEvent.press(await screen.findByRole('button', { name: 'Non', disabled: false }));
  await waitFor(() => expect(stored('jeudi')?.rsvps).toEqual({ [tom.uid]: 'no' }));
});

test('a convocation reaches the phone’s own calendar by itself', async () => {
  // Set before the application renders, so that it finds a calendar from the start. Nothing is
  // pressed afterwards: the event has to get there without a request from the user.
  fakeCalendar.isPresent = true;
  invite('lundi', (await kit.signIn('coach')).uid);
  kit.store.texts.set(PRODUCT_LINE_STORAGE_KEY, 'pro_staff');
  render(<App />);
  // The day's own goals may get there first.
  await waitFor(() => expect([...fakeCalendar.events.values()].map(({ title }) => title)).toContain('Korvel · lundi'));
});
