/*
 * Checks how the provider settles on one app space from the profile, the text stored on the device
 * and the person's own choice. The signed-in person is simulated: mount and become set
 * mockProfile, which the replaced useAuth returns at the next render. The stored text sits in
 * fakeDeviceStore, or comes from slowReading where a test has to decide when a read ends. Reads
 * finish asynchronously, so a test must settle or answer them before it can expect their effect.
 */
import { act, renderHook } from '@testing-library/react-native';
import { userOf } from '@tests/people';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import type { User } from '../records/user';
import { AppSpaceProvider, useAppSpace } from './AppSpaceProvider';

/**
 * Must equal the key inside the provider, which doesn't export it; otherwise texts set here would
 * never be read.
 */
const KEY = 'korvel_app_space';
/**
 * Jest lifts jest.mock above the imports and lets its factory refer only to outside variables
 * whose names begin with "mock". The value is read at each useAuth call, so assigning it is enough
 * before a render.
 */
let mockProfile: User | undefined;
jest.mock('../session/useAuth', () => ({ useAuth: () => ({ profile: mockProfile }) }));

beforeEach(() => fakeDeviceStore.reset());

const playerIn = (app_space?: string) => userOf('player', { app_space });
/**
 * An empty asynchronous act lets pending promise callbacks run and React apply the state that they
 * set.
 */
const settle = () => act(async () => {});

function mount(profile?: User) {
  // Has to come before renderHook, because the provider takes its first space from the profile
  // while it first renders.
  mockProfile = profile;
  const { result, rerender } = renderHook(useAppSpace, { wrapper: AppSpaceProvider });
  const become = (next?: User) => {
    mockProfile = next;
    rerender(undefined);
  };
  return { result, become };
}

// The profile's space beats the device's, the device's beats the default, and an unknown stored
// text falls back to the men's space.
test.each([
  ['girls', 'women', 'girls', 'Jeunes F', 'isGirlsSpace'],
  [undefined, 'women', 'women', 'Korvel Féminin', 'isWomenSpace'],
  [undefined, 'boys', 'boys', 'Korvel Jeunes', 'isBoysSpace'],
  ['under_u13', undefined, 'under_u13', 'Korvel -13', 'isUnderU13Space'],
  [undefined, 'elsewhere', 'men', 'Korvel Masculin', 'isMenSpace'],
  [undefined, undefined, 'men', 'Korvel Masculin', 'isMenSpace'],
])('%s in the profile and %s on the device give %s', async (ofProfile, ofDevice, appSpace, label, flag) => {
  if (ofDevice) fakeDeviceStore.texts.set(KEY, ofDevice);
  const { result } = mount(playerIn(ofProfile));
  expect(result.current).toMatchObject({ appSpace: ofProfile ?? 'men', loading: true });
  await settle();
  expect(result.current).toMatchObject({ appSpace, label });
  // Exactly one true value may remain, which also proves that loading has ended, as it would be
  // listed otherwise.
  expect(Object.entries(result.current).filter(([, value]) => value === true)).toEqual([[flag, true]]);
});

test("a choice is kept on the device, and holds until the profile's space or the account changes", async () => {
  const { result, become } = mount(playerIn('men'));
  await settle();
  await act(() => result.current.setAppSpace('boys'));
  expect(fakeDeviceStore.texts.get(KEY)).toBe('boys');

  // A new profile object with the same uid and space gives the same source string, so the choice
  // survives and nothing is read again.
  become({ ...playerIn('men'), city: 'Nantes' });
  await settle();
  expect(result.current.appSpace).toBe('boys');

  // Another account changes the source, which drops the choice in favour of the profile's space.
  // Loading stays false, since it covers the first read only.
  become(userOf('coach', { app_space: 'men' }));
  expect(result.current.loading).toBe(false);
  await settle();
  expect(result.current.appSpace).toBe('men');

  become(userOf('coach', { app_space: 'women' }));
  await settle();
  expect(result.current.appSpace).toBe('women');

  // Without a profile nothing is decided, so the provider takes what the device holds: the "boys"
  // that the choice above stored, not the "women" shown last.
  become(undefined);
  await settle();
  expect(result.current.appSpace).toBe('boys');
});

/** The device's next read resolves when the returned function is called. */
function slowReading() {
  let answer = (_stored: string) => {};
  const store = jest.requireActual<typeof import('@/platform/deviceStore')>('@/platform/deviceStore');
  jest.spyOn(store, 'getStored').mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  return (stored: string) => act(async () => answer(stored));
}

test('a slow reading for the last account changes nothing for the next', async () => {
  const answerFirst = slowReading();
  const { result, become } = mount(playerIn());
  const answerSecond = slowReading();
  become(userOf('coach'));
  // The change of account has already cleaned up the first effect, so its answer is ignored and
  // loading goes on until the second read ends.
  await answerFirst('boys');
  expect(result.current).toMatchObject({ appSpace: 'men', loading: true });
  await answerSecond('women');
  expect(result.current).toMatchObject({ appSpace: 'women', loading: false });
});

test.each(['men', undefined])('a minor with %s in the profile stays where a correction put them', async ofProfile => {
  const answer = slowReading();
  const { result } = mount(playerIn(ofProfile));
  // The choice is made while the read is still open and marks the space as decided. The late "men"
  // then ends the loading but can't replace "boys".
  await act(() => result.current.setAppSpace('boys'));
  await answer('men');
  expect(result.current).toMatchObject({ appSpace: 'boys', loading: false });
});

test('a broken device store ends the loading, and a choice holds though its caller hears of the failure', async () => {
  fakeDeviceStore.broken = true;
  const { result } = mount();
  await settle();
  expect(result.current).toMatchObject({ appSpace: 'men', loading: false });
  // The space is changed before the device is asked to store it, and the promise of the storing
  // goes back to the caller. So the failure reaches the caller while the choice stays.
  await act(() => expect(result.current.setAppSpace('boys')).rejects.toThrow('broken'));
  expect(result.current.appSpace).toBe('boys');
});

test('outside its holder the space is an error', () => {
  expect(() => renderHook(useAppSpace)).toThrow('useAppSpace doit être utilisé dans AppSpaceProvider');
});
