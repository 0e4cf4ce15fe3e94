/*
 * Runs the post screen against the test kit, as a player who applies and as a coach who reviews.
 * Each test signs someone in, stores its records and only then opens the screen, since the screen
 * reads them as it opens. What follows goes through the visible labels, and the checks look both
 * at the screen and at what the kit has stored. The post always has the id "p", which ties the
 * stored record to the screen that is rendered.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storeApplication, storePost } from '@tests/market';
import { press, showInSession, told } from '@tests/session';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { RecruitmentPostScreen } from './RecruitmentPostScreen';

// Replaces one hook and keeps the rest of the module real. The stub holds no commands, so a test
// that pressed a guest's buttons would find nothing to call.
jest.mock('@/navigation/tabNavigation', () => ({
  ...jest.requireActual('@/navigation/tabNavigation'),
  useTabCommands: () => ({}),
}));

const kit = startKit();
// Puts console.warn back after the test that silences it, so that warnings in later tests still
// show.
afterEach(() => jest.restoreAllMocks());

/**
 * A component of its own because useSessionProfile is a hook and has to run inside the rendered
 * session.
 */
const Shown = () => <RecruitmentPostScreen postId="p" profile={useSessionProfile()} onBack={() => {}} />;
const open = () => showInSession(<Shown />);
const applications = () => kit.storedIn('recruitment_applications');
/**
 * The overrides are spread last, so { status: 'CLOSED' } wins over whatever stands before it.
 */
const post = (over: object = {}) =>
  storePost(kit, 'p', { title: 'Gardien', club_name: 'FC Lyon', position: 'Gardien', city: 'Lyon', ...over });

test('a player’s own letter survives a failure, and is sent once', async () => {
  const { uid } = await kit.signIn('player');
  post();
  await open();
  // Ten characters, under the minimum of 20, so the press ends at the field's message.
  fireEvent.changeText(await screen.findByLabelText('Votre lettre'), 'Trop court');
  await press('Envoyer ma candidature');
  await screen.findByText('Rédigez au moins 20 caractères pour vous présenter.');

  fireEvent.changeText(screen.getByLabelText('Votre lettre'), 'Gardienne depuis dix ans, libre le soir.');
  jest.spyOn(console, 'warn').mockImplementation();
  // Has to be set before the press and repaired before the next one: the first attempt fails while
  // storing, the second goes through with the same text.
  kit.failWrite('recruitment_applications');
  await press('Envoyer ma candidature');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Erreur' }));
  kit.repair();
  expect(screen.getByLabelText('Votre lettre')).toHaveDisplayValue('Gardienne depuis dix ans, libre le soir.');
  await press('Envoyer ma candidature');
  await told('Candidature envoyée', 'Le club pourra consulter votre profil.');
  await screen.findByText('Le club a reçu votre profil. Vous serez notifié en cas de réponse.');
  // Matching against an array also compares its length, so a second stored application would fail
  // here.
  expect(applications()).toMatchObject([{ player_uid: uid, cover_letter: 'Gardienne depuis dix ans, libre le soir.' }]);
});

test('a closed post takes no letter, and a deleted one says so', async () => {
  await kit.signIn('player');
  post({ status: 'CLOSED' });
  await open();
  await screen.findByText('Cette annonce n’accepte plus de candidatures.');
  expect(screen.queryByLabelText('Votre lettre')).toBeNull();

  screen.unmount();
  kit.backend.records.delete('recruitment_posts/p');
  await open();
  await screen.findByText('Annonce introuvable ou fermée.');
});

test('a document that was filled in but not added is saved too, and none twice', async () => {
  const player = await kit.person('player');
  await kit.signIn('coach', inClub('lyon'));
  post();
  storeApplication(kit, 'a', 'p', player.uid);
  await open();
  await press('Docs');
  const fillIn = (label: string, link: string) => {
    fireEvent.changeText(screen.getByLabelText('Libellé'), label);
    fireEvent.changeText(screen.getByLabelText('Lien'), link);
  };
  fillIn('CV', 'https://lyon.test/cv.pdf');
  await press('Ajouter');
  // Adding clears the label but leaves the link, so this second press offers the same address
  // again and is refused.
  await press('Ajouter');
  await screen.findByText('Ce document est déjà dans la liste.');
  fillIn('Plan', 'ftp://lyon.test/plan');
  await press('Enregistrer');
  await screen.findByText('Utilisez un lien https vers le document.');
  fillIn('Plan', 'https://lyon.test/plan');
  await press('Enregistrer');
  await screen.findByText('2 documents partagés');
  expect(applications()).toMatchObject([{ status: 'VIEWED', shared_documents: [{ label: 'CV' }, { label: 'Plan' }] }]);
});

test('a coach of the club moves an application on, and the refused player is told why', async () => {
  const player = await kit.person('player');
  await kit.signIn('coach', inClub('lyon'));
  post();
  storeApplication(kit, 'a', 'p', player.uid);
  await open();
  // The order matters: "Shortlist" appears only once the application is VIEWED.
  await press('En revue');
  await press('Shortlist');
  await waitFor(() => expect(applications()).toMatchObject([{ status: 'IN_PROGRESS', pipeline_stage: 'shortlist' }]));
  await press('Refuser');
  fireEvent.changeText(screen.getByLabelText(/^Motif optionnel/), ' Poste pourvu ');
  await press('Confirmer le refus');
  await screen.findByText('Motif : Poste pourvu');
  expect(screen.queryByText('Recruter')).toBeNull();
  // Three moves, three messages, each addressed to the player and none to the coach.
  expect(kit.storedIn('push_outbox').map(({ recipient_uid }) => recipient_uid)).toEqual([
    player.uid,
    player.uid,
    player.uid,
  ]);
});
