/** A player's way into a club, and a founder's. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { useAuth } from '@/core/session/useAuth';
import { CreateClubScreen } from './CreateClubScreen';
import { JoinClubScreen } from './JoinClubScreen';

/**
 * One kit serves the whole file: it stands for the backend, the signed-in account and the dialogs.
 */
const kit = startKit();
const onBack = jest.fn();
const onDone = jest.fn();
// The two mocks are shared by the tests, so their calls must be cleared for the counts further
// down to hold. Both clubs are there before each test; "lyon" appears on screen as "FC lyon".
beforeEach(() => {
  jest.clearAllMocks();
  storeClub(kit, 'lyon');
  storeClub(kit, 'paris', { city: 'Paris' });
});

/**
 * Reads a record straight from the backend by its path, to check what was really written and not
 * what the screen shows.
 */
const stored = (path: string) => kit.backend.records.get(path);
/**
 * Answers the open dialog. The command behind it goes on asynchronously, hence the async `act`.
 */
const agree = (label: string) => act(async () => kit.dialogs.press(label));

/**
 * Takes the profile from the session as the app does, and draws nothing until it is there.
 */
function Joining() {
  const { profile } = useAuth();
  return profile ? <JoinClubScreen profile={profile} onBack={onBack} onJoined={onDone} /> : null;
}
function Founding() {
  const { profile } = useAuth();
  return profile ? <CreateClubScreen profile={profile} onBack={onBack} onCreated={onDone} /> : null;
}

describe('joining', () => {
  it('asks the club that was found by its city, and then no other', async () => {
    const { uid } = await kit.signIn('player');
    await showInSession(<Joining />);
    await screen.findByText('FC lyon');
    // The capitals are deliberate: the stored city is 'Paris', so the search has to ignore case.
    // Waiting for the other club to vanish makes sure that the press below lands on filtered rows.
    fireEvent.changeText(screen.getByLabelText('Nom ou ville…'), 'PARIS');
    await waitFor(() => expect(screen.queryByText('FC lyon')).not.toBeOnTheScreen());
    // The pattern is open at the end because the row's accessible name goes on with its captions
    // after the club's name.
    await press(/^FC paris/);
    await told('Rejoindre le club', 'Associer votre profil à FC paris ?');
    await agree('Rejoindre');
    await screen.findByText(/^Demande en attente : FC paris\./);
    // With a request waiting, `actionFor` has nothing to offer for a club without an invitation or
    // an earlier tie.
    expect(screen.getByRole('button', { name: /^FC paris/ })).toBeDisabled();
    expect(kit.storedIn('memberships')).toMatchObject([{ player_uid: uid, club_id: 'paris', status: 'pending' }]);
    expect(onDone).toHaveBeenCalledTimes(1);
  });

  it('takes a tap on the inviting club for the answer', async () => {
    const { uid } = await kit.signIn('player');
    // The inviter's uid is what makes this an invitation and not the player's own request.
    storeMembership(kit, 'm', 'lyon', uid, { invited_by_uid: 'boss' });
    await showInSession(<Joining />);
    // No question comes in between: the next dialog is already the welcome.
    await press(/^FC lyon/);
    await told('Bienvenue au club', 'Votre profil est maintenant associé à FC lyon.');
    expect(stored('memberships/m')).toMatchObject({ status: 'active' });
  });

  it('names the club that a member would leave, and lets them leave it', async () => {
    const { uid } = await kit.signIn('player', inClub('lyon'));
    storeMembership(kit, 'm', 'lyon', uid, { status: 'active' });
    await showInSession(<Joining />);
    await screen.findByText('Votre club : FC lyon.');
    // One's own club has no action as a row; leaving it goes through the banner.
    expect(screen.getByRole('button', { name: /^FC lyon/ })).toBeDisabled();
    await press(/^FC paris/);
    // A member is told that the move takes effect on acceptance, so asking doesn't end the present
    // membership.
    const move = 'Vous quitterez FC lyon dès que FC paris aura accepté votre demande.';
    await told('Rejoindre le club', `Associer votre profil à FC paris ?\n${move}`);
    await agree('Annuler');
    fireEvent.press(screen.getByText('Quitter le club'));
    await told('Quitter FC lyon ?', expect.stringContaining('Pour revenir, il faudra refaire une demande.'));
    await agree('Quitter le club');
    await told('Quitter le club', 'Vous avez quitté FC lyon.');
    // `toEqual` is strict about extra keys, so this also proves that no club id is left in the
    // profile.
    expect([stored('memberships/m')?.status, stored(`users/${uid}`)?.profile]).toEqual(['left', { age: 26 }]);
  });

  it('lets the invited player accept', async () => {
    const { uid } = await kit.signIn('player');
    storeMembership(kit, 'm', 'lyon', uid, { invited_by_uid: 'boss' });
    await showInSession(<Joining />);
    await screen.findByText('FC lyon vous invite à rejoindre le club.');
    await press('Accepter');
    await told('Bienvenue au club', 'Votre profil est maintenant associé à FC lyon.');
    expect([stored('memberships/m'), stored(`users/${uid}`)]).toMatchObject([{ status: 'active' }, inClub('lyon')]);
  });

  it('offers no request while it isn’t known whether the player has a club', async () => {
    await kit.signIn('player');
    // Only the memberships fail to load. The clubs still arrive, which lets the test look at a row
    // while the standing is unknown.
    kit.refuseQuery('memberships');
    await showInSession(<Joining />);
    await screen.findByRole('button', { name: 'Réessayer' });
    // Treating a failed read as "no club" would let a member ask elsewhere without the warning
    // that they would leave.
    expect(await screen.findByRole('button', { name: /^FC lyon/ })).toBeDisabled();
    kit.repair();
    await press('Réessayer');
    await screen.findByRole('button', { name: /^FC lyon/, disabled: false });
  });
});

describe('founding', () => {
  it('names the present club first, where the founder may return', async () => {
    const { uid } = await kit.signIn('coach', inClub('lyon'));
    // The membership stays active after the founding, and that is what makes the return at the end
    // possible.
    storeMembership(kit, 'm', 'lyon', uid, { status: 'active' });
    await showInSession(<Founding />);
    fill('Nom du club *', 'Étoile');
    fill('Ville *', 'Lyon');
    await press('Créer le club');
    await told('Quitter FC lyon ?', expect.stringContaining('Vous pourrez y revenir'));
    await agree('Annuler');
    // Still the two clubs from the setup, so cancelling has stored nothing.
    expect(kit.storedIn('clubs')).toHaveLength(2);
    await press('Créer le club');
    // `shown` still holds the cancelled question, so a count of two means that the new one is
    // open.
    await waitFor(() => expect(kit.dialogs.shown).toHaveLength(2));
    await agree('Créer et quitter');
    await told('Club créé', 'Étoile est enregistré sur Korvel.');
    // The first screen has to go before the second is shown, or the queries could match elements
    // of both.
    screen.unmount();

    await showInSession(<Joining />);
    await press(/^FC lyon/);
    // The account now belongs to the new club, so the tap on "FC lyon" finds a former club with an
    // active membership and asks about returning, not about joining.
    await told('Revenir à FC lyon ?', expect.stringContaining('Vous en êtes toujours membre'));
    await agree('Revenir');
    await told('Bienvenue au club', 'Votre profil est maintenant associé à FC lyon.');
    expect(stored(`users/${uid}`)).toMatchObject(inClub('lyon'));
  });

  // Declared after a test that uses it, which works because Jest runs the tests once the
  // `describe` body has finished.
  const fill = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

  it('needs a name, and keeps to one club when the link fails at first', async () => {
    const { uid } = await kit.signIn('club');
    await showInSession(<Founding />);
    await press('Créer le club');
    await told('Champs requis', 'Nom du club et ville sont obligatoires.');
    fill('Nom du club *', ' Étoile ');
    // The stray commas and spaces are meant to disappear: 'Seniors,, U19 ,' has to be stored as
    // 'Seniors' and 'U19'.
    fill('Catégories (séparées par des virgules)', 'Seniors,, U19 ,');
    // Lets the club be stored and fails the write that links it to the account, which leaves the
    // founding half done.
    kit.failWrite(`users/${uid}`);
    await press('Créer le club');
    await told('Erreur', 'Accès refusé aux données. Réessayez ou contactez le support.');
    expect(onDone).not.toHaveBeenCalled();

    kit.repair();
    await press('Créer le club');
    await told('Club créé', 'Étoile est enregistré sur Korvel.');
    // Filtered by owner, so the clubs from the setup don't count. A single entry shows that the
    // second press reused the club from the first.
    const own = kit.backend.records.list('clubs').filter(({ data }) => data.owner_uid === uid);
    expect(own.map(({ data }) => data)).toMatchObject([{ name: 'Étoile', categories: ['Seniors', 'U19'] }]);
    expect(stored(`users/${uid}`)).toMatchObject(inClub(own[0]?.id ?? ''));
    expect([onDone, onBack].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  });
});
