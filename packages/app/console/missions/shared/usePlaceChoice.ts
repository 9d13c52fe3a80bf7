import { useRef, useState } from 'react';
import type { GeoPoint } from '~/core/maps/GeoPoint';
import { getPlaceDetails, getPlacePredictions, type PlacePrediction } from '~/core/maps/placeSearch';
import { useMessage } from '~/core/messages/useMessage';

export interface ChosenPlace extends GeoPoint {
  name?: string;
  address?: string;
  /** The address that is saved with the mission. */
  approximateAddress?: string;
}

/** Searches for places. If two requests are under way, only the later one counts. */
export function usePlaceChoice() {
  const { showError } = useMessage();
  const [predictions, setPredictions] = useState<PlacePrediction[]>();
  const [place, setPlace] = useState<ChosenPlace>();
  const latest = useRef<unknown>(null);

  async function run<Answer>(request: Promise<Answer>, onAnswer: (answer: Answer) => void) {
    latest.current = request;
    try {
      const answer = await request;
      if (latest.current === request) onAnswer(answer);
    } catch (error) {
      if (latest.current === request) showError(error);
    }
  }

  return {
    predictions,
    place,
    removePlace: () => setPlace(undefined),
    async onPlaceSearch(keyword: string) {
      if (keyword) await run(getPlacePredictions(keyword), setPredictions);
    },
    /** The place is shown with the texts of the `prediction`, if the artist has chosen one. */
    onSelectPlace: (placeId: string, prediction?: PlacePrediction) =>
      run(getPlaceDetails({ placeId }), (found) => {
        const details = found.unwrap();
        if (!details && !prediction) return;
        const { name, formattedAddress, location } = details ?? {};
        setPlace({
          name: prediction?.mainText ?? name,
          address: prediction?.secondaryText ?? formattedAddress,
          approximateAddress: formattedAddress || name,
          latitude: location?.lat,
          longitude: location?.lng,
        });
      }),
  };
}

export type PlaceChoice = ReturnType<typeof usePlaceChoice>;
