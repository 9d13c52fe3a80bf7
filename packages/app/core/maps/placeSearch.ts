import { type OperationError, transportError } from '~/data/client/OperationError';
import { Err, Ok, type Result } from '../Result';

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
  const { suggestions } = await askForSuggestions(input).catch((error: unknown) => {
    // The service's own message is in English only, and there is none while its code isn't loaded.
    throw transportError(error);
  });
  return suggestions.flatMap(({ placePrediction: place }) => {
    if (!place) return [];
    const { placeId, mainText, secondaryText, text } = place;
    return { placeId, mainText: (mainText ?? text).text, secondaryText: secondaryText?.text ?? '', description: text.text };
  });
}

const askForSuggestions = async (input: string) =>
  google.maps.places.AutocompleteSuggestion.fetchAutocompleteSuggestions({ input });

/** Answers that mean "no such place". Any other failure leaves it open. */
const unknown = ['NOT_FOUND', 'INVALID_ARGUMENT', 'INVALID_REQUEST'];

/** A place that the service doesn't know gives null. */
export async function getPlaceDetails({ placeId }: { placeId: string }): Promise<Result<PlaceDetails | null, OperationError>> {
  try {
    const wanted = new google.maps.places.Place({ id: placeId });
    const { place } = await wanted.fetchFields({ fields: ['location', 'displayName', 'formattedAddress'] });
    return Ok({
      placeId: place.id,
      location: { lat: place.location?.lat(), lng: place.location?.lng() },
      name: place.displayName ?? undefined,
      formattedAddress: place.formattedAddress ?? undefined,
    });
  } catch (error) {
    const { code = '' } = error as { code?: string };
    return unknown.includes(code) ? Ok(null) : Err(transportError(error));
  }
}
