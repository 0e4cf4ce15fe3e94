/*
 * Checks which configuration gaps are reported and how the notice shows them. Each case first
 * installs a connection with chosen settings through buildWith, because the issues are derived
 * from that state. The table covers the list of issues; the last test covers the notice's three
 * forms.
 */
import { render, screen } from '@testing-library/react-native';
import { Connection, chooseConnection } from '@/core/backend/app';
import { getAppConfigIssues } from '@/core/backend/configIssues';
import { type FirebaseConfig, firebaseConfig, settings } from '@/core/settings';
import { KorvelConfigNotice } from './KorvelConfigNotice';

/**
 * Overrides go on top of the settings the test run starts with. The push id is reset to empty
 * unless given, so no case inherits it from the one before.
 */
const buildWith = (config: Partial<FirebaseConfig>, pushProjectId = '') => {
  chooseConnection(() => new Connection({ ...firebaseConfig, ...config }));
  settings.pushProjectId = pushProjectId;
};
const KEYS = { apiKey: 'k', projectId: 'p' };

// Without a project only the blocking issue is expected, not the smaller ones beside it. A bucket
// of one space counts as missing.
it.each([
  ['no project', { apiKey: 'k' }, '', ['Korvel n’est pas relié à son serveur']],
  ['neither files nor push', KEYS, '', ['Envoi de fichiers', 'Notifications']],
  ['a blank bucket', { ...KEYS, storageBucket: ' ' }, 'x', ['Envoi de fichiers']],
  ['everything', { ...KEYS, storageBucket: 'b' }, 'x', []],
])('a build with %s: %j', (_case, config, push, titles) => {
  buildWith(config, push);
  expect(getAppConfigIssues().map(issue => issue.title)).toEqual(titles);
});

test('the notice shows what concerns the reader', () => {
  // These keys leave files and push unset: two issues, neither of them blocking.
  buildWith(KEYS);
  const { rerender } = render(<KorvelConfigNotice />);
  expect(screen.getByText('À vérifier')).toBeTruthy();
  // Compact keeps the first issue alone and drops the heading, so 'Notifications' must be gone.
  rerender(<KorvelConfigNotice compact />);
  expect(screen.queryByText('À vérifier')).toBeNull();
  expect(screen.getByText('Envoi de fichiers')).toBeTruthy();
  expect(screen.queryByText('Notifications')).toBeNull();
  rerender(<KorvelConfigNotice blockingOnly />);
  expect(screen.toJSON()).toBeNull();
  // With no keys given the build has no project, which turns the empty blocking notice into one
  // with the stronger heading.
  buildWith({});
  render(<KorvelConfigNotice blockingOnly />);
  expect(screen.getByText('Configuration requise')).toBeTruthy();
});
