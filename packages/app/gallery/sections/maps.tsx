/*
 * Exercises the map components in three ways: a fixed map with two points, a place search that
 * moves a pin, and a check of the device's position against an area. The search goes from typed
 * text to predictions, then to the details of the chosen place and on to the map. The area check
 * goes from permission to a running position watch, whose location feeds both the inside test and
 * the area modal.
 */
import Box from '@mui/material/Box';
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { Button, MenuListItem, TextField } from 'morvel-ui';
import { useEffect, useState } from 'react';
import type { GeoPoint } from '~/core/maps/GeoPoint';
import { GpsAreaMapModal } from '~/core/maps/GpsAreaMapModal';
import { LocationPermissionModal } from '~/core/maps/LocationPermissionModal';
import { MapView } from '~/core/maps/MapView';
import { getPlaceDetails, getPlacePredictions, type PlacePrediction } from '~/core/maps/placeSearch';
import { useGeolocation } from '~/core/maps/useGeolocation';
import { useIsInside } from '~/core/maps/useIsInside';
import { useMessage } from '~/core/messages/useMessage';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { localize } from '../texts';

const station = { latitude: 35.681236, longitude: 139.767125, radius: 500 };
/**
 * Roughly 280 metres north-east of the station, by the difference in coordinates.
 */
const nearby = { latitude: 35.6835, longitude: 139.7685 };

function Area() {
  const { showError } = useMessage();
  const { permission, currentLocation, requestPermission, watch, unwatch } = useGeolocation();
  // The radius is the station's own, the same one the modal receives through targetData, so the
  // text and the drawn area rest on one value.
  const { isInside } = useIsInside({ locations: [station, currentLocation], radius: station.radius });
  // One value for both modals, so opening one closes the other.
  const [open, setOpen] = useState<'map' | 'help'>();

  // Watching starts only once permission is truthy, and the cleanup stops it on unmount. The
  // hook's functions are dependencies, so a new identity for one of them stops the watch and
  // starts it again.
  useEffect(() => {
    if (!permission) return;
    watch().catch(showError);
    return () => void unwatch();
  }, [permission, watch, unwatch, showError]);

  // Only asks for permission. A grant takes effect through the permission value, which triggers
  // the effect above; a refusal opens the help modal.
  const locate = async () => {
    if (!(await requestPermission())) setOpen('help');
  };
  return (
    <>
      <Button onClick={() => locate().catch(showError)}>{localize('現在地を読む', 'Read the position')}</Button>
      <Button variant="outlined" onClick={() => setOpen('map')}>
        {localize('エリアを開く', 'Open the area')}
      </Button>
      <Typography component="output">{isInside ? localize('エリア内', 'inside') : localize('エリア外', 'outside')}</Typography>
      <GpsAreaMapModal
        open={open === 'map'}
        onClose={() => setOpen(undefined)}
        targetData={station}
        currentData={currentLocation}
        isInside={isInside}
      />
      <LocationPermissionModal open={open === 'help'} onClose={() => setOpen(undefined)} />
    </>
  );
}

function PlaceSearch() {
  const { showError } = useMessage();
  // Stays undefined until MapView reports its map through onLoad. A place chosen before that still
  // sets the pin and merely skips the panning.
  const [map, setMap] = useState<google.maps.Map>();
  const [found, setFound] = useState<PlacePrediction[]>([]);
  const [pin, setPin] = useState<GeoPoint>();

  // Cleared text empties the list without asking for predictions.
  const search = async (text: string) => setFound(text ? await getPlacePredictions(text) : []);
  // A place that cannot be found shows a message and leaves the earlier pin where it was.
  async function choose(placeId: string) {
    const place = (await getPlaceDetails({ placeId })).unwrap();
    if (!place) return showError(localize('場所が見つかりません', 'No such place'));
    const { lat, lng } = place.location;
    setPin({ latitude: lat, longitude: lng });
    if (lat && lng) map?.panTo({ lat, lng });
  }
  return (
    <>
      <TextField
        fullWidth
        placeholder={localize('駅の名前', 'Name of a station')}
        onChange={({ target }) => search(target.value).catch(showError)}
      />
      <List>
        {found.map(({ placeId, mainText, secondaryText }) => (
          <MenuListItem
            key={placeId}
            title={mainText}
            subTitle={secondaryText}
            onClick={() => choose(placeId).catch(showError)}
          />
        ))}
      </List>
      <Box sx={{ height: 250 }}>
        <MapView pinData={pin} onLoad={setMap} />
      </Box>
    </>
  );
}

export function Section() {
  return (
    <InApp>
      <Example title="MapView" stacked>
        <Box sx={{ height: 250 }}>
          <MapView targetData={station} currentData={nearby} />
        </Box>
      </Example>
      <Example title="MapView, getPlacePredictions, getPlaceDetails" stacked>
        <PlaceSearch />
      </Example>
      <Example title="GpsAreaMapModal, LocationPermissionModal, useGeolocation, useIsInside">
        <Area />
      </Example>
    </InApp>
  );
}
