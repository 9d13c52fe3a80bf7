import type { ReactNode } from 'react';
import { ApngAnimationCanvas } from './drawAnimation/ApngAnimationCanvas';
import { DrawingBackdrop } from './drawAnimation/DrawingBackdrop';
import { GachaAnimationVideos } from './drawAnimation/GachaAnimationVideos';
import { InsufficientTicketModal, RollByPointConfirmModal, RollByTicketConfirmModal } from './drawDialogs';
import type { Draw } from './useDraw';

interface DrawStageProps {
  draw: Draw;
  /** In points. */
  balance: number;
  /** Draws with points in place of tickets. */
  onPayByPoints?: () => Promise<unknown> | unknown;
  /** The screen; an animated picture takes its place. */
  children: ReactNode;
}

/** A screen on which a gacha can be drawn, with the questions before a draw and the film after it. */
export function DrawStage({ draw, balance, onPayByPoints = () => draw.onDraw('prepaid_point'), children }: DrawStageProps) {
  if (draw.apngAnimationPlaying) return <ApngAnimationCanvas ref={draw.apngFullScreenRef} />;

  const { question, count, price, isDrawing: gachaRolling, onStopAsking: onClose, onRefusal } = draw;
  const dialog = { gachaRolling, onClose, onRefusal };
  return (
    <>
      {children}
      <RollByTicketConfirmModal
        open={question === 'confirmByTicket'}
        onClick={() => draw.onDraw('gacha_ticket')}
        count={count}
        {...dialog}
      />
      <RollByPointConfirmModal
        open={question === 'confirmByPoint'}
        onClick={() => draw.onDraw('prepaid_point')}
        count={count}
        price={price}
        {...dialog}
      />
      <InsufficientTicketModal
        open={question === 'payByPoints'}
        point={price}
        prepaidPointBalance={balance}
        onClick={onPayByPoints}
        {...dialog}
      />
      <GachaAnimationVideos videoFullscreenRefs={draw.videoFullscreenRefs} />
      <DrawingBackdrop open={gachaRolling} />
    </>
  );
}
