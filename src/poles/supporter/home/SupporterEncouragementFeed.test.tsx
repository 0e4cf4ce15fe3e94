/*
 * Drives the encouragement wall as a user would, by labels and buttons, and checks publishing and
 * clapping. The clap buttons' accessibility labels carry author and count, so reading them in
 * order checks the order of the posts as well.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SupporterEncouragementFeed } from './SupporterEncouragementFeed';

const claps = () =>
  screen.getAllByRole('button', { name: /^Applaudir/ }).map(button => button.props.accessibilityLabel);
const add = () => screen.getByRole('button', { name: 'Ajouter au mur' });
const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Votre encouragement'), text);

test('a message joins the wall once, trimmed and clapped, above the earlier ones', () => {
  render(<SupporterEncouragementFeed />);
  write(' \n ');
  expect(add()).toBeDisabled();
  write('  Allez les bleus \n');
  // Kept in a variable so that both presses hit the same element. The first empties the draft, and
  // the second must add nothing.
  const button = add();
  fireEvent.press(button);
  fireEvent.press(button);
  // Fails on two matches as well as on none, so it also proves that the message was added once.
  screen.getByText('Allez les bleus');
  expect(screen.getByLabelText('Votre encouragement').props.value).toBe('');
  write('Encore !');
  fireEvent.press(add());
  expect(claps().slice(0, 3)).toEqual([
    'Applaudir Moi (Supporter), 1',
    'Applaudir Moi (Supporter), 1',
    'Applaudir Thomas L., 24',
  ]);
  // The user's two messages carry no tag, so the count stays at that of the examples.
  expect(screen.getAllByText('Exemple')).toHaveLength(3);
});

test('clapping twice changes nothing, and no other message', () => {
  render(<SupporterEncouragementFeed />);
  const before = claps();
  const clap = () => fireEvent.press(screen.getByRole('button', { name: /^Applaudir Thomas/ }));
  clap();
  expect(claps()).toEqual(['Applaudir Thomas L., 25', ...before.slice(1)]);
  clap();
  expect(claps()).toEqual(before);
});
