/*
 * Drives the whole console through the test kit: an administrator signs in, the shell opens,
 * buttons are pressed as an operator would, and the screen, the dialogs or the stored records are
 * then checked. Accounts and papers are stored before open(), so that the console's first read
 * finds them. A press on a decision only raises a question; confirm() answers it, and only then is
 * a change expected in the records.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { fakeLinks } from '@/platform/links.fake';
import { AdminAppShell } from './AdminAppShell';

const kit = startKit();
// Put in place before each test and taken away after it, so no spy outlives the test that made it.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const nothing = () => undefined;
const open = () => showInSession(<AdminAppShell onPreviewUserApp={nothing} onPreviewPresidentPole={nothing} />);
/**
 * The dialog is answered outside React's own events, so act is needed to let the updates that
 * follow settle before the next line looks at the screen.
 */
const confirm = () => act(async () => kit.dialogs.press('Confirmer'));

test('a queue that can’t be read is not called empty, and the public counts are brought up to date', async () => {
  // Refused before the console opens, so that the first read of the queue is the one that fails.
  kit.refuseQuery('reel_reports', 'PERMISSION_DENIED');
  await kit.signIn('admin');
  await open();
  await screen.findByRole('button', { name: 'Réessayer' });
  // Looked for only once the retry button is there: during loading the sentence would be absent
  // anyway and the check would prove nothing.
  expect(screen.queryByText(/calme/)).toBeNull();
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Aucune action critique. La plateforme est calme.');
  await waitFor(() => expect(kit.backend.records.get('platform_stats/recruitment')).toMatchObject({ players: 1 }));
});

test('the assistant says that it has reloaded the data only if it has', async () => {
  await kit.signIn('admin');
  await open();
  fireEvent.press(await screen.findByTestId('admin-nav-ia'));
  await press('Que faire ?');
  const reload = async () => {
    await press(/^Exécuter : Actualiser/);
    await confirm();
  };
  // Refused only after the console has opened on a good read, so the reload alone fails.
  kit.refuseQuery('reel_reports', 'PERMISSION_DENIED');
  await reload();
  // The question was the last dialog until now, so this asks again until the result has taken its
  // place.
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Erreur' }));
  kit.repair();
  await reload();
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'C’est fait' }));
});

test('what is typed in a record outlives a decision and a reload, and overwrites nothing else', async () => {
  const { uid } = await kit.person('coach', {
    display_name: 'Léa',
    is_verified: false,
    verification_status: 'PENDING',
  });
  kit.backend.records.set(`users/${uid}/documents/d1`, {
    type: 'diploma',
    storage_url: 'https://files.test/diploma.pdf',
    uploaded_at: new Date(),
  });
  await kit.signIn('admin');
  await open();
  await press(/^Vérifier Léa/);
  fireEvent.changeText(await screen.findByLabelText('Nom affiché'), 'Léa Martin');
  // Changes the stored account while the typed name is still unsaved: the new town must appear in
  // the form without wiping the name.
  kit.changeAccount(uid, { city: 'Metz', updated_at: new Date() });
  await press('Valider');
  // The question names the paper, and offers it before the decision.
  expect(kit.dialogs.shown.at(-1)?.message).toContain('Diplôme');
  await act(async () => kit.dialogs.press('Ouvrir : Diplôme'));
  expect(fakeLinks.opened).toEqual(['https://files.test/diploma.pdf']);
  // Opening the paper decided nothing, so the decision is asked for a second time and confirmed
  // now.
  await press('Valider');
  await confirm();
  await screen.findByText('Vérifié');
  expect(screen.getByLabelText('Nom affiché').props.value).toBe('Léa Martin');
  await waitFor(() => expect(screen.getByLabelText('Ville').props.value).toBe('Metz'));

  // The question names the person as stored, not as just typed, so the operator sees whose record
  // is about to change.
  await press('Enregistrer');
  expect(kit.dialogs.shown.at(-1)?.message).toContain('Léa · coach');
  await confirm();
  // Three changes from three sources must all be there: the typed name, the town changed meanwhile
  // and the decision. Saving the whole form as first read would put the old town back.
  await waitFor(() =>
    expect(kit.backend.records.get(`users/${uid}`)).toMatchObject({
      display_name: 'Léa Martin',
      city: 'Metz',
      is_verified: true,
    }),
  );
});

test('nobody is validated without a paper, and whoever is refused learns why', async () => {
  // Shared by both accounts. The second sets onboarding_documents_submitted again after the
  // spread, and the later key wins, so only that one counts as having sent papers.
  const signedUp = { is_verified: false, verification_status: 'PENDING', onboarding_documents_submitted: false };
  await kit.person('coach', { ...signedUp, display_name: 'Zoé' });
  const { uid } = await kit.person('coach', { ...signedUp, display_name: 'Léa', onboarding_documents_submitted: true });
  kit.backend.records.set(`users/${uid}/documents/d1`, { type: 'diploma', uploaded_at: new Date() });
  await kit.signIn('admin');
  await open();
  await screen.findByRole('button', { name: /^Vérifier Léa/ });
  // Absence is checked after the other account's button has appeared, hence once the queue is on
  // screen.
  expect(screen.queryByRole('button', { name: /^Vérifier Zoé/ })).toBeNull();
  fireEvent.press(screen.getByTestId('admin-nav-menu'));
  await press(/^Utilisateurs/);
  await press(/^Zoé/);
  await screen.findByText('Aucun document envoyé.');
  expect(screen.getByRole('button', { name: 'Valider' })).toBeDisabled();
  // The sheet has a second one, behind it.
  for (const close of screen.getAllByRole('button', { name: 'Fermer' }).slice(0, 1)) fireEvent.press(close);

  await press(/^Léa/);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Refuser' })).toBeEnabled());
  // Without a reason, this press brings up a request for one instead of a question to confirm. The
  // second press, with the reason typed, is the one that is confirmed.
  await press('Refuser');
  await screen.findByText('Dites à la personne ce qu’elle doit corriger.');
  fireEvent.changeText(screen.getByLabelText('Motif, si vous refusez'), 'Diplôme illisible');
  await press('Refuser');
  await confirm();
  await waitFor(() =>
    expect(kit.backend.records.get(`users/${uid}`)).toMatchObject({ rejection_reason: 'Diplôme illisible' }),
  );
});
