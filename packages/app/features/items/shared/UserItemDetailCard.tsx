import Stack from '@mui/material/Stack';
import { type ReactNode, useState } from 'react';
import { ItemFlipCard, type ItemFlipCardProps } from './ItemFlipCard';
import { ItemSummaryHeader, type ItemSummaryHeaderProps } from './ItemSummaryHeader';

interface UserItemDetailCardProps extends ItemSummaryHeaderProps {
  item?: (ItemSummaryHeaderProps['item'] & Pick<ItemFlipCardProps['imageAreaProps'], 'thumbnail'>) | null;
  loading?: boolean;
  /** The viewer has none: the pictures show faintly behind a question mark. */
  noItem?: boolean;
  /** Below the texts. */
  children?: ReactNode;
}

/** An item that isn't the viewer's to use: both its sides, and what is known of it. */
export function UserItemDetailCard({ loading, noItem, children, ...header }: UserItemDetailCardProps) {
  const [isFlipped, setIsFlipped] = useState(false);
  const { thumbnail, title } = header.item ?? {};
  const turn = thumbnail?.back?.uri ? () => setIsFlipped(!isFlipped) : undefined;

  return (
    <Stack spacing={4} sx={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', py: 4 }}>
      <ItemFlipCard
        loading={loading}
        flipProps={{ isFlipped }}
        imageAreaProps={{ thumbnail, alt: title ?? '', size: 'large', noItem, onClick: turn }}
      />
      <ItemSummaryHeader {...header} />
      {children}
    </Stack>
  );
}
