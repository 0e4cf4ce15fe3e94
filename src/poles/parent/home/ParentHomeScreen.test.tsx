/*
 * Runs the home page in a guardian's session, with one stored event and a pending request for
 * time, and checks which of the two cards comes first. Each case then answers the event and
 * expects the same order as before, because the page settles the event's place when it opens.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { storeEvent } from '@tests/events';
import { childOf, storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { ParentShellContext, type ParentShellValue } from '@/kits/parent/ParentShell';
import { toLinkedMinor } from '@/services/guardians/linkedMinors';
import { ParentHomeScreen } from './ParentHomeScreen';

const kit = startKit();
const nothing = () => {};

/** The titles of the cards that may await an answer, from top to bottom. */
const order = () => screen.getAllByText(/^(Derby|Demande de temps d’écran)$/).map(({ props }) => props.children);

test.each([
  ['an event to answer comes first, and stays there once it is answered', {}, ['Derby', 'Demande de temps d’écran']],
  ['a request comes before an answered event', { rsvps: 'yes' }, ['Demande de temps d’écran', 'Derby']],
])('%s', async (_, { rsvps }: { rsvps?: string }, expected) => {
  const mother = await kit.signIn('parent');
  const child = await kit.person('player', childOf(mother, { unlock_request: { status: 'pending', minutes: 15 } }));
  // An event without an entry in `rsvps` still needs an answer, one with 'yes' doesn't: this alone
  // tells the two cases apart.
  storeEvent(kit, 'derby', {
    title: 'Derby',
    invitee_uids: [child.uid],
    rsvps: rsvps ? { [child.uid]: rsvps } : {},
  });
  const profile = storedUser(kit, child);
  const selected = { ...toLinkedMinor(profile), profile };
  const shell: ParentShellValue = {
    children: [selected],
    selected,
    setSelectedUid: nothing,
    reload: async () => {},
    loading: false,
    guardianEmail: mother.email,
    activeTab: 'home',
    setActiveTab: nothing,
    openEvent: nothing,
  };
  await showInSession(
    <ParentShellContext value={shell}>
      <ParentHomeScreen onOpenTab={nothing} />
    </ParentShellContext>,
  );
  // The events load after the first render, so the order can be read only once this card is there.
  await screen.findByText('Derby');
  expect(order()).toEqual(expected);
  await press('Non');
  // Waits for the stored answer, then for its text on the page; before that, an unchanged order
  // would prove nothing.
  await waitFor(() => expect(kit.backend.records.get('team_events/derby')?.rsvps).toEqual({ [child.uid]: 'no' }));
  await screen.findByText(/absent\(e\)/);
  expect(order()).toEqual(expected);
});
