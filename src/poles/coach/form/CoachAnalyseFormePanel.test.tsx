/*
 * Renders the whole form panel with made-up load signals and checks the visible text, without
 * mocking the analysis. The getByText calls count as checks too, as they throw when the text is
 * not found.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { PlayerLoadSignals } from '@/features/health/form/playerForm';
import { CoachAnalyseFormePanel } from './CoachAnalyseFormePanel';

/**
 * Starts from a player with no activity and nothing declared, so each test states only the signals
 * that matter to it.
 */
const player = (uid: string, over: Partial<PlayerLoadSignals> = {}): PlayerLoadSignals => ({
  uid,
  displayName: uid,
  matchesLast7d: 0,
  minutesLast7d: 0,
  trainingsLast7d: 0,
  declaredFatigue: null,
  daysSinceLastMatch: null,
  ...over,
});

test('shows whoever needs attention, though the table has no room for them, until another is pressed', () => {
  // Twenty players who differ only in fatigue: place 19, 'Joueur 20', declares 9 and the others 1.
  // The table stops at 16 rows, so the one needing attention has no row.
  const squad = Array.from({ length: 20 }, (_, place) =>
    player(`Joueur ${place + 1}`, { trainingsLast7d: 1, declaredFatigue: place === 19 ? 9 : 1 }),
  );
  const onOpenPlayer = jest.fn();
  render(<CoachAnalyseFormePanel loadSignals={squad} wellnessByUid={{}} onOpenPlayer={onOpenPlayer} />);
  screen.getByText('Détail · Joueur 20');
  expect(screen.queryByText('Joueur 17')).toBeNull();
  fireEvent.press(screen.getByText('Joueur 2'));
  screen.getByText('Détail · Joueur 2');
  expect(onOpenPlayer.mock.calls).toEqual([['Joueur 2']]);
});

test('says what is missing instead of an empty squad’s form', () => {
  // Zeros, nulls and no check-in leave nothing to judge, which brings out the messages for missing
  // data.
  render(<CoachAnalyseFormePanel loadSignals={[player('Léa')]} wellnessByUid={{}} />);
  screen.getByText('Donnée indisponible — ajoutez check-in, présences ou minutes.');
  screen.getByText('Donnée indisponible — ajoutez présences, minutes ou fatigue déclarée.');
  fireEvent.press(screen.getByRole('tab', { name: 'Avant match' }));
  screen.getByText('Donnée indisponible pour une analyse avant match.');
  expect(screen.queryByRole('button', { name: 'Adapter les entraînements' })).toBeNull();
});
