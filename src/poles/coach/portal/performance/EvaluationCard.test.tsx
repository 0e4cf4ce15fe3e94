/*
 * Checks that a comment typed in EvaluationCard belongs to one player: it survives a switch to
 * another, and a save stores only the text of the player on screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { showInSession } from '@tests/session';
import { useState } from 'react';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { EvaluationCard } from './EvaluationCard';

const kit = startKit();

/**
 * Holds the selected uid as the card's parent has to, since the card reports a choice through
 * onSelect. The evaluations stay empty and onSaved does nothing, so no reloaded data can account
 * for what the field shows after the save.
 */
function Card({ coach, players }: { coach: User; players: User[] }) {
  const [uid, select] = useState(players[0]?.uid);
  const squad = players.map(player => sanitizePublicUser(player));
  return (
    <EvaluationCard
      profile={coach}
      clubId="lyon"
      players={squad}
      selected={squad.find(player => player.uid === uid)}
      onSelect={select}
      evaluations={[]}
      onSaved={async () => {}}
    />
  );
}

test('a comment stays with the player whom it was typed about, of two with one first name', async () => {
  const account = inClub('lyon');
  // The uid is taken from the account made in the kit, so that the player on screen and the stored
  // one are the same.
  const player = async (display_name: string) => {
    const stored = { display_name, profile: { club_id: 'lyon', age: 25 } };
    return { ...userOf('player', stored), uid: (await kit.person('player', stored)).uid };
  };
  const players = [await player('Lucas Petit'), await player('Lucas Morel')];
  const coach = { ...userOf('coach', account), uid: (await kit.signIn('coach', account)).uid };
  await showInSession(<Card coach={coach} players={players} />);

  const comment = () => screen.getByPlaceholderText('Commentaire coach…');
  fireEvent.changeText(comment(), 'Trop seul devant');
  fireEvent.press(screen.getByRole('radio', { name: 'Lucas Morel' }));
  expect(comment().props.value).toBe('');
  fireEvent.changeText(comment(), 'Très juste');
  fireEvent.press(screen.getByText('Enregistrer l’évaluation'));
  await waitFor(() => expect(kit.storedIn('coach_evaluations')).toHaveLength(1));
  expect(kit.storedIn('coach_evaluations')).toMatchObject([{ player_name: 'Lucas Morel', notes: 'Très juste' }]);
  // Saving clears the draft of Lucas Morel alone; the unsaved one of Lucas Petit has to be back
  // when he is chosen again.
  await waitFor(() => expect(comment().props.value).toBe(''));
  fireEvent.press(screen.getByRole('radio', { name: 'Lucas Petit' }));
  expect(comment().props.value).toBe('Trop seul devant');
});
