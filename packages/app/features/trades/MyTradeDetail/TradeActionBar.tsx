import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { isOutcomeUnknown } from '~/data/client/OperationError';
import { useTranslator } from '~/locales/useTranslator';
import { AcceptTradeForm, DeclineTradeForm } from './AnswerTradeForm';
import type { useMyTradeDetail } from './useMyTradeDetail';

type Actions = Pick<
  ReturnType<typeof useMyTradeDetail>['actions'],
  'onAcceptTradeRequest' | 'onDeclineTradeRequest' | 'onCancelTradeRequest' | 'refetchLatest'
>;

interface TradeActionBarProps extends Actions {
  isMyRequest: boolean;
  /** The composer stands here instead. What was typed in the forms stays. */
  hidden: boolean;
}

/** How an open trade can be ended, by the fan who asked for it or by the one who was asked. */
export function TradeActionBar({ isMyRequest, hidden, ...actions }: TradeActionBarProps) {
  return (
    <Stack direction="row" spacing={4} sx={{ ...bar, display: hidden ? 'none' : 'flex' }}>
      {isMyRequest ? <CancelAction {...actions} /> : <AnswerActions {...actions} />}
    </Stack>
  );
}

function CancelAction({ onCancelTradeRequest, refetchLatest }: Actions) {
  const { t } = useTranslator(['myTradeDetail', 'artistTrade']);
  const [asking, setAsking] = useState(false);
  const close = () => setAsking(false);
  return (
    <>
      <Button size="large" variant="outlined" onClick={() => setAsking(true)} sx={{ minWidth: 244 }}>
        {t('cancelApp')}
      </Button>
      <ConfirmDialog
        open={asking}
        onClose={close}
        title={t('tradeCancelTitle')}
        content={t('tradeCancelDesc')}
        // The common word for it is "Cancel" in English, as on the button that ends the request.
        cancelText={t('tradeRequestModalCancel', { ns: 'artistTrade' })}
        confirmText={t('cancelApp')}
        onConfirm={() => onCancelTradeRequest().then(close)}
        onRefusal={() => refetchLatest().then(close)}
      />
    </>
  );
}

function AnswerActions({ onAcceptTradeRequest, onDeclineTradeRequest, refetchLatest }: Actions) {
  const { t } = useTranslator('myTradeDetail');
  const { showError } = useMessage();
  const [form, setForm] = useState<'accept' | 'decline'>();
  const [messages, setMessages] = useState({ accept: '', decline: '' });
  const [answer, answering] = useAsyncAction(async (kind: 'accept' | 'decline') => {
    try {
      await (kind === 'accept' ? onAcceptTradeRequest : onDeclineTradeRequest)(messages[kind]);
    } catch (error) {
      showError(error);
      // The form stays as it is: sent again, it is another try of the same answer.
      if (isOutcomeUnknown(error)) throw error;
      await refetchLatest();
    }
    setForm(undefined);
  });

  const formProps = (kind: 'accept' | 'decline') => ({
    open: form === kind,
    message: messages[kind],
    onChangeMessage: (message: string) => setMessages({ ...messages, [kind]: message }),
    submitting: answering,
    onSubmit: () => void answer(kind).catch(() => undefined),
    onClose: () => setForm(undefined),
  });
  return (
    <>
      <Button size="large" variant="outlined" disabled={answering} onClick={() => setForm('decline')} sx={{ minWidth: 140 }}>
        {t('refuseTheTrade')}
      </Button>
      <Button size="large" loading={answering} onClick={() => setForm('accept')} sx={{ minWidth: 140 }}>
        {t('trade')}
      </Button>
      <DeclineTradeForm {...formProps('decline')} />
      <AcceptTradeForm {...formProps('accept')} />
    </>
  );
}

const bar = { justifyContent: 'center', px: 5, py: 4, bgcolor: 'grey.50' } as const;
