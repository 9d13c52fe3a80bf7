import ButtonBase from '@mui/material/ButtonBase';
import type { SxProps } from '@mui/material/styles';
import { Icons } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';

const { modules, applicationType } = EnvironmentConfig;

/** Applications of one artist have no screens on which fans issue NFTs. */
export const hasNftScreens = modules.nft && applicationType === 'organization';

interface NftMarkProps {
  item: { id: string; nft?: { chains?: readonly unknown[] | null } | null };
  sx?: SxProps;
}

/** An icon for items whose copies can be NFTs. It links to the page that issues them, if there is one. */
export function NftMark({ item, sx }: NftMarkProps) {
  const { routerPages, generatePath } = useRouter();
  if (!modules.nft || !item.nft?.chains) return null;
  if (!hasNftScreens) return <Icons.Nft filledColor titleAccess="NFT" sx={sx} />;
  return (
    <ButtonBase href={generatePath(routerPages.OwnedItemNftItems, { itemId: item.id })} aria-label="NFT" sx={sx}>
      <Icons.Nft filledColor />
    </ButtonBase>
  );
}
