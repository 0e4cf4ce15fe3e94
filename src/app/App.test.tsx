import { render, screen } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { App } from './App';

const kit = startKit();

test('the first screen follows the connection to the server', async () => {
  render(<App />);
  expect(await screen.findByText('Connecté au serveur')).toBeTruthy();
  await kit.goOffline();
  expect(await screen.findByText('Pas de connexion. Nouvel essai automatique.')).toBeTruthy();
});
