/*
 * Checks that choosing a space with a pill changes what the banner says and where it leads.
 * `Chooser` puts the pills and the banner under one real `AppSpaceProvider`, so a press travels
 * through the shared space and comes back as new text. The callbacks write to a plain array, which
 * the tests compare with the expected hubs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { APP_SPACE_IDS } from '@/core/lines/appSpaces';
import { AppSpaceProvider, useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { AppSpaceBanner } from './AppSpaceBanner';
import { AppSpacePill } from './AppSpacePill';

// The session is an empty object, so whoever reads a profile from it finds none.
jest.mock('@/core/session/useAuth', () => ({ useAuth: () => ({}) }));

function Chooser({ showHubLinks, opened }: { showHubLinks?: boolean; opened: string[] }) {
  const { appSpace, setAppSpace } = useAppSpace();
  return (
    <>
      {APP_SPACE_IDS.map(space => (
        <AppSpacePill key={space} space={space} active={space === appSpace} onPress={() => void setAppSpace(space)} />
      ))}
      <AppSpaceBanner
        showHubLinks={showHubLinks}
        onOpenMenHub={() => opened.push('men')}
        onOpenWomenHub={() => opened.push('women')}
        onOpenUnderU13Hub={() => opened.push('children')}
      />
    </>
  );
}

async function show(showHubLinks?: boolean) {
  const opened: string[] = [];
  // Has to come before the render, because the provider mounts there.
  fakeDeviceStore.reset();
  render(<Chooser showHubLinks={showHubLinks} opened={opened} />, { wrapper: AppSpaceProvider });
  // An empty async `act` lets promises left pending by the first render settle, and applies their
  // updates, before a test looks at the screen.
  await act(async () => {});
  return opened;
}

// Each row holds the pill, the banner's title, its filter, the detail of one link, and the hubs in
// the order of the links. "Jeunes" belongs to the masculine group, so its row expects `women` and
// `children`, but not `men`.
test.each([
  ['Jeunes', 'Korvel Jeunes', 'Football masculin', 'U7 · U9 · U11', ['women', 'children']],
  ['Féminin', 'Korvel Féminin', 'Football féminin', 'U7 F · U9 F · U11 F', ['men', 'children']],
  ['-13', 'Korvel -13', 'U7 à U13', 'Seniors F · jeunes F · -13 F', ['men', 'women']],
])(
  'after the pill "%s" the banner says %s and leads to the other groups',
  async (pill, title, filter, detail, hubs) => {
    const opened = await show(true);
    fireEvent.press(screen.getByRole('radio', { name: pill }));
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(pill);
    for (const text of [title, `Mercato filtré. ${filter}`, detail]) expect(screen.getByText(text)).toBeVisible();
    for (const link of screen.getAllByRole('button', { name: /^Changer\. / })) fireEvent.press(link);
    expect(opened).toEqual(hubs);
  },
);

test('the banner leads nowhere unless it is asked to', async () => {
  await show();
  expect(screen.getByText('Korvel Masculin')).toBeVisible();
  expect(screen.queryByText(/^Changer/)).toBeNull();
});
