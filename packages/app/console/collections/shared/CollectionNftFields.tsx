/*
 * Edits the NFT part of a collection form: a switch, and below it the kind of sale and a royalty
 * for each chain while the switch is on. The values live in the form alone; the switch and the
 * radio buttons write them with setValue, the royalty through CollectionTextField, and useWatch
 * brings them back for display. A note turns all of these fields read-only.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Fade, Icons, RadioButtonsGroup, ToggleInputField, wholeWords } from 'morvel-ui';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { NftSalesType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionTextField } from './CollectionTextField';
import { type CollectionFormReturn, collectionNftDefaults } from './collectionForm';

interface CollectionNftFieldsProps {
  form: CollectionFormReturn;
  description: string;
  /** Makes the fields read-only, and says why. */
  note?: string;
}

export function CollectionNftFields({ form, description, note }: CollectionNftFieldsProps) {
  const { t } = useTranslator('consoleCollectionCreate');
  const { control, setValue } = form;
  // The note is the only sign of this state, so an empty note leaves the fields editable.
  const readOnly = !!note;
  // Subscribes to both values, so that a setValue below renders this component again and the
  // controls show the new choice.
  const [hasNft, nft] = useWatch({ control, name: ['hasNft', 'nft'] });

  // Switching off also restores the defaults. The rules check nft even if hasNft is false, so a
  // royalty of 15 left behind in a hidden field would block saving with an error nobody sees.
  // After off and on again, the royalty is back at 10.
  function toggle(isOn: boolean) {
    setValue('hasNft', isOn, asUserInput);
    if (!isOn) setValue('nft', collectionNftDefaults, asUserInput);
  }

  return (
    <>
      {note && (
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          <Icons.Error fontSize="small" sx={{ color: 'grey.500' }} />
          <Typography variant="body2">{note}</Typography>
        </Stack>
      )}
      <ToggleInputField
        content={{ title: t('issuanceOfNFT'), description }}
        checked={hasNft}
        readOnly={readOnly}
        onChange={(_, isOn) => toggle(isOn)}
        sx={toggleStyles}
      />
      {hasNft && (
        <Fade in>
          <Stack spacing={6} sx={wholeWords}>
            <div>
              <FieldHeading title={t('sellNFTLabel')} description={t('sellNFTDesc')} />
              <RadioButtonsGroup
                title="sellNft"
                t={t}
                aria-label={t('sellNFTLabel')}
                listItems={[
                  { value: NftSalesType.UserActivation, label: t('sellNormallyAndAllowUsers'), disabled: readOnly },
                  { value: NftSalesType.NftSales, label: t('soldNFTItem'), disabled: readOnly },
                ]}
                value={nft.salesType}
                onChange={(value) => setValue('nft.salesType', value as NftSalesType, asUserInput)}
              />
            </div>
            {nft.chains.map(({ chainName }, index) => (
              <div key={chainName}>
                <FieldHeading title={t('royaltyNFTLabel')} description={t('royaltyNFTDesc')} />
                <Stack direction="row" useFlexGap spacing={2} sx={{ alignItems: 'baseline', pt: 2 }}>
                  <CollectionTextField
                    form={form}
                    name={`nft.chains.${index}.royalty`}
                    titleProps={{ sx: { display: 'none' } }}
                    inputProps={{ inputMode: 'decimal', readOnly, 'aria-label': t('royaltyNFTLabel') }}
                  />
                  <span>%</span>
                </Stack>
                <Typography variant="caption" component="p" sx={{ textAlign: 'center', color: 'error.main' }}>
                  {t('issuanceOfNFTNote')}
                </Typography>
              </div>
            ))}
          </Stack>
        </Fade>
      )}
    </>
  );
}

/**
 * Takes the place of the field's own title, which the royalty field hides. Since it is a plain
 * heading and not a label, the controls below it carry the same title as their aria-label.
 */
const FieldHeading = ({ title, description }: { title: string; description: string }) => (
  <>
    <Typography variant="h5" component="h2">
      {title}
    </Typography>
    <Typography variant="body2" sx={{ pt: 1, color: 'text.secondary' }}>
      {description}
    </Typography>
  </>
);

/**
 * Colours the track of a switched-on toggle. The selector relies on Material UI's class names and
 * on the track coming directly after the switch base, so check it when that library changes.
 */
const toggleStyles = {
  px: 0,
  pb: 0,
  '& .MuiSwitch-root .MuiSwitch-switchBase.Mui-checked + .MuiSwitch-track': { bgcolor: 'primary.main' },
} as const;
