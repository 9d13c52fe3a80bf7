import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, TextLink } from 'morvel-ui';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { TradeRequestFrame } from './TradeRequestFrame';
import type { TradeSerial } from './tradeRequest';

export interface SerialNumberSelectProps {
  /** The copies are the fan's own, of the item offered. */
  isOwn: boolean;
  serials: readonly TradeSerial[] | null;
  onTradeConfirm: (serial: TradeSerial) => void;
  onClose: () => void;
}

/**
 * Lets the fan choose a copy: first of the item they want, later of the one they offer. Their own list also shows, in grey, the
 * copies that are promised already: without these, the one to keep would look like the spare.
 */
export function SerialNumberSelect({ isOwn, serials, onTradeConfirm, onClose }: SerialNumberSelectProps) {
  const { t } = useTranslator('serialNumberSelect');
  const help = useExternalLink(helpPageUrl('serialNumber'));

  return (
    <TradeRequestFrame title={t('title')} onClose={onClose}>
      {!!serials?.length && (
        <Stack spacing={2} sx={{ alignItems: 'flex-start', pt: 4, pb: 2 }}>
          <Typography>{t(isOwn ? 'selectOwnSerialNumber' : 'selectASerialNumber')}</Typography>
          <TextLink component="button" type="button" variant="caption" {...help}>
            {t('whatIsSerialNumber')}
          </TextLink>
        </Stack>
      )}
      <InfiniteList
        nodes={serials?.map((serial) => (
          <SerialNumberRow key={serial.serialId} serial={serial} onTradeConfirm={onTradeConfirm} />
        ))}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('emptyMessage')}
      />
    </TradeRequestFrame>
  );
}

function SerialNumberRow({ serial, onTradeConfirm }: { serial: TradeSerial } & Pick<SerialNumberSelectProps, 'onTradeConfirm'>) {
  const { t } = useTranslator('serialNumberSelect');
  const disabled = !!serial.isProtected;
  return (
    <Stack
      direction="row"
      sx={{ alignItems: 'center', justifyContent: 'space-between', py: 3, borderBottom: 1, borderColor: 'grey.100' }}
    >
      <Typography variant="h6" component="p" sx={{ color: disabled ? 'text.disabled' : undefined }}>
        {serial.formattedSerialNumber}
      </Typography>
      <Button
        variant="outlined"
        disabled={disabled}
        aria-label={`${t('choice')} ${serial.formattedSerialNumber}`}
        onClick={() => onTradeConfirm(serial)}
      >
        {t('choice')}
      </Button>
    </Stack>
  );
}
