/*
 * Shows the area of a gacha that is bound to a place: its address, a small map and how the fan
 * stands to it. With location permission the map carries a zoom button and a chip that says inside
 * or outside; without it a dark layer covers the map and offers the way to the settings. Both
 * buttons pass through the login guard first. Permission, position and the inside test come in as
 * props, so the cell's own state is just which of its two modals is open.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { Button, IconButton, Icons } from 'morvel-ui';
import { openNativeSettings } from '~/core/device/openNativeSettings';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import type { GeoPoint } from '~/core/maps/GeoPoint';
import { GpsAreaMapModal } from '~/core/maps/GpsAreaMapModal';
import { LocationPermissionModal } from '~/core/maps/LocationPermissionModal';
import { MapView } from '~/core/maps/MapView';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';

interface GachaGpsAreaCellProps {
  /**
   * Not nullable: the parent has to check for gpsData before it renders the cell.
   */
  gpsGachaData: NonNullable<GachaDetailNodeFragment['gpsData']>;
  permission: boolean;
  /**
   * Can be null even with permission, as the position comes separately. Both the small map and the
   * large one take it as it is.
   */
  currentLocation: GeoPoint | null;
  /**
   * Shown only under permission, since without it a false wouldn't tell "outside" from "unknown".
   */
  isInside: boolean;
}

/** Where the gacha can be drawn, and whether the fan is there. */
export function GachaGpsAreaCell({ gpsGachaData, permission, currentLocation, isInside }: GachaGpsAreaCellProps) {
  const { t } = useTranslator('gachaDetail');
  const { handleLoginModal } = useLoginGuard();
  const { showError } = useMessage();
  const [openMap, setOpenMap] = useState(false);
  const [openPermission, setOpenPermission] = useState(false);
  // If the coordinates are missing, the map is left out, but the address and the layer or chip
  // still show.
  const { approximateAddress, latitude, longitude } = gpsGachaData;

  // Where webSetting is called, a modal opens in place of the device's settings. The catch is
  // needed because a click handler has nobody waiting for the promise.
  const openSettings = () => openNativeSettings({ webSetting: () => setOpenPermission(true) }).catch(showError);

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
            <GpsAreaStatusChip isInside={isInside} />
          </>
        ) : (
          <Stack spacing={4} sx={locked}>
            <Typography variant="subtitle1" component="p" color="inherit" sx={{ whiteSpace: 'pre-line' }}>
              {t('notGpsPermission')}
            </Typography>
            <Button startIcon={<Icons.Window />} onClick={handleLoginModal(openSettings)}>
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
      />
      <LocationPermissionModal open={openPermission} onClose={() => setOpenPermission(false)} />
    </Box>
  );
}

/**
 * The status role makes this a live region, so a screen reader announces the new text when the fan
 * walks in or out.
 */
function GpsAreaStatusChip({ isInside }: { isInside: boolean }) {
  const { t } = useTranslator('gachaDetail');
  return (
    <Typography
      role="status"
      variant="subtitle2"
      component="p"
      sx={{ ...status, bgcolor: isInside ? 'primary.main' : 'error.main' }}
    >
      {t(isInside ? 'areaExist' : 'areaNotExist')}
    </Typography>
  );
}

/**
 * left puts the chip's edge on the middle of the map and the transform pulls it back by half its
 * own width, so it is centred for a text of any length: a chip 120px wide moves 60px to the left.
 * The line height equals the height to centre the text vertically. The parent's isolation keeps
 * this zIndex from competing with the rest of the page.
 */
const status = {
  position: 'absolute',
  zIndex: 1,
  bottom: 8,
  left: '50%',
  transform: 'translateX(-50%)',
  px: 4,
  height: 24,
  lineHeight: '24px',
  borderRadius: 3,
  color: 'white',
  whiteSpace: 'nowrap',
} as const;

/**
 * inset 0 stretches the layer over the whole box, so it lies above the map and takes the clicks
 * meant for it.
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
