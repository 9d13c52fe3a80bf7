/*
 * Shows a cancel button with a confirmation dialog, or an accept and a decline button with a form
 * each, depending on who made the request. The actions come from the parent and return promises:
 * success closes the dialog or form, while a refusal first refetches the trade and then closes it.
 * Which dialog or form is open, and what was typed, is local state of the branch shown.
 */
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

/**
 * Derived from what the hook returns, so a changed signature there shows up here as a type error.
 */
type Actions = Pick<
  ReturnType<typeof useMyTradeDetail>['actions'],
  'onAcceptTradeRequest' | 'onDeclineTradeRequest' | 'onCancelTradeRequest' | 'refetchLatest'
>;

interface TradeActionBarProps extends Actions {
  isMyRequest: boolean;
  /** The composer is shown instead. The bar stays mounted, which keeps what was typed in its forms. */
  hidden: boolean;
}

/** The buttons that end an open trade: the requester can cancel it, the other party accept or decline it. */
export function TradeActionBar({ isMyRequest, hidden, ...actions }: TradeActionBarProps) {
  return (
    <Stack direction="row" spacing={4} sx={{ ...bar, display: hidden ? 'none' : 'flex' }}>
      {isMyRequest ? <CancelAction {...actions} /> : <AnswerActions {...actions} />}
    </Stack>
  );
}

function CancelAction({ onCancelTradeRequest, refetchLatest }: Actions) {
  const { t } = useTranslator(['myTradeDetail', 'artistTrade']);
  const [confirming, setConfirming] = useState(false);
  const close = () => setConfirming(false);
  return (
    <>
      <Button size="large" variant="outlined" onClick={() => setConfirming(true)} sx={{ minWidth: 244 }}>
        {t('cancelApp')}
      </Button>
      <ConfirmDialog
        open={confirming}
        onClose={close}
        title={t('tradeCancelTitle')}
        content={t('tradeCancelDesc')}
        // Not the common text: in English that is "Cancel", which could as well mean the request.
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
  // Undefined means that neither form is open. One value for both also keeps them from being open
  // together.
  const [form, setForm] = useState<'accept' | 'decline'>();
  // There is a draft for each answer, kept outside the forms, so that closing one or switching to
  // the other loses no text.
  const [messages, setMessages] = useState({ accept: '', decline: '' });
  const [answer, answering] = useAsyncAction(async (kind: 'accept' | 'decline') => {
    try {
      // The kind picks both the action and its draft: 'decline' calls onDeclineTradeRequest with
      // messages.decline.
      await (kind === 'accept' ? onAcceptTradeRequest : onDeclineTradeRequest)(messages[kind]);
    } catch (error) {
      showError(error);
      // The form stays open as it is: submitting it again retries the same mutation.
      if (isOutcomeUnknown(error)) throw error;
      // The answer was definitely not accepted, so the latest trade is loaded before the form
      // closes. refetchLatest swallows its own failure, so the form closes even if that load
      // fails.
      await refetchLatest();
    }
    // Reached after a success and after a definite refusal, but not when the outcome is unknown,
    // since that case has thrown by now.
    setForm(undefined);
  });

  const formProps = (kind: 'accept' | 'decline') => ({
    open: form === kind,
    message: messages[kind],
    onChangeMessage: (message: string) => setMessages({ ...messages, [kind]: message }),
    submitting: answering,
    // An error that is thrown again has already been shown, so a rejection that arrives here is
    // dropped and doesn't surface as an unhandled one.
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
