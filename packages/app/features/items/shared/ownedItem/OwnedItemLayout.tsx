import Stack from '@mui/material/Stack';
import type { ComponentProps, ReactNode } from 'react';
import type { ItemDescriptionFragment } from '~/data/documents/fragments/ItemDescription.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ItemFlipCard } from '../ItemFlipCard';
import { OwnedItemActionBar } from './OwnedItemActionBar';
import { OwnedItemHeader } from './OwnedItemHeader';
import type { OwnedItem } from './useOwnedItemActions';

/** Props of the view of any item type. */
export interface OwnedItemViewProps {
  loading: boolean;
  portfolio: OwnedItem;
  item: ItemDescriptionFragment;
  /** The card shows its back. */
  isFlipped: boolean;
  onReverseThumbnail: () => void;
  onExpand: () => void;
  onProtectUserItem: () => Promise<unknown>;
}

interface OwnedItemLayoutProps extends OwnedItemViewProps {
  size: ComponentProps<typeof ItemFlipCard>['imageAreaProps']['size'];
  /** Shows a play button on the card's back, if there is something to play. */
  onPlay?: () => void;
  /** Below the card. */
  buttons: ReactNode;
  onClickMerch?: () => void;
  /** The type's own modal or sheet. */
  children?: ReactNode;
}

/** Props of the round buttons below the card. */
export const roundButton = { size: 'small', bgcolor: 'primary.main', color: 'white' } as const;

/** Props of a button that flips the card, whatever its icon. The one that leads to the play button there is named after that. */
export function useFlipButton(
  onReverseThumbnail: () => void,
  name: 'Rotate' | 'AudioPlay' | 'VideoPlay' | 'MagazineOn' = 'Rotate',
) {
  const { t } = useTranslator('iconButton');
  return { ...roundButton, 'aria-label': t(name), onClick: onReverseThumbnail };
}

export function OwnedItemLayout(props: OwnedItemLayoutProps) {
  const { loading, portfolio, item, isFlipped, onReverseThumbnail, onExpand, onProtectUserItem } = props;
  const { size, onPlay, buttons, onClickMerch, children } = props;
  return (
    <Stack sx={{ minHeight: '100%' }}>
      <Stack spacing={4} sx={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', py: 4 }}>
        <ItemFlipCard
          loading={loading}
          flipProps={{ isFlipped }}
          imageAreaProps={{ thumbnail: item.thumbnail, alt: item.title, size, onClick: onReverseThumbnail }}
          btnPlay={item.resource && onPlay && { type: 'back', onClick: onPlay }}
        />
        <OwnedItemHeader portfolio={portfolio} item={item} />
        <Stack direction="row" spacing={6}>
          {buttons}
        </Stack>
      </Stack>
      {children}
      <OwnedItemActionBar
        itemId={item.id}
        commentCount={item.commentCount}
        relatedMissions={item.relatedMissions}
        artistId={item.issuedArtist?.id ?? ''}
        isUserProtected={portfolio.isUserProtected ?? false}
        issuableNft={!!item.nft?.chains}
        onClickMerch={onClickMerch}
        onClickExpansion={onExpand}
        onClickProtectUserItem={onProtectUserItem}
      />
    </Stack>
  );
}
