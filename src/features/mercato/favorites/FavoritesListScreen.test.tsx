/*
 * Checks that the favourites list follows a removal made by another component. The list and a
 * separate remove button are mounted in one session, each with its own use of the favourites hook,
 * so the test passes only if the change travels between them.
 */
import { screen } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { press, showInSession } from '@tests/session';
import { Button } from 'react-native';
import { useFavorites } from '@/services/favorites/useFavorites';
import { FavoritesListScreen } from './FavoritesListScreen';

const kit = startKit();
const nothing = () => {};

/** As on the profile that is open over the list. */
function RemoveButton({ owner, uid }: { owner: string; uid: string }) {
  const { toggle } = useFavorites(owner);
  return <Button title="Retirer" onPress={() => void toggle(uid, 'player', false)} />;
}

test('somebody whom another screen removes leaves the list', async () => {
  const { uid } = await kit.person('player', { display_name: 'Inès Caron' });
  const me = await kit.signIn('coach');
  // The record id joins owner and target with two underscores. It is stored before rendering so
  // that the first read finds one favourite.
  kit.backend.records.set(`user_favorites/${me.uid}__${uid}`, { user_uid: me.uid, target_uid: uid });
  await showInSession(
    <>
      <FavoritesListScreen onBack={nothing} onSelectUser={nothing} />
      <RemoveButton owner={me.uid} uid={uid} />
    </>,
  );
  // Waits for the count first; otherwise the press could come before the favourite was loaded.
  await screen.findByText('1 profil enregistré');
  await press('Retirer');
  await screen.findByText('Aucun favori');
});
