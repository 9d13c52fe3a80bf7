/*
 * Lists the facts about one NFT copy as a definition list, one bordered row for each fact. The
 * rows built from `item` are drawn in any case; owner, issuer and creation date need `nftToken`
 * and are left out without it. `NftInfoRow` gives the rows their shared look.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { ReactNode } from 'react';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';
import { NftTokenIdChip } from '../shared/nft/NftTokenIdChip';
import type { NftItemState } from './useOwnedItemNftItemDetail';

/** `nftToken` is given only once the token is on the chain. */
export function NftTokenInformation({ item, nftToken }: Pick<NftItemState, 'item' | 'nftToken'>) {
  const { t } = useTranslator('nftItemDetail');
  const { t: tItems } = useTranslator('nftItems');
  // Any step on this path may be missing; the issuer row still appears then, without a name.
  const issuer = nftToken?.metadata?.item?.item?.issuedArtist;
  // A missing royalty is shown as 0%, one of 5 as 5%. The icon depends on the exact name
  // 'polygon'; another chain shows its name alone.
  return (
    <Box component="dl" sx={{ m: 0 }}>
      <NftInfoRow title={t('serialNumber')} value={item.serialNumber} />
      <NftInfoRow title={tItems('tokenId')} value={<NftTokenIdChip tokenId={item.tokenId} />} />
      {nftToken && (
        <>
          <NftInfoRow
            title={t('nftOwner')}
            value={<Box sx={{ maxWidth: 200, wordBreak: 'break-all' }}>{nftToken.ownedByUserAddress}</Box>}
          />
          <NftInfoRow
            title={t('nftIssuer')}
            value={
              <>
                <Avatar src={issuer?.avatar?.uri ?? ''} alt="" sx={{ width: 20, height: 20 }} />
                {issuer?.displayName}
              </>
            }
          />
        </>
      )}
      <NftInfoRow
        title={t('blockChain')}
        value={
          <>
            {item.chainName === 'polygon' && <StorageImage target="common" src="images/nft/polygon.png" width={20} height={20} />}
            {item.chainName}
          </>
        }
      />
      <NftInfoRow title={t('royalty')} value={`${item.royalty ?? 0}%`} />
      {nftToken && <NftInfoRow title={t('createdAt')} value={nftToken.formattedCreatedAt} />}
    </Box>
  );
}

/**
 * `minWidth: 0` lets the value shrink below its content width inside the flex row; together with
 * `overflowWrap` this breaks a long value instead of pushing the row wider.
 */
const valueStyle = {
  gap: 2,
  alignItems: 'center',
  m: 0,
  minWidth: 0,
  typography: 'subtitle1',
  overflowWrap: 'anywhere',
} as const;

/**
 * The row is a `div` within the `dl`, which HTML permits as a group while `dt` and `dd` are its
 * direct children, so don't wrap them further. The title keeps its width and the value gives way.
 */
const NftInfoRow = ({ title, value }: { title: string; value: ReactNode }) => (
  <Stack
    direction="row"
    spacing={4}
    sx={{
      alignItems: 'center',
      justifyContent: 'space-between',
      mb: 2,
      p: 4,
      border: 1,
      borderColor: 'grey.100',
      borderRadius: 1,
    }}
  >
    <Box component="dt" sx={{ flexShrink: 0, typography: 'body2', color: 'text.secondary' }}>
      {title}
    </Box>
    <Stack component="dd" direction="row" sx={valueStyle}>
      {value}
    </Stack>
  </Stack>
);
