/*
 * Checks how the provider behaves when reads of the club succeed, fail or arrive late. Each test
 * first mounts it for a signed-in club with a stored colour and waits until that colour shows,
 * then makes the service fail or answer out of turn. The account is a mocked variable, so a move
 * to another club is a change of that variable followed by a new render.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { clubsService } from '@/core/clubs/clubsService';
import { type Club, clubFromFirestore } from '@/core/records/club';
import { ClubThemeProvider } from './ClubThemeProvider';
import { useClubTheme } from './useClubTheme';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * name starts with "mock". The value is read at each call, so a later assignment takes effect on
 * the next render.
 */
let mockUser = userOf('club');
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => mockUser }));

const kit = startKit();
// Takes the spies off the shared service, or one test's failing reads would go on in the next.
afterEach(() => jest.restoreAllMocks());

const RED = '#E53935';
const BLUE = '#1E88E5';

async function mount() {
  await kit.signIn('club', inClub('lyon'));
  // The spaces around the logo's address are deliberate: the theme is expected to hold it trimmed.
  storeClub(kit, 'lyon', { primary_color: RED, logo_url: ' crest.png ', created_at: new Date(2020, 0, 1) });
  mockUser = userOf('club', inClub('lyon'));
  const { result, rerender } = renderHook(useClubTheme, { wrapper: ClubThemeProvider });
  // Nothing is loaded on the first render, and the theme has to say so.
  expect(result.current.ready).toBe(false);
  await waitFor(() =>
    expect(result.current).toMatchObject({ ready: true, logoUrl: 'crest.png', tokens: { accent: RED } }),
  );
  const moveTo = (clubId: string) => {
    mockUser = userOf('club', inClub(clubId));
    // The async act waits for the load that the new club sets off, so the caller can check the
    // result at once.
    return act(async () => rerender(undefined));
  };
  return { result, moveTo };
}

test('a refresh that fails, or finds nothing new, draws nothing again', async () => {
  const { result } = await mount();
  const shown = result.current;
  await act(shown.refreshClub);
  jest.spyOn(clubsService, 'getById').mockRejectedValue(new Error('Pas de réseau.'));
  await act(shown.refreshClub);
  // Compares identity, not content: a new object with equal values would draw every reader of the
  // context again. The first refresh reads the same club, the second one fails.
  expect(result.current).toBe(shown);
});

test('another club that can’t be read is not shown in the colours of the last', async () => {
  const { result, moveTo } = await mount();
  jest.spyOn(clubsService, 'getById').mockRejectedValue(new Error('Pas de réseau.'));
  await moveTo('nantes');
  // The load is over although it failed, and the accent is the one used when there is no brand,
  // not the red of "lyon".
  expect(result.current).toMatchObject({
    ready: true,
    club: undefined,
    brand: undefined,
    tokens: { accent: '#10B981' },
  });
});

// The slow read starts first, the blue is applied, a second read fails, and only then does the
// first answer with the old red. Blue has to survive both.
test('saved colours outlast a read from before, and a failed one after', async () => {
  const { result } = await mount();
  // Replaced by the promise's own resolve, which lets the test decide when the slow read ends.
  let answer = (_club: Club) => {};
  const slow = new Promise<Club>(resolve => {
    answer = resolve;
  });
  // Only the next read is slow; the ones after it fail.
  jest.spyOn(clubsService, 'getById').mockReturnValueOnce(slow).mockRejectedValue(new Error('Pas de réseau.'));
  await act(async () => {
    // Not awaited here, since it can't finish before the answer is given further down.
    const earlier = result.current.refreshClub();
    result.current.applyBrandColors(BLUE, '#FFFFFF');
    await result.current.refreshClub();
    answer(clubFromFirestore('lyon', { primary_color: RED }));
    await earlier;
  });
  expect(result.current).toMatchObject({ club: { primary_color: BLUE }, tokens: { accent: BLUE } });
});
