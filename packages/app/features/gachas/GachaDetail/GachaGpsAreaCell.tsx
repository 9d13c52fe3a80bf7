/*
 * Shows the area a gacha is bound to: its address and a map, and over the map either the fan's
 * status or a prompt to allow location access. Position and permission come in as props; nothing
 * here locates the fan. The large map gets the same data as the small one, so the two agree.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, IconButton, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import type { GeoPoint } from '~/core/maps/GeoPoint';
import { GpsAreaMapModal } from '~/core/maps/GpsAreaMapModal';
import { GpsInsideChip } from '~/core/maps/GpsInsideChip';
import { LocationPermissionModal } from '~/core/maps/LocationPermissionModal';
import { MapView } from '~/core/maps/MapView';
import { useLocationSettings } from '~/core/maps/useLocationSettings';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';
import { useTranslator } from '~/locales/useTranslator';

interface GachaGpsAreaCellProps {
  gpsGachaData: NonNullable<GachaDetailNodeFragment['gpsData']>;
  /**
   * Without it a dark cover lies over the map, and neither the zoom button nor the status chip is
   * shown.
   */
  permission: boolean;
  /**
   * Null while no position is known. The map doesn't wait for it and can show the target area
   * alone.
   */
  currentLocation: GeoPoint | null;
  /**
   * Undefined is a third answer beside inside and outside: there is no result. The main section
   * blocks drawing for it just as for false.
   */
  isInside: boolean | undefined;
  /**
   * Handed on to the chip and the large map; it changes nothing in the layout here.
   */
  isTooRough: boolean;
}

/** Where the gacha can be drawn, and whether the fan is there. */
export function GachaGpsAreaCell({ gpsGachaData, permission, currentLocation, isInside, isTooRough }: GachaGpsAreaCellProps) {
  const { t } = useTranslator('gachaDetail');
  const { handleLoginModal } = useLoginGuard();
  // These belong together: openSettings goes to the button on the cover, dialogProps to the modal
  // at the end.
  const { openSettings, dialogProps } = useLocationSettings();
  // The large map is rendered outside the permission branch, so a change of permission doesn't
  // unmount it while it is open.
  const [openMap, setOpenMap] = useState(false);
  const { approximateAddress, latitude, longitude } = gpsGachaData;

  // The map box and the map each isolate their stacking order. Layers inside the map therefore
  // can't rise above the overlays, for which zIndex 1 is enough.
  return (
    <Box id="gps-info-cell" sx={{ px: 5, pb: 5 }}>
      <Typography variant="caption" component="p" sx={{ mb: 2 }}>
        {t('gpsDescription')}
      </Typography>
      <Typography variant="subtitle1" component="p" sx={{ p: 2, border: 1, borderColor: 'divider', textAlign: 'center' }}>
        {t('areaName', { areaName: approximateAddress })}
      </Typography>
      <Box sx={{ position: 'relative', isolation: 'isolate', height: 250, mt: 2, overflow: 'hidden', bgcolor: 'grey.100' }}>
        {!!latitude && !!longitude && (
          <MapView
            targetData={gpsGachaData}
            currentData={currentLocation}
            mapContainerStyle={{ width: '100%', height: '100%', isolation: 'isolate' }}
          />
        )}
        {permission ? (
          <>
            <IconButton.Zoom
              bgcolor="background.paper"
              onClick={handleLoginModal(() => setOpenMap(true))}
              sx={{ position: 'absolute', zIndex: 1, top: 8, right: 8 }}
            />
            <GpsInsideChip
              isInside={isInside}
              isTooRough={isTooRough}
              sx={{ position: 'absolute', zIndex: 1, bottom: 8, left: '50%', transform: 'translateX(-50%)' }}
            />
          </>
        ) : (
          <Stack spacing={4} sx={locked}>
            <Typography variant="subtitle1" component="p" color="inherit" sx={{ whiteSpace: 'pre-line' }}>
              {t('notGpsPermission')}
            </Typography>
            <Button startIcon={<Icons.Window color="inherit" />} onClick={handleLoginModal(openSettings)}>
              {t('toSetting')}
            </Button>
          </Stack>
        )}
      </Box>
      <GpsAreaMapModal
        open={openMap}
        onClose={() => setOpenMap(false)}
        targetData={gpsGachaData}
        currentData={currentLocation}
        isInside={isInside}
        isTooRough={isTooRough}
      />
      <LocationPermissionModal {...dialogProps} />
    </Box>
  );
}

/**
 * Fills the whole map box, which also keeps clicks off the map beneath.
 */
const locked = {
  position: 'absolute',
  inset: 0,
  zIndex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  bgcolor: 'rgb(0 0 0 / 72%)',
  color: 'white',
  textAlign: 'center',
} as const;
