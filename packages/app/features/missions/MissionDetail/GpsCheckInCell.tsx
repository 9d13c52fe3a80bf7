/*
 * Tells the fan where a mission can be answered and whether they are there. With location
 * permission it shows an inside or outside chip and a button that opens the map; without it, an
 * explanation and a button to the settings. The position arrives ready-made in `area`, so this
 * cell measures nothing and just displays what its parent knows.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import { useState } from 'react';
import type { GeoPoint } from '~/core/maps/GeoPoint';
import { GpsAreaMapModal } from '~/core/maps/GpsAreaMapModal';
import { GpsInsideChip } from '~/core/maps/GpsInsideChip';
import { LocationPermissionModal } from '~/core/maps/LocationPermissionModal';
import type { AreaState } from '~/core/maps/useArea';
import { useLocationSettings } from '~/core/maps/useLocationSettings';
import { useTranslator } from '~/locales/useTranslator';

interface GpsCheckInCellProps {
  /**
   * The address is optional on top of the point's own data; when it is missing, the cell leaves
   * out the box with the area's name.
   */
  gpsData: GeoPoint & { approximateAddress?: string | null };
  area: AreaState;
}

/** The area in which the mission can be answered, and whether the fan is inside. */
export function GpsCheckInCell({ gpsData, area }: GpsCheckInCellProps) {
  const { t } = useTranslator('gps');
  // The two results belong together: the button calls `openSettings`, and the
  // `LocationPermissionModal` at the end receives `dialogProps`. Without that modal, the hook's
  // dialog would have no place to appear.
  const { openSettings, dialogProps } = useLocationSettings();
  // The map modal sits outside the permission branches, so it stays mounted if the permission
  // changes while it is open.
  const [openMap, setOpenMap] = useState(false);
  const { approximateAddress: areaName } = gpsData;
  // The chip and the map receive the same `isInside` and `isTooRough`, so they can't disagree
  // about the fan's position.
  const { permission, currentLocation, isInside, isTooRough } = area;

  return (
    <Box id="gps-info-cell" sx={{ p: 4, borderRadius: 2, bgcolor: 'grey.50' }}>
      <Stack spacing={3} sx={{ alignItems: 'center', textAlign: 'center' }}>
        <Typography variant="caption" component="p" sx={{ textWrap: 'balance' }}>
          {t('gpsDescription')}
        </Typography>
        {areaName && (
          <Typography variant="subtitle1" component="p" sx={{ px: 4, py: 1, border: 1, borderColor: 'divider', borderRadius: 1 }}>
            {t('areaName', { areaName })}
          </Typography>
        )}
        {permission ? (
          <>
            <GpsInsideChip isInside={isInside} isTooRough={isTooRough} />
            <Button variant="text" color="primary" onClick={() => setOpenMap(true)}>
              {t('confirmMap')}
            </Button>
          </>
        ) : (
          <>
            <Typography variant="subtitle1" component="p" sx={{ whiteSpace: 'pre-line' }}>
              {t('notGpsPermission')}
            </Typography>
            <Button startIcon={<Icons.Window color="inherit" />} onClick={openSettings}>
              {t('toSetting')}
            </Button>
          </>
        )}
      </Stack>
      <GpsAreaMapModal
        open={openMap}
        onClose={() => setOpenMap(false)}
        targetData={gpsData}
        currentData={currentLocation}
        isInside={isInside}
        isTooRough={isTooRough}
      />
      <LocationPermissionModal {...dialogProps} />
    </Box>
  );
}
