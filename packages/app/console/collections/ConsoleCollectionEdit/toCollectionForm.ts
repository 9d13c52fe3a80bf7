/*
 * Turns a collection from the query into form values, with a default for each field that may be
 * null.
 */
import { NftSalesType } from '~/data/types/schema.generated';
import type { CollectionForm } from '../shared/collectionForm';
import type { ConsoleCollectionEditQuery } from './ConsoleCollectionEdit.generated';

/** Fills the form with a stored collection. */
export function toCollectionForm(collection: NonNullable<ConsoleCollectionEditQuery['collection']>): CollectionForm {
  const { title, description, thumbnail, nft } = collection;
  // A stored picture is known only by its URL, which therefore serves as id, image and path alike.
  const url = thumbnail?.uri ?? '';
  // Only the first chain is kept. Without one, the form still gets a single entry, with a royalty
  // of 10.
  const [chain] = nft?.chains ?? [];
  return {
    title,
    description: description ?? '',
    thumbnailPath: url,
    thumbnailResource: url ? { id: url, resourceName: '', imageUrl: url, imageUploadPath: url } : null,
    hasNft: !!nft,
    nft: {
      salesType: nft?.salesType ?? NftSalesType.UserActivation,
      chains: [{ chainName: chain?.chainName ?? '', royalty: chain?.royalty ?? 10 }],
    },
  };
}
