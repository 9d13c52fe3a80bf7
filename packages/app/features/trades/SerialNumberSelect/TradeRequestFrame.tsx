import { IconButton } from 'morvel-ui';
import type { ReactNode } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import type { Failure } from '~/core/screen/getLoadFailure';

interface TradeRequestFrameProps {
  title: string;
  onClose: () => void;
  /** Disables the back button while the request is being sent. */
  busy?: boolean;
  failure?: Failure;
  children?: ReactNode;
}

/** The page frame of each step of the wizard. */
export const TradeRequestFrame = ({ title, onClose, busy, ...layout }: TradeRequestFrameProps) => (
  <PageFrame
    page="SerialNumberSelect"
    margin
    header={{ back: false, left: <IconButton.Back edge="start" disabled={busy} onClick={onClose} />, title }}
    {...layout}
  />
);
