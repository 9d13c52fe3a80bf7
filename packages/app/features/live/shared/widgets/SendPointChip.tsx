/*
 * A small button for one gift in the strip, with the giver's avatar and the points. Its click
 * handler receives the gift, so the strip can pass the same function to all chips and memo can
 * skip those that didn't change.
 */
import Avatar from '@mui/material/Avatar';
import ButtonBase from '@mui/material/ButtonBase';
import { EmphasizedNumber, Icons } from 'morvel-ui';
import { memo } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';

interface SendPointChipProps {
  sendPoint: LiveComment;
  selected: boolean;
  onClick: (sendPoint: LiveComment) => void;
}

export const SendPointChip = memo(function SendPointChip({ sendPoint, selected, onClick }: SendPointChipProps) {
  const { t } = useTranslator('iconButton');
  // A gift without a commenter still gets its chip: the avatar then has no image and an empty
  // alternative text.
  const { avatar, displayName } = sendPoint.commenter ?? {};
  return (
    <ButtonBase aria-expanded={selected} onClick={() => onClick(sendPoint)} sx={chip}>
      <Avatar src={avatar?.smallUri ?? undefined} alt={displayName ?? ''} sx={{ width: 20, height: 20 }} />
      <Icons.Point titleAccess={t('Point')} sx={{ fontSize: 16 }} />
      <EmphasizedNumber variant="subtitle1" color="inherit">
        {pointsOf(sendPoint)}
      </EmphasizedNumber>
    </ButtonBase>
  );
});

const chip = {
  flexShrink: 0,
  gap: 1,
  height: 28,
  pl: 1,
  pr: 3,
  borderRadius: 7,
  bgcolor: 'secondary.main',
  color: 'secondary.contrastText',
  outlineOffset: '-2px',
} as const;
