import { afterEach, expect, test, vi } from 'vitest';
import { isTransportFailure } from '~/data/client/OperationError';
import { getPlaceDetails, getPlacePredictions } from './placeSearch';

afterEach(() => vi.unstubAllGlobals());

const map = {} as google.maps.Map;
const stubDetails = (...answer: unknown[]) =>
  vi.stubGlobal('google', {
    maps: {
      places: {
        PlacesService: class {
          getDetails = (_: object, tell: (...answer: unknown[]) => void) => tell(...answer);
        },
      },
    },
  });

test('a place that nobody knows is none; one that the service could not look up is a failure', async () => {
  stubDetails(null, 'NOT_FOUND');
  expect((await getPlaceDetails({ placeId: 'x', map })).unwrap()).toBeNull();
  stubDetails(null, 'UNKNOWN_ERROR');
  expect(isTransportFailure((await getPlaceDetails({ placeId: 'x', map })).err())).toBe(true);
});

test('a search before the service is there is a failure that can be told', async () => {
  await expect(getPlacePredictions('x')).rejects.toSatisfy(isTransportFailure);
});
