/*
 * Runs the coach's video screen against the test kit's backend. A failed read has to offer a retry
 * instead of passing for an empty library, and a video that the club imports has to reach the
 * coach of the same club.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubVideoScreen } from '@/poles/club/video/ClubVideoScreen';
import { CoachMesVideosScreen } from './CoachMesVideosScreen';

const kit = startKit();

/**
 * The screen requires a profile, so this wrapper takes it from the session and shows nothing
 * without one.
 */
function Videos() {
  const profile = useSessionProfile();
  return profile ? <CoachMesVideosScreen profile={profile} /> : null;
}

beforeEach(() => storeClub(kit, 'lyon'));

test('a library that can’t be read isn’t an empty one', async () => {
  await kit.signIn('coach', inClub('lyon'));
  // The retry button must be there and the text for an empty library must not. After the repair
  // the same library does read as empty, so only the failure made the difference.
  kit.refuseQuery('club_match_videos', 'INTERNAL');
  await showInSession(<Videos />);
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByText('Pas encore de vidéos')).toBeNull();
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Pas encore de vidéos');
});

test('what the club imports, its coach finds, prepares and follows', async () => {
  const club = await kit.signIn('club', inClub('lyon'));
  // The user's uid is known only after signing in, so the club gets its owner here and not when it
  // is stored.
  kit.backend.records.update('clubs/lyon', { owner_uid: club.uid });
  await showInSession(<ClubVideoScreen />);
  fireEvent.press(await screen.findByRole('tab', { name: 'Importer' }));
  // The first press comes without a title and must be answered by a notice; the second one, with a
  // title, imports.
  await press('Importer une vidéo');
  await told('Match', 'Indiquez le titre du match.');
  fireEvent.changeText(screen.getByLabelText('Titre du match'), 'Lyon – Nice');
  await press('Importer une vidéo');
  await screen.findByText('Lyon – Nice');
  screen.unmount();

  // The coach signs in to the same club on a newly shown screen, so the match found there comes
  // from what the club stored.
  await kit.signIn('coach', inClub('lyon'));
  await showInSession(<Videos />);
  await screen.findByRole('header', { name: 'Lyon – Nice' });
  // Nothing was picked in the library, so the match selected here is the first of the list.
  await press('Préparer');
  await screen.findByText('Match sélectionné : Lyon – Nice');
  await press('Live Center');
  await screen.findByText('Pas de captation live');
});
