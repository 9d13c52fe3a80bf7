/*
 * Offers the actions for a collection in a menu: copying its address, editing it and, where
 * allowed, removing it. Removing only opens a modal, which receives `onRemove`.
 */
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useCopyText } from '~/core/messages/useCopyText';
import { useRouter } from '~/core/router/useRouter';
import { absoluteUrl } from '~/core/widgets/absoluteUrl';
import { useTranslator } from '~/locales/useTranslator';
import { OptionMenu } from '../../shell/OptionMenu';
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
  const [deleting, setDeleting] = useState(false);
  const { id: collectionId, nft } = collection;
  // False only when the NFT module is on and the collection has NFT settings. With the module off,
  // even a collection with such settings can be removed.
  const canRemove = !(EnvironmentConfig.modules.nft && nft);

  const options = [
    {
      label: t('copyURL'),
      // Copies the address of the `CollectionDetail` page, not of this console page. It has to be
      // absolute to work outside the app.
      onSelect: () => copyText(absoluteUrl(routerPages.CollectionDetail, { collectionId }), t('copyURLSuccess')),
    },
    { label: t('edit'), onSelect: () => router.push(generatePath(routerPages.ConsoleCollectionEdit, { collectionId })) },
    ...(canRemove ? [{ label: t('remove'), onSelect: () => setDeleting(true) }] : []),
  ];

  return (
    <>
      <OptionMenu options={options} />
      <DeleteCollectionModal open={deleting} onClose={() => setDeleting(false)} onRemove={onRemove} />
    </>
  );
}
