import { type OperationError, transportError } from '~/data/client/OperationError';
import { toResult } from '../Result';

export interface PlacePrediction {
  placeId: string;
  mainText: string;
  secondaryText: string;
  description: string;
}

export interface PlaceDetails {
  placeId?: string;
  location: { lat?: number; lng?: number };
  name?: string;
  formattedAddress?: string;
}

/** Places that a text may mean. The map service has to be there: a `MapView` brings it. */
export async function getPlacePredictions(input: string): Promise<PlacePrediction[]> {
  const { predictions } = await askForPredictions(input).catch((error: unknown) => {
    // The service's own message is in English only, and there is none while its code isn't loaded.
    throw transportError(error);
  });
  return predictions.map(({ place_id, structured_formatting, description }) => ({
    placeId: place_id,
    mainText: structured_formatting.main_text,
    secondaryText: structured_formatting.secondary_text,
    description,
  }));
}

const askForPredictions = async (input: string) => new google.maps.places.AutocompleteService().getPlacePredictions({ input });

/** Answers that mean "no such place". Any other answer without a place is a failure. */
const unknown: string[] = ['NOT_FOUND', 'ZERO_RESULTS', 'INVALID_REQUEST'];

/** `map` is what `MapView` hands to `onLoad`. A place that the service doesn't know gives null. */
export function getPlaceDetails({ placeId, map }: { placeId: string; map: google.maps.Map }) {
  const fields = ['place_id', 'geometry', 'name', 'formatted_address'];
  return toResult<PlaceDetails | null, OperationError>((onSuccess, onFailure) => {
    new google.maps.places.PlacesService(map).getDetails({ placeId, fields }, (place, status) => {
      if (!place && !unknown.includes(status)) return onFailure(transportError(status));
      const location = place?.geometry?.location;
      onSuccess(
        place && {
          placeId: place.place_id,
          location: { lat: location?.lat(), lng: location?.lng() },
          name: place.name,
          formattedAddress: place.formatted_address,
        },
      );
    });
  });
}
