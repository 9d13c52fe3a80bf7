import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useCopyText } from '~/core/messages/useCopyText';
import { useRouter } from '~/core/router/useRouter';
import { absoluteUrl } from '~/core/widgets/absoluteUrl';
import { useTranslator } from '~/locales/useTranslator';
import { DeleteCollectionModal } from './DeleteCollectionModal';
import type { ConsoleCollection } from './useConsoleCollectionDetail';

interface CollectionOptionMenuProps {
  collection: ConsoleCollection;
  onRemove: () => Promise<unknown>;
}

export function CollectionOptionMenu({ collection, onRemove }: CollectionOptionMenuProps) {
  const { t } = useTranslator('consoleCollectionDetail');
  const copyText = useCopyText();
  const { router, routerPages, generatePath } = useRouter();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [deleting, setDeleting] = useState(false);
  const { id: collectionId, nft } = collection;

  const copyAddress = () => copyText(absoluteUrl(routerPages.CollectionDetail, { collectionId }), t('copyURLSuccess'));

  const entry = (label: string, act: () => unknown) => (
    <MenuItem
      onClick={() => {
        setAnchor(null);
        act();
      }}
      sx={{ width: 200 }}
    >
      {label}
    </MenuItem>
  );

  return (
    <>
      <IconButton.More
        edge="end"
        color="white"
        aria-haspopup="menu"
        aria-expanded={!!anchor}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      />
      <Menu
        open={!!anchor}
        anchorEl={anchor}
        onClose={() => setAnchor(null)}
        anchorOrigin={{ vertical: 'bottom', horizontal: 'right' }}
        transformOrigin={{ vertical: 'top', horizontal: 'right' }}
      >
        {entry(t('copyURL'), copyAddress)}
        {entry(t('edit'), () => router.push(generatePath(routerPages.ConsoleCollectionEdit, { collectionId })))}
        {!(EnvironmentConfig.modules.nft && nft) && entry(t('remove'), () => setDeleting(true))}
      </Menu>
      <DeleteCollectionModal open={deleting} onClose={() => setDeleting(false)} onRemove={onRemove} />
    </>
  );
}
