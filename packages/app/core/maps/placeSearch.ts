import { type OperationError, transportError } from '~/data/client/OperationError';
import { Err, Ok, type Result } from '../Result';

export interface PlacePrediction {
  placeId: string;
  mainText: string;
  secondaryText: string;
  description: string;
}

interface PlaceDetails {
  placeId?: string;
  location: { lat?: number; lng?: number };
  name?: string;
  formattedAddress?: string;
}

/** Suggests places for what the user types. Needs Google's script, which a mounted `MapView` loads. */
export async function getPlacePredictions(input: string): Promise<PlacePrediction[]> {
  const { suggestions } = await fetchSuggestions(input).catch((error: unknown) => {
    // Google's own message is in English only, and there is none while its script hasn't loaded.
    throw transportError(error);
  });
  return suggestions.flatMap(({ placePrediction: place }) => {
    if (!place) return [];
    const { placeId, mainText, secondaryText, text } = place;
    return { placeId, mainText: (mainText ?? text).text, secondaryText: secondaryText?.text ?? '', description: text.text };
  });
}

const fetchSuggestions = async (input: string) =>
  google.maps.places.AutocompleteSuggestion.fetchAutocompleteSuggestions({ input });

/** Error codes that mean "no such place"; all others mean that the request has failed. */
const notFoundCodes = ['NOT_FOUND', 'INVALID_ARGUMENT', 'INVALID_REQUEST'];

/** Fetches a place's name, address and coordinates; null if Google doesn't know it. */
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
    return notFoundCodes.includes(code) ? Ok(null) : Err(transportError(error));
  }
}
