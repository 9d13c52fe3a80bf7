import { IconButton } from 'morvel-ui';
import type { ReactNode } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import type { Failure } from '~/core/screen/getLoadFailure';

interface TradeRequestFrameProps {
  title: string;
  onClose: () => void;
  /** The way back is closed, since something is under way. */
  busy?: boolean;
  failure?: Failure;
  children?: ReactNode;
}

/** Around each step of the wizard. */
export const TradeRequestFrame = ({ title, onClose, busy, ...layout }: TradeRequestFrameProps) => (
  <PageFrame
    page="SerialNumberSelect"
    margin
    header={{ back: false, left: <IconButton.Back edge="start" disabled={busy} onClick={onClose} />, title }}
    {...layout}
  />
);
