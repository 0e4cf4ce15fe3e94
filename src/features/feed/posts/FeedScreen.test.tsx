/*
 * Exercises the feed screen in a signed-in session on the test kit's backend. One test covers the
 * compose panel and its refusals, the other the list's order, search and type filter. Both find
 * elements by their French labels, so a changed wording breaks them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import type { ComponentProps } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { FeedScreen } from './FeedScreen';

const kit = startKit();

/**
 * Takes the profile from the session and renders nothing until it is there; hence the `find`
 * queries that wait after mounting.
 */
function OwnFeed(props: Pick<ComponentProps<typeof FeedScreen>, 'panel' | 'onPublished'>) {
  const profile = useSessionProfile();
  return profile ? <FeedScreen profile={profile} {...props} /> : null;
}

const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The space in the pattern keeps out the field label 'Titre' and leaves the post titles, in the
 * order shown.
 */
const titles = () => screen.getAllByText(/^Titre /).map(({ props }) => props.children);

test('a piece of news needs a text, and stays typed when it can’t be published', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const onPublished = jest.fn();
  await kit.signIn('coach', { is_verified: false });
  await showInSession(<OwnFeed panel="compose" onPublished={onPublished} />);
  await screen.findByLabelText('Titre');
  expect(screen.queryByRole('checkbox', { name: '+ Sondage' })).toBeNull();
  write('Titre', 'Tournoi');
  await press('Publier');
  await told('Champs requis', 'Titre et contenu obligatoires.');
  // With both fields filled, the check for verification is reached, which the missing text had
  // hidden before.
  write('Contenu de l’actualité…', 'Samedi');
  await press('Publier');
  await told('Erreur', 'Votre compte doit être vérifié par Korvel avant de publier sur le fil.');
  expect(screen.getByLabelText('Titre').props.value).toBe('Tournoi');
  expect(onPublished).not.toHaveBeenCalled();
});

test('the list puts what is near first, and searches from the newest', async () => {
  const postOf = (title: string, day: number, body = '') =>
    kit.backend.records.set(`platform_feed/${day}`, {
      type: 'news',
      audience: 'all',
      title,
      body,
      created_at: new Date(2026, 0, day),
    });
  postOf('Titre ancien', 1, 'Chez nous, à Valserre : la relève');
  postOf('Titre récent', 2, 'La releve');
  postOf('Titre neuf', 3);
  await kit.signIn('player', { city: 'Valserre' });
  await showInSession(<OwnFeed panel="list" />);
  await screen.findByText('Titre ancien');
  // The oldest post leads here: its text names Valserre, the player's city.
  expect(titles()[0]).toBe('Titre ancien');
  // The leading space and the accent must not matter: 'relève' and 'releve' both match, while
  // 'Titre neuf' has neither and drops out.
  write('Rechercher…', ' Relève');
  await waitFor(() => expect(titles()).toEqual(['Titre récent', 'Titre ancien']));
  fireEvent.press(screen.getByRole('button', { name: /Type de contenu/ }));
  fireEvent.press(screen.getByRole('radio', { name: 'Sondages' }));
  // The three posts are news, so the filter for polls leaves nothing.
  await screen.findByText('Aucune publication pour le moment.');
});
