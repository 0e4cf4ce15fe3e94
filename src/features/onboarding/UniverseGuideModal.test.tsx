/*
 * Renders the guide for two permitted universes and checks that the card of one is there, while a
 * label outside them is absent.
 */
import { render, screen } from '@testing-library/react-native';
import { UniverseGuideModal } from './UniverseGuideModal';

test('the guide leads only to universes that the person may enter', () => {
  const ignore = () => undefined;
  render(<UniverseGuideModal poles={['pro_club', 'president']} visible onClose={ignore} onSelectPole={ignore} />);
  screen.getByRole('button', { name: /^Club ou Dirigeant/ });
  expect(screen.queryByText('Coach, Entraîneur ou Staff')).toBeNull();
});
