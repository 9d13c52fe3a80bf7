/*
 * Shows an area on a full-screen map under a status banner. The caller passes in both positions
 * and the verdict, so nothing here measures a distance or reads the phone's position. The map is
 * left out until the target has usable coordinates, while the banner depends on `isInside` alone.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { bottomInset, Fade, IconButton, Modal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { BaseLayout } from '../frame/BaseLayout';
import { OverlayPage } from '../frame/OverlayPage';
import { type GeoPoint, isKnownPoint } from './GeoPoint';
import { MapView } from './MapView';

interface GpsAreaMapModalProps {
  /**
   * Needs a latitude and a longitude other than 0, or the space under the banner stays empty.
   */
  targetData?: GeoPoint | null;
  currentData?: GeoPoint | null;
  open?: boolean;
  onClose?: () => void;
  /** Undefined until the position is known. */
  isInside?: boolean;
  /**
   * Replaces the inside or outside text with one for an unknown place. It only shows while
   * `isInside` is defined, as the banner is hidden otherwise, and the colour still follows
   * `isInside`.
   */
  isTooRough: boolean;
}

/**
 * In pixels. The map takes 100% minus this height, and a hidden banner keeps its place, so the map
 * doesn't jump when the answer arrives.
 */
const bannerHeight = 24;

/** Full-screen map of an area, with a banner that says whether the user is inside. */
export function GpsAreaMapModal(props: GpsAreaMapModalProps) {
  const { targetData, currentData, open = true, onClose = () => {}, isInside, isTooRough } = props;
  const { t } = useTranslator('gps');
  return (
    <Modal bare open={open} onClose={onClose} aria-label={t('area')} className="GpsAreaMapModal">
      <Fade in>
        <OverlayPage>
          <BaseLayout
            isFullScreen
            disabledScroll
            header={{
              type: 'modal',
              title: t('area'),
              left: <IconButton.Close edge="start" size="medium" onClick={onClose} />,
            }}
          >
            <Box
              role="status"
              sx={{
                display: 'grid',
                placeItems: 'center',
                height: bannerHeight,
                bgcolor: isInside ? 'primary.main' : 'error.main',
                color: 'white',
                visibility: isInside === undefined ? 'hidden' : 'visible',
              }}
            >
              <Typography variant="subtitle2" component="p" color="inherit">
                {isTooRough ? t('areaUnknown', { ns: 'gachaDetail' }) : t(isInside ? 'areaExist' : 'areaNotExist')}
              </Typography>
            </Box>
            <Box sx={{ ...bottomInset, height: `calc(100% - ${bannerHeight}px)` }}>
              {isKnownPoint(targetData) && <MapView targetData={targetData} currentData={currentData} />}
            </Box>
          </BaseLayout>
        </OverlayPage>
      </Fade>
    </Modal>
  );
}
