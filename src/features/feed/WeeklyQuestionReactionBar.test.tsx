/*
 * Checks that the viewer's own reaction outlives a later `reactions` prop that lacks it, while the
 * other person's reaction follows that prop.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { weeklyQuestionReactionsService } from '@/services/feed/weeklyQuestionReactionsService';
import { WeeklyQuestionReactionBar } from './WeeklyQuestionReactionBar';

test('a reaction stays when a list arrives that was read before it', async () => {
  // Both reactions come back from the service, so the count after the press is 2.
  jest.spyOn(weeklyQuestionReactionsService, 'toggle').mockResolvedValue({ me: 'clap', other: 'clap' });
  const bar = (other: 'clap' | 'fire') => (
    <WeeklyQuestionReactionBar
      {...{
        questionId: 'q',
        responseUid: 'r',
        viewerUid: 'me',
        reactions: { other },
        look: { accent: '#fff', soft: '#eee' },
      }}
    />
  );
  render(bar('clap'));
  await act(async () => fireEvent.press(screen.getByRole('checkbox', { name: 'Bravo, 1' })));
  expect(screen.getByRole('checkbox', { name: 'Bravo, 2' })).toBeChecked();
  // The new list has the other person on `fire` and no entry for `me`: Bravo drops from 2 to 1,
  // and that one is the viewer's.
  screen.rerender(bar('fire'));
  expect(screen.getByRole('checkbox', { name: 'Bravo, 1' })).toBeChecked();
  expect(screen.getByRole('checkbox', { name: 'Feu, 1' })).not.toBeChecked();
});
