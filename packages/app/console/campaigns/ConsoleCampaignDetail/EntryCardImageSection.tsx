/*
 * Shows the image section of a card in one of three states: a loading picture while a file is
 * being sent, a select button while there is no front, and otherwise the card, which can be
 * flipped and given another image.
 */
import Stack from '@mui/material/Stack';
import { Button, IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { StorageImage } from '~/core/widgets/StorageImage';
import { ItemFlipCard } from '~/features/items/shared/ItemFlipCard';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';

interface EntryCardImageSectionProps {
  front?: string;
  /**
   * May still be undefined when `front` is set, since the back is generated separately; the card
   * is shown all the same.
   */
  back?: string;
  isSending: boolean;
  onPick: () => Promise<unknown>;
}

/** Both sides of a card; the artist's photo is on the front. */
export function EntryCardImageSection({ front, back, isSending, onPick }: EntryCardImageSectionProps) {
  const { t } = useTranslator('consoleCampaignDetail');
  // Belongs to the section and not to the card inside it, so the chosen side is kept while another
  // image is being sent.
  const [isFlipped, setIsFlipped] = useState(false);
  const [pick] = useAsyncAction(onPick);

  // Called as a function, not rendered as a component: a component defined here would be a new
  // type on each render, and React would mount the flip card anew. The sending state is tested
  // first, so it also hides an old image that is being replaced.
  function content() {
    if (isSending) return <StorageImage target="common" src="images/console/loading.png" alt="loading" width={80} />;
    if (!front)
      return (
        <Button variant="outlined" onClick={() => pick()}>
          {t('selectFile')}
        </Button>
      );
    return (
      <>
        <ItemFlipCard
          imageAreaProps={{ size: 'large', thumbnail: { front: { uri: front }, back: { uri: back } } }}
          flipProps={{ isFlipped }}
        />
        <IconButton.Rotate bgcolor="primary.main" color="white" onClick={() => setIsFlipped(!isFlipped)} />
        <Button variant="text" color="primary" onClick={() => pick()}>
          {t('changeTheImage')}
        </Button>
      </>
    );
  }

  return (
    <FormSection title={t('addThumbnail')} description={t('addThumbnailDesc')}>
      <Stack spacing={3} sx={{ alignItems: 'center' }}>
        {content()}
      </Stack>
    </FormSection>
  );
}
