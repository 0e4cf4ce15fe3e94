import { act, render, screen } from '@testing-library/react-native';
import { playAuthGreeting } from '@/core/session/greeting';
import { AuthGreetingProvider } from './AuthGreetingProvider';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('whoever asks for the goodbye waits until it has been shown', async () => {
  render(<AuthGreetingProvider />);
  const ended = jest.fn();
  await act(async () => void playAuthGreeting('goodbye', 'Léa').then(ended));
  screen.getByText('Au revoir');
  expect(ended).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(ended).toHaveBeenCalled();
  expect(screen.queryByText('Au revoir')).toBeNull();
});
