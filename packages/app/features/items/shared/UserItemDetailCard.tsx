import Stack from '@mui/material/Stack';
import { type ReactNode, useState } from 'react';
import { ItemFlipCard, type ItemFlipCardProps } from './ItemFlipCard';
import { ItemSummaryHeader, type ItemSummaryHeaderProps } from './ItemSummaryHeader';

interface UserItemDetailCardProps extends ItemSummaryHeaderProps {
  item?: (ItemSummaryHeaderProps['item'] & Pick<ItemFlipCardProps['imageAreaProps'], 'thumbnail'>) | null;
  loading?: boolean;
  /** The viewer doesn't own the item: its image is faint, behind a question mark. */
  noItem?: boolean;
  /** Below the texts. */
  children?: ReactNode;
}

/** An item of another fan, or one that the viewer lacks: its image, which flips over, and a summary. */
export function UserItemDetailCard({ loading, noItem, children, ...header }: UserItemDetailCardProps) {
  const [isFlipped, setIsFlipped] = useState(false);
  const { thumbnail, title } = header.item ?? {};
  const flip = thumbnail?.back?.uri ? () => setIsFlipped(!isFlipped) : undefined;

  return (
    <Stack spacing={4} sx={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', py: 4 }}>
      <ItemFlipCard
        loading={loading}
        flipProps={{ isFlipped }}
        imageAreaProps={{ thumbnail, alt: title ?? '', size: 'large', noItem, onClick: flip }}
      />
      <ItemSummaryHeader {...header} />
      {children}
    </Stack>
  );
}
