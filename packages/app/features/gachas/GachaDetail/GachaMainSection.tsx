/*
 * Decides what the body of the screen shows: skeleton, retry prompt, message or the gacha itself,
 * tested in that order. For a gacha it passes state down to the parts, and their swipes and draw
 * clicks up to the flow. The skeleton and the gacha start with the same headroom, so the image
 * keeps its place when loading ends.
 */
import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import { useState } from 'react';
import type { ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import type { DrawCount } from '../shared/useDraw';
import { GachaCarousel } from './GachaCarousel';
import { GachaDescriptionSheet } from './GachaDescriptionSheet';
import { GachaDrawButtons } from './GachaDrawButtons';
import { GachaGpsAreaCell } from './GachaGpsAreaCell';
import { GachaHeadroom } from './GachaHeadroom';
import { GachaInfoBar } from './GachaInfoBar';
import { GachaMainSectionSkeleton } from './GachaMainSectionSkeleton';
import type { useGachaDetailFlow } from './useGachaDetailFlow';

type GachaMainSectionProps = Pick<
  ViewProps<typeof useGachaDetailFlow>,
  'state' | 'handleAfterChange' | 'handleClickGachaTrigger' | 'onRetry'
>;

export function GachaMainSection({ state, handleAfterChange, handleClickGachaTrigger, onRetry }: GachaMainSectionProps) {
  const { t } = useTranslator('gachaDetail');
  const [openDescription, setOpenDescription] = useState(false);
  const { gachas, currentGacha, initialSlide, area } = state;

  // Has to come first: a list that is still loading would otherwise be reported as unavailable or
  // empty.
  if (state.loading) {
    return (
      <>
        <GachaHeadroom />
        <GachaMainSectionSkeleton />
      </>
    );
  }
  if (state.failed) return <RetryPrompt onRetry={onRetry} />;
  // The gacha in the URL may have ended, or not begun: then it isn't in the list.
  if (!gachas || !currentGacha || initialSlide === undefined) {
    // The id tells two cases apart: a certain gacha was asked for and isn't there, or there is
    // none to show.
    return (
      <Typography sx={{ px: 5, py: 16, textAlign: 'center', color: 'text.secondary', ...balancedText }}>
        {t(state.gachaId ? 'gachaUnavailable' : 'gachaEmptyMessage')}
      </Typography>
    );
  }

  // One and ten draws are looked up separately, as either can be pending without the other.
  const isPending = (count: DrawCount) => !!state.draw.findPendingDialog(count);
  // A draw whose answer got lost may have taken the last items: to this fan the gacha isn't sold out.
  const gacha = { ...currentGacha, isSoldOut: currentGacha.isSoldOut && !isPending(1) && !isPending(10) };

  // The adjusted gacha replaces its own node in the list, so that the carousel's label agrees with
  // the buttons. For a gacha with gpsData an undefined isInside blocks drawing like false; without
  // gpsData the location isn't considered.
  return (
    <>
      <GachaHeadroom />
      <GachaCarousel
        gachas={gachas.edges.map(({ node }) => (node.id === gacha.id ? gacha : node))}
        initialSlide={initialSlide}
        onAfterChange={handleAfterChange}
      />
      <GachaInfoBar
        gachaId={currentGacha.id}
        endAt={currentGacha.formattedEndAt}
        onClickDetail={() => setOpenDescription(true)}
      />
      <GachaDrawButtons
        gacha={gacha}
        gachaTicket={state.gachaTicket}
        disabled={state.draw.isDrawing || !state.purse.isKnown || (!!currentGacha.gpsData && !area.isInside)}
        isOutside={!!currentGacha.gpsData && !area.isInside}
        isPending={isPending}
        onClickTrigger={handleClickGachaTrigger}
      />
      {currentGacha.gpsData && <GachaGpsAreaCell gpsGachaData={currentGacha.gpsData} {...area} />}
      <GachaDescriptionSheet
        open={openDescription}
        onClose={() => setOpenDescription(false)}
        name={currentGacha.name}
        desc={currentGacha.description}
      />
    </>
  );
}
