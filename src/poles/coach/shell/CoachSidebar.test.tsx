/*
 * Checks that the sidebar marks exactly one row as selected, even for a destination without a row,
 * which lights the row of its main tab instead.
 */
import { screen } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { showInSession } from '@tests/session';
import { resolveCoachSidebarFolders } from '../coachNavAccess';
import { CoachSidebar } from './CoachSidebar';

const kit = startKit();
/**
 * Built once with both permissions granted, and shared by all cases.
 */
const folders = resolveCoachSidebarFolders({ canSmartTactics: true, canVideo: true });

test.each([
  ['today', 'Accueil'],
  ['carpool', 'Covoiturage'],
  ['messages', 'Profil'], // has no row of its own
])('on the page %s only the row %s is highlighted', async (activeId, name) => {
  const none = jest.fn();
  await kit.signIn('coach');
  await showInSession(
    <CoachSidebar
      activeId={activeId}
      coachName="Nicolas"
      folders={folders}
      onSelect={none}
      onOpenHelp={none}
      onSignOut={none}
    />,
  );
  // This throws if no row is selected, and comparing the whole list of labels below fails if there
  // is a second one.
  const lit = screen.getAllByRole('button', { selected: true });
  expect(lit.map(row => row.props.accessibilityLabel)).toEqual([name]);
});
