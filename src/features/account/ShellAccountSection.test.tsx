/*
 * Renders the section with and without links and sign-out, then checks its buttons, dividers and
 * title.
 */
import { render, screen } from '@testing-library/react-native';
import { type ShellAccountLink, ShellAccountSection } from './ShellAccountSection';

const tone = { foreground: '#FFF', muted: '#AAA', surface: '#111', border: '#333', destructive: '#F00' };
const link = (label: string): ShellAccountLink => ({ key: label, label, icon: 'people', onPress: () => {} });

// Dividers stand between rows only: two links need one, and sign-out as a third row makes it two.
// With no rows, the title has to be absent too.
test.each([
  [[], false, 0],
  [[], true, 0],
  [['Club', 'Aide'], false, 1],
  [['Club', 'Aide'], true, 2],
])('links %j, sign-out %s: %i dividers', (labels, signsOut, dividers) => {
  render(<ShellAccountSection tone={tone} links={labels.map(link)} onSignOut={signsOut ? () => {} : undefined} />);
  const rows = signsOut ? [...labels, 'Se déconnecter'] : labels;
  expect(screen.queryAllByRole('button').map(row => row.props.accessibilityLabel)).toEqual(rows);
  expect(screen.queryAllByTestId('divider')).toHaveLength(dividers);
  expect(screen.queryByText('Compte') !== null).toBe(rows.length > 0);
});
