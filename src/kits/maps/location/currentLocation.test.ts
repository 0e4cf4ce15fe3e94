/*
 * Checks the messages and the life of a trip's watch against a fake device location, whose
 * permission and position the tests set themselves.
 */
import { fakeLocation } from '@/platform/location.fake';
import { captureCurrentLocation, watchTripLocation } from './currentLocation';

// The fake is shared by the tests, so a permission or a watch would otherwise carry over.
afterEach(() => fakeLocation.reset());

// A refusal has its own sentence for a trip, told apart by its ending; an unavailable device gives
// the same one in both cases.
test.each([
  ['refused', 'Autorisez la localisation pour partager votre position.', /pendant le trajet\.$/],
  ['unavailable', /^La géolocalisation n'est pas disponible/, /^La géolocalisation n'est pas disponible/],
] as const)('a position that is %s says why', async (permission, forOne, forTrip) => {
  fakeLocation.permission = permission;
  await expect(captureCurrentLocation()).rejects.toThrow(forOne);
  await expect(watchTripLocation(jest.fn())).rejects.toThrow(forTrip);
});

test('a trip reports its positions until it ends', async () => {
  const [onFix, onError] = [jest.fn(), jest.fn()];
  const watch = await watchTripLocation(onFix, onError);
  expect(fakeLocation.watches).toMatchObject([{ interval: 8_000, distance: 25 }]);
  fakeLocation.move({ latitude: 45.7, longitude: 4.8, heading: 90, accuracy: 12 });
  fakeLocation.watches[0]?.onError?.();
  watch.remove();
  // Comes after `remove`, so `onFix` must still have a single call.
  fakeLocation.move({ latitude: 45.8, longitude: 4.8 });
  expect(onFix.mock.calls).toEqual([[{ latitude: 45.7, longitude: 4.8, heading: 90, accuracy_m: 12 }]]);
  expect(onError.mock.calls).toEqual([['Impossible de récupérer votre position. Réessayez dans un moment.']]);
});
