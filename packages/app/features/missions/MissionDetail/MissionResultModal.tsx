/*
 * Picks the dialog for an unsuccessful answer by the type of mission: ItemCollect shows how many
 * items are missing, the rest a plain request to try again. Both use the caller's open flag and
 * close callback.
 */
import { Button, InformationModal } from 'morvel-ui';
import { MissionType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { MissingItemsModal } from '../shared/MissingItemsModal';

interface MissionResultModalProps {
  openModal: boolean;
  onCloseModal: () => void;
  missionType: MissionType | null | undefined;
  /** How many items are missing. */
  sheet: number | undefined;
}

/** Says that an answer was wrong, or what is missing. */
export function MissionResultModal({ openModal, onCloseModal, missionType, sheet }: MissionResultModalProps) {
  const { t } = useTranslator('missionDetail');
  // A null or undefined type falls through to the dialog for wrong answers.
  if (missionType === MissionType.ItemCollect)
    return <MissingItemsModal open={openModal} onClose={onCloseModal} number={sheet} t={t} />;
  return (
    <InformationModal
      open={openModal}
      onClose={onCloseModal}
      title={t('inCorrectAnswer')}
      content={t('tryAgain')}
      buttons={
        <Button variant="outlined" fullWidth onClick={onCloseModal}>
          {t('close')}
        </Button>
      }
    />
  );
}
