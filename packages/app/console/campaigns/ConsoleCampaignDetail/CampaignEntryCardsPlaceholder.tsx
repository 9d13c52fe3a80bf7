import { EntryCardList } from './CampaignEntryCard';
import { listSlots } from './entryCards';

const card = (count: number) => ({ count, type: null, __typename: 'EntryConditionItem' as const });
const usual = { superrare: card(1), rare: card(1), common: card(4), __typename: 'CampaignEntryCards' as const };
const cards = listSlots({ description: null, items: usual, __typename: 'CampaignEntryCondition' });
const noop = async () => undefined;

/** As many cards as most campaigns ask for, until it is known how many this one wants. */
export const CampaignEntryCardsPlaceholder = () => (
  <div inert>
    <EntryCardList cards={cards} sending={[]} failedTries={0} onPickFront={noop} onPickBenefit={noop} onRemoveBenefit={noop} />
  </div>
);
