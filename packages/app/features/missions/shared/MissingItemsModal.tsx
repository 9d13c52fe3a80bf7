import { Button, InformationModal } from 'morvel-ui';

interface MissingItemsModalProps {
  open: boolean;
  onClose: () => void;
  number?: number;
  /** The screen's translator, since each screen has its own texts for this. */
  t: (key: 'noItemConfirmTitle' | 'noItemConfirmDesc' | 'ok', values?: { number: number }) => string;
}

/** How many items the fan still needs for a mission. */
export const MissingItemsModal = ({ open, onClose, number = 0, t }: MissingItemsModalProps) => (
  <InformationModal
    open={open}
    onClose={onClose}
    title={t('noItemConfirmTitle')}
    content={t('noItemConfirmDesc', { number })}
    buttons={
      <Button size="large" onClick={onClose} sx={{ minWidth: 212 }}>
        {t('ok')}
      </Button>
    }
  />
);
