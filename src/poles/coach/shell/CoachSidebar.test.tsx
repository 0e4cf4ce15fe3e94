import { render, screen } from '@testing-library/react-native';
import { resolveCoachSidebarFolders } from '../coachNavAccess';
import { CoachSidebar } from './CoachSidebar';

const folders = resolveCoachSidebarFolders({ canSmartTactics: true, canVideo: true });

test.each([
  ['today', 'Accueil'],
  ['carpool', 'Covoiturage'],
  ['messages', 'Profil'], // has no row of its own
])('on the page %s only the row %s is highlighted', (activeId, name) => {
  const none = jest.fn();
  render(
    <CoachSidebar
      activeId={activeId}
      coachName="Nicolas"
      folders={folders}
      onSelect={none}
      onOpenHelp={none}
      onSignOut={none}
    />,
  );
  const lit = screen.getAllByRole('button', { selected: true });
  expect(lit.map(row => row.props.accessibilityLabel)).toEqual([name]);
});
