/*
 * Checks how place lookups and searches report their failures, with a stub in place of Google's
 * global object.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { isTransportError } from '~/data/client/OperationError';
import { getPlaceDetails, getPlacePredictions } from './placeSearch';

// Removes the stub, so that the last test runs without any `google`.
afterEach(() => vi.unstubAllGlobals());

/** The service's response for a place: its fields, or an error with a code. */
const stubPlace = (answer: object) =>
  vi.stubGlobal('google', {
    maps: {
      places: {
        Place: class {
          async fetchFields() {
            if ('code' in answer) throw answer;
            return { place: answer };
          }
        },
      },
    },
  });

test('a place that nobody knows is none; one that the service could not look up is a failure', async () => {
  stubPlace({ code: 'NOT_FOUND' });
  expect((await getPlaceDetails({ placeId: 'x' })).unwrap()).toBeNull();
  stubPlace({ code: 'UNAVAILABLE' });
  expect(isTransportError((await getPlaceDetails({ placeId: 'x' })).err())).toBe(true);
  // Here `lat` and `lng` are functions, as in Google's `LatLng`; the result has to hold plain
  // numbers.
  stubPlace({ id: 'x', displayName: 'Tokyo Station', location: { lat: () => 35.7, lng: () => 139.8 } });
  expect((await getPlaceDetails({ placeId: 'x' })).unwrap()).toMatchObject({
    name: 'Tokyo Station',
    location: { lat: 35.7, lng: 139.8 },
  });
});

// Reading the undeclared `google` throws inside an async function, so it becomes a rejection that
// `getPlacePredictions` can wrap.
test("a search before Google's script has loaded rejects with a transport error", async () => {
  await expect(getPlacePredictions('x')).rejects.toSatisfy(isTransportError);
});
