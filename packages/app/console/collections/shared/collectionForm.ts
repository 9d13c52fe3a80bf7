/*
 * Defines the values of a collection form, their defaults and the rules they must meet. Creating
 * starts from newCollectionForm, editing from a stored collection in the same shape, and both
 * share the rules.
 */
import type { UseFormReturn } from 'react-hook-form';
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import { NftSalesType } from '~/data/types/schema.generated';
import type { AttachedFile } from '../../shell/useFileUpload';

/** What the artist fills in for a collection, new or stored. */
export interface CollectionForm {
  title: string;
  description: string;
  /** Path of a new image, or the URL of the stored one. */
  thumbnailPath: string;
  /**
   * For display only: the edit form leaves it out of what it sends.
   */
  thumbnailResource: AttachedFile | null;
  hasNft: boolean;
  /**
   * The royalty is a percentage from 0 to 10.
   */
  nft: { salesType: NftSalesType; chains: { chainName: string; royalty: number }[] };
}

export type CollectionFormReturn = UseFormReturn<CollectionForm>;

/**
 * Also what the NFT fields return to when the switch is turned off.
 */
export const collectionNftDefaults: CollectionForm['nft'] = {
  salesType: NftSalesType.UserActivation,
  chains: [{ royalty: 10, chainName: 'polygon' }],
};

/**
 * Not valid yet: title, description and picture have to be filled in first.
 */
export const newCollectionForm: CollectionForm = {
  title: '',
  description: '',
  thumbnailPath: '',
  thumbnailResource: null,
  hasNft: false,
  nft: collectionNftDefaults,
};

/**
 * Joi refuses empty strings unless told otherwise, which makes the picture mandatory; chainName
 * allows them because a stored collection may come without a chain. Text from an input is
 * converted for the royalty: '9.5' passes, while '10.5' and '-1' fail.
 */
export const collectionRules: FormSchema<CollectionForm> = (joi) => ({
  title: joi.string().max(30).custom(notBlank).label(translateLabel('consoleCollectionCreate.title')),
  description: joi.string().max(500).custom(notBlank).label(translateLabel('consoleCollectionCreate.description')),
  thumbnailPath: joi.string().label(translateLabel('consoleCollectionCreate.thumbnailPath')),
  thumbnailResource: joi.any().optional(),
  hasNft: joi.boolean().optional(),
  nft: joi.object({
    salesType: joi.string().label(translateLabel('consoleCollectionCreate.nft.salesType')),
    chains: joi.array().items(
      joi.object({
        chainName: joi.string().optional().allow(''),
        royalty: joi.number().min(0).max(10).label(translateLabel('consoleCollectionCreate.nft.royalty')),
      }),
    ),
  }),
});
