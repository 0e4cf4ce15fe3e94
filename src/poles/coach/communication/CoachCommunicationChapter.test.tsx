/*
 * Tests the coach's communication chapter in a signed-in session against a fake backend, with fake
 * dialogs, files, links and pickers. Each test stores a club, signs in a coach, then renders the
 * chapter through Shell and acts on it by its visible labels. Between them they cover a partly
 * failed load, the choice of families, and the sharing of a file.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { eventOf } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { userCardFromFirestore } from '@/core/records/userCard';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { fakeFiles } from '@/platform/fileSystem.fake';
import { fakeLinks } from '@/platform/links.fake';
import { fakePickers } from '@/platform/pickers.fake';
import { CoachCommunicationChapter } from './CoachCommunicationChapter';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;

/**
 * Stands in for the real openMatchs, so a test can see which link was asked for without a matches
 * tab being rendered.
 */
const opened = jest.fn();
/**
 * The defaults describe a portal that has loaded and is empty. The overrides are spread last, so a
 * test passes only what it is about.
 */
function Shell(portal: Partial<CoachPortalChapterProps>) {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={{ ...navigation, openMatchs: opened }}>
      <CoachCommunicationChapter
        profile={useSessionProfile()}
        events={[]}
        calledOff={[]}
        members={[]}
        onRefresh={async () => {}}
        load={{ loading: false, error: undefined, isKnown: true }}
        {...portal}
      />
    </TabNavigationProvider>
  );
}

test('a list that can’t be read leaves the others as they are', async () => {
  storeClub(kit, 'lyon');
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  kit.backend.records.set('club_announcements/a', { club_id: 'lyon', title: 'Reprise', created_at: new Date() });
  // The notification is addressed to the uid that signing in returned, and starts unread so that
  // the later check on read_at means something.
  kit.backend.records.set('staff_notifications/n', {
    ...{ recipient_uid: uid, title: 'Retard signalé', body: 'Léa', event_id: 'e', read_at: null },
    created_at: new Date(),
  });
  // Only the documents query fails. The announcement must still appear, along with a retry button
  // for the failed list.
  kit.refuseQuery('team_documents', 'UNAVAILABLE');
  await showInSession(<Shell />);
  await screen.findByText('Reprise');
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByText('Aucun retard ni alerte récente.')).toBeNull();

  // Pressing the alert does two things: it opens the event at its 'effectif' chapter and marks the
  // notification as read. The write may land after the press, hence the wait.
  await press(/^Retard signalé/);
  expect(opened).toHaveBeenCalledWith({ eventId: 'e', hubChapter: 'effectif' });
  await waitFor(() => expect(kit.storedIn('staff_notifications')[0]?.read_at).toBeTruthy());
});

test('families are found by age, with the reason for an absence', async () => {
  storeClub(kit, 'lyon');
  await kit.signIn('coach', inClub('lyon'));
  // Goes through the same reader as stored records, so the age sits under profile as it does
  // there.
  const member = (uid: string, age: number) =>
    userCardFromFirestore(uid, { display_name: uid, role: 'player', profile: { age } });
  // Notes are keyed by member. Léa, 14, is listed with hers, prefixed by the event's title; Hugo,
  // 24, has one too, which must not appear.
  const events = [eventOf({ title: 'Derby', rsvp_notes: { Léa: 'Brevet blanc', Hugo: 'Travail' } })];
  await showInSession(<Shell members={[member('Léa', 14), member('Hugo', 24)]} events={events} />);
  await screen.findByText('Derby: Brevet blanc');
  expect(screen.queryByText(/Travail/)).toBeNull();
});

test('a shared file is listed and opened', async () => {
  storeClub(kit, 'lyon');
  await kit.signIn('coach', inClub('lyon'));
  await showInSession(<Shell />);
  // Pressed before this test has given the picker a file. The single dialog expected further down
  // also shows that this press raised none.
  await press('Ajouter un fichier');
  // The file has to exist under the same uri that the picker returns, or there would be no content
  // to upload.
  fakeFiles.files.set('file:///cache/plan.pdf', 'UGxhbg==');
  fakePickers.file = { uri: 'file:///cache/plan.pdf', name: 'Plan de jeu.pdf', mimeType: 'application/pdf' };
  await press('Ajouter un fichier');
  await press(/^Plan de jeu.pdf/);
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  // The link opens only after the dialog is confirmed, and the address is matched loosely, on its
  // folder alone.
  kit.dialogs.press('Ouvrir');
  await waitFor(() => expect(fakeLinks.opened).toEqual([expect.stringContaining('team_vault')]));

  // The picker still holds the file, so this press gets as far as the write, whose refusal must
  // reach the coach as a message.
  kit.failWrite('team_documents');
  await press('Ajouter un fichier');
  await told('Erreur', 'Accès refusé aux données. Réessayez ou contactez le support.');
});
