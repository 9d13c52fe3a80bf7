import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { SpendDialog } from '~/core/forms/SpendDialog';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useTranslator } from '~/locales/useTranslator';
import { AcceptTradeForm, DeclineTradeForm } from './AnswerTradeForm';
import type { useMyTradeDetail } from './useMyTradeDetail';

type Actions = Pick<
  ReturnType<typeof useMyTradeDetail>['actions'],
  'onAcceptTradeRequest' | 'onDeclineTradeRequest' | 'onCancelTradeRequest'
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

function CancelAction({ onCancelTradeRequest }: Actions) {
  const { t } = useTranslator(['myTradeDetail', 'artistTrade']);
  const [asking, setAsking] = useState(false);
  return (
    <>
      <Button size="large" variant="outlined" onClick={() => setAsking(true)} sx={{ minWidth: 244 }}>
        {t('cancelApp')}
      </Button>
      <SpendDialog
        open={asking}
        onClose={() => setAsking(false)}
        title={t('tradeCancelTitle')}
        content={t('tradeCancelDesc')}
        // The common word for it is "Cancel" in English, as on the button that ends the request.
        cancelText={t('tradeRequestModalCancel', { ns: 'artistTrade' })}
        confirmText={t('cancelApp')}
        onConfirm={async () => {
          await onCancelTradeRequest();
          setAsking(false);
        }}
      />
    </>
  );
}

function AnswerActions({ onAcceptTradeRequest, onDeclineTradeRequest }: Actions) {
  const { t } = useTranslator('myTradeDetail');
  const [form, setForm] = useState<'accept' | 'decline'>();
  const [messages, setMessages] = useState({ accept: '', decline: '' });
  const [answer, answering] = useOneAtATime(async (kind: 'accept' | 'decline') => {
    await (kind === 'accept' ? onAcceptTradeRequest : onDeclineTradeRequest)(messages[kind]);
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
