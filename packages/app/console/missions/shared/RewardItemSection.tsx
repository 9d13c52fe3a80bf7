/*
 * Shows the chosen reward item, or a button that opens the picker when there is none. The form
 * stores only the item's id, so the details for the row come from the item just picked or from the
 * one loaded with the mission.
 */
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { get, useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useTranslator } from '~/locales/useTranslator';
import { ItemPickerDialog } from '../../items/shared/ItemPickerDialog';
import { FieldErrorText } from '../../shell/FieldErrorText';
import { FormSection } from '../../shell/FormSection';
import type { MissionFormReturn } from './missionForm';
import { type RewardItem, RewardItemRow } from './RewardItemRow';

const name = 'reward.item.id';

/** What fans get for the mission: one of the artist's items. */
export function RewardItemSection({ form, storedItem }: { form: MissionFormReturn; storedItem?: RewardItem | null }) {
  const { t } = useTranslator('consoleMissionCreate');
  const { control, formState, setValue } = form;
  const id = useWatch({ control, name });
  const [choosing, setChoosing] = useState(false);
  const [added, setAdded] = useState<RewardItem>();
  // Matching by id keeps an outdated item from being shown. If "item-1" is stored and "item-2" is
  // picked, only the picked one matches; after a removal the id is empty, so the stored item does
  // not come back.
  const item = [added, storedItem].find((known) => known && known.id === id);

  // Called without an item it removes the reward. The empty id is then refused by the rules, and
  // the error appears under `reward.item.id`.
  function choose(chosen?: RewardItem) {
    setAdded(chosen);
    setValue('reward.item', { id: chosen?.id ?? '' }, asUserInput);
  }

  // In the picker, selecting the checked item again passes undefined and so clears the selection.
  return (
    <FormSection title={t('rewardLabel')} description={t('rewardDesc')}>
      {item ? (
        <RewardItemRow item={item} onClose={() => choose()} />
      ) : (
        <Button variant="outlined" aria-haspopup="dialog" onClick={() => setChoosing(true)} sx={{ minWidth: 160 }}>
          {t('add')}
        </Button>
      )}
      <FieldErrorText error={get(formState.errors, name)} />
      <ItemPickerDialog
        open={choosing}
        onClose={() => setChoosing(false)}
        t={t}
        searchTexts={t}
        renderItem={({ item: offered, checked, onSelect }) => (
          <RewardItemRow
            key={offered.id}
            item={offered}
            checked={checked}
            onSelect={() => onSelect(checked ? undefined : offered)}
          />
        )}
        onAdd={async (chosen) => {
          choose(chosen);
          setChoosing(false);
        }}
      />
    </FormSection>
  );
}
