/*
 * Renders one copy as a list row with its serial number, token id chip and issue status, laid over
 * a link to that copy's NFT page. Whether there is a `tokenId` decides the row's state: without
 * one the link is disabled, the content is faded and the badge says that issuing is under way.
 */
import Box from '@mui/material/Box';
import ListItemButton from '@mui/material/ListItemButton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';
import { NftTokenIdChip } from '../shared/nft/NftTokenIdChip';
import { NftIssueStatusBadge } from './NftIssueStatusBadge';

/** The whole row is a link; the token id above it can be copied by itself. */
export function NftSerialRow({ itemId, serial }: { itemId: string; serial: UserItemSerialDetailFragment }) {
  // The content lies above the link but lets pointer events through, so a tap on the text reaches
  // the link. Only `button` elements within it take taps themselves.
  const { routerPages, generatePath } = useRouter();
  const { id: serialId, formattedSerialNumber, tokenId, isNft } = serial;
  return (
    <Box component="li" sx={{ position: 'relative', borderBottom: 1, borderColor: 'divider' }}>
      <ListItemButton
        href={generatePath(routerPages.OwnedItemNftItemDetail, { itemId, serialId })}
        disabled={!tokenId}
        aria-label={formattedSerialNumber ?? ''}
        sx={{ position: 'absolute', inset: 0 }}
      />
      <Stack
        direction="row"
        sx={{
          position: 'relative',
          alignItems: 'center',
          justifyContent: 'space-between',
          py: 3,
          opacity: tokenId ? 1 : 0.5,
          pointerEvents: 'none',
          '& button': { pointerEvents: 'auto' },
        }}
      >
        <Stack sx={{ alignItems: 'flex-start' }}>
          <Typography>{formattedSerialNumber}</Typography>
          <NftTokenIdChip tokenId={tokenId} variant="subtitle2" withTitle />
        </Stack>
        <NftIssueStatusBadge isNft={isNft} processingItemRegisterer={!tokenId} />
      </Stack>
    </Box>
  );
}
