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
  /** The screen. It isn't rendered while an animated image plays. */
  children: ReactNode;
}

/** Adds to a screen what a draw needs: the confirmation dialogs before it, and the animation after it. */
export function DrawStage({ draw, balance, onPayByPoints = () => draw.onDraw('prepaid_point'), children }: DrawStageProps) {
  if (draw.apngAnimationPlaying) return <ApngAnimationCanvas ref={draw.apngFullScreenRef} />;

  const { dialog, count, price, isDrawing: gachaRolling, onClose, onRefusal } = draw;
  const dialogProps = { gachaRolling, onClose, onRefusal };
  return (
    <>
      {children}
      <RollByTicketConfirmModal
        open={dialog === 'confirmByTicket'}
        onClick={() => draw.onDraw('gacha_ticket')}
        count={count}
        {...dialogProps}
      />
      <RollByPointConfirmModal
        open={dialog === 'confirmByPoint'}
        onClick={() => draw.onDraw('prepaid_point')}
        count={count}
        price={price}
        {...dialogProps}
      />
      <InsufficientTicketModal
        open={dialog === 'payByPoints'}
        point={price}
        prepaidPointBalance={balance}
        onClick={onPayByPoints}
        {...dialogProps}
      />
      <GachaAnimationVideos videoFullscreenRefs={draw.videoFullscreenRefs} />
      <DrawingBackdrop open={gachaRolling} />
    </>
  );
}
