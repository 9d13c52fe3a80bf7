/*
 * Renders the cards that a campaign asks for, each with its image section and, for the rarer ones,
 * a section for a song or video. The list takes the cards and the upload actions from its parent
 * and hands the same actions to each card, which calls them with itself as the argument. Nothing
 * is stored here: `failedTries` from outside decides whether incomplete cards are marked and when
 * the page scrolls to the first of them.
 */
import Box from '@mui/material/Box';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { type Ref, useEffect, useRef } from 'react';
import { getPlatform } from '~/core/device/platform';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';
import { EntryCardBenefitSection } from './EntryCardBenefitSection';
import { EntryCardImageSection } from './EntryCardImageSection';
import { type EntryCard, isComplete } from './entryCards';
import type { EntryCards } from './useEntryCards';

interface CampaignEntryCardProps extends Omit<EntryCards, 'cards' | 'complete'> {
  card: EntryCard;
  /** After a first try to enter, cards that lack something are marked. */
  isChecked: boolean;
  ref?: Ref<HTMLDivElement>;
}

/**
 * Names of the pictures under `images/rarity/`; a further rarity needs an entry here as well as a
 * file there.
 */
const icons = { common: 'RarityOne', rare: 'RarityTwo', superrare: 'RarityThree' };

function CampaignEntryCard({ card, isChecked, sending, ref, ...actions }: CampaignEntryCardProps) {
  const { t } = useTranslator('consoleCampaignDetail');
  const { id, rarity, number } = card;
  // Complete means that front and back are both there; a missing song or video doesn't count. A
  // card whose back is still being generated is therefore marked too.
  const isIncomplete = isChecked && !isComplete(card);
  const name = `${t(rarity)}_${number}`;

  return (
    <Card
      ref={ref}
      elevation={0}
      role="group"
      aria-label={name}
      sx={{ border: 1, borderColor: isIncomplete ? 'error.main' : 'grey.100', borderRadius: 1 }}
    >
      <Stack direction="row" spacing={3} sx={{ alignItems: 'center', px: 4, py: 3, bgcolor: 'grey.50' }}>
        <StorageImage target="common" src={`images/rarity/${icons[rarity]}.svg`} alt="" style={{ height: 20 }} />
        <Typography variant="h5" component="h2">
          {name}
        </Typography>
      </Stack>
      <Stack spacing={6} sx={{ px: 4, py: 5 }}>
        {isIncomplete && (
          <Typography variant="caption" role="alert" sx={{ textAlign: 'center', color: 'error.main' }}>
            {t('pleaseAddThumbnail')}
          </Typography>
        )}
        <EntryCardImageSection
          front={card.front?.fileUrl}
          back={card.back}
          isSending={sending.includes(`${id}:front`)}
          onPick={() => actions.onPickFront(card)}
        />
        {/* No song or video on Android: the phones' stores differ in what may be given away. */}
        {rarity !== 'common' && getPlatform() !== 'android' && (
          <EntryCardBenefitSection
            benefit={card.benefit}
            isSending={sending.includes(`${id}:benefit`)}
            onPick={() => actions.onPickBenefit(card)}
            onRemove={() => actions.onRemoveBenefit(card)}
          />
        )}
      </Stack>
    </Card>
  );
}

/**
 * `card`, `isChecked` and `ref` are left out because the list sets them for each card; the rest is
 * spread onto the cards unchanged.
 */
interface EntryCardListProps extends Omit<CampaignEntryCardProps, 'card' | 'isChecked' | 'ref'> {
  cards: EntryCard[];
  /** How often the artist has tried to enter with cards that lack something. */
  failedTries: number;
}

export function EntryCardList({ cards, failedTries, ...card }: EntryCardListProps) {
  const firstIncomplete = useRef<HTMLDivElement>(null);
  // Found by identity, so that just one card gets the ref. If superrare_1 is complete and rare_1
  // and common_1 are not, the ref goes to rare_1.
  const incomplete = cards.find((each) => !isComplete(each));
  // Depends on the count and not on a yes or no, so a second failed try (1 to 2) scrolls again.
  // `cards` stays out of the dependencies: completing one card must not make the page jump to the
  // next.
  useEffect(() => {
    if (failedTries) firstIncomplete.current?.scrollIntoView();
  }, [failedTries]);

  return (
    <Box sx={{ display: 'grid', gap: 5, pb: 6 }}>
      {cards.map((each) => (
        <CampaignEntryCard
          key={each.id}
          card={each}
          isChecked={failedTries > 0}
          ref={each === incomplete ? firstIncomplete : undefined}
          {...card}
        />
      ))}
    </Box>
  );
}
