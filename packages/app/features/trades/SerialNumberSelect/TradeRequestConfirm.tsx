/*
 * Previews the trade, takes the message and sends the request. The wizard owns the choices and the
 * form, while this step holds only what follows from sending: the dialog to show and the id of the
 * new trade. Submitting runs the form's validation, then apply, which ends in the completed
 * dialog, the dialog about too few points, or an error message. While a request is under way, and
 * once it has succeeded, the submit button is disabled so that it can't be sent twice.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useCloseOnBack } from '~/core/router/useCloseOnBack';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { TradeNegotiationStatus } from '~/data/types/schema.generated';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { isPointShortage } from '~/features/wallet/shared/isPointShortage';
import { PrepaidPointBalanceDocument } from '~/features/wallet/shared/PrepaidPointBalance.generated';
import { useTranslator } from '~/locales/useTranslator';
import { TradeDetailCard } from '../shared/TradeDetailCard';
import type { Trade } from '../shared/tradeSides';
import { CreateTradeRequestDocument, type UserItemBoxFragment } from './SerialNumberSelect.generated';
import { TradeMessageField } from './TradeMessageField';
import { TradeRequestFrame } from './TradeRequestFrame';
import type { TradeRequest, TradeSerial } from './tradeRequest';
import type { useOwnItem } from './useOwnItem';

const { applicationKey } = EnvironmentConfig;

/**
 * The nesting matches the field path 'requestComment.content' and the schema in the wizard, so the
 * three have to change together.
 */
interface TradeRequestValues {
  requestComment: { content: string };
}

export interface TradeRequestConfirmProps {
  wanted: UserItemBoxFragment;
  /**
   * May be missing. The preview is then drawn without the fan's side, and apply returns before
   * sending.
   */
  own: ReturnType<typeof useOwnItem>['portfolio'];
  request: TradeRequest;
  form: UseFormReturn<TradeRequestValues>;
  onClose: () => void;
}

/**
 * Puts a holding and the chosen copy into the one-element list that either side of a Trade
 * expects. If the holding is missing, the list still has its entry, with an undefined item.
 */
const toTradedSerials = (holding: Pick<UserItemBoxFragment, 'item'> | null | undefined, itemSerial: TradeSerial | undefined) => [
  { item: holding?.item, itemSerial },
];

/** The last step: shows what will be traded, takes a message to the other fan, and sends the request. */
export function TradeRequestConfirm({ wanted, own, request, form, onClose }: TradeRequestConfirmProps) {
  const { t } = useTranslator('tradeRequestConfirm');
  const { showError } = useMessage();
  const { router, routerPages, generatePath } = useRouter();
  const { analytics } = useAnalytics();
  const [create] = useMutation(CreateTradeRequestDocument);
  // One value for both dialogs, so they can't overlap. The one about points can be closed, which
  // sets this back to undefined; 'completed' is not reset, and it also keeps the submit button
  // disabled.
  const [dialog, setDialog] = useState<'completed' | 'tooFewPoints'>();
  // Comes from the mutation's response. If the response has no id, the completed dialog is shown
  // without its button to the trade.
  const [tradeId, setTradeId] = useState<string>();
  const { wantedSerial, ownSerial } = request;
  // This trade doesn't exist yet. It is put together from the choices so that TradeDetailCard can
  // draw it like a real one: the fan is the requester with the offered copy, and the other fan is
  // the sole candidate with the wanted copy.
  const preview: Trade = {
    status: TradeNegotiationStatus.InProgress,
    request: { requestedByUser: own?.user, providableItems: toTradedSerials(own, ownSerial) },
    candidates: [{ user: wanted.user, candidateItems: toTradedSerials(wanted, wantedSerial) }],
  };

  const [apply, applying] = useAsyncAction(async ({ requestComment: { content } }: TradeRequestValues) => {
    const [ownItemId, wantedItemId] = [own?.item?.id, wanted.item?.id];
    // Ends without a request if an item or a copy has no id. The check also narrows the types, so
    // the inputs below need no fallbacks.
    if (!own || !ownItemId || !ownSerial?.serialId || !wantedItemId || !wantedSerial?.serialId) return;
    // The owner of the offered item is the applicant, and the same id goes with the comment as its
    // artistId.
    const applicant = own.user.id;
    // For example, fan u1 offers copy a1 of item A for copy b7 of item B held by u2:
    // providableItems is A with a1, candidateItems is B with b7, candidateUserId is u2, and
    // requestItemId repeats B.
    const inputs = {
      requestedByUserId: applicant,
      providableItems: [{ itemId: ownItemId, serialId: ownSerial.serialId }],
      candidateUserId: wanted.user.id,
      candidateItems: [{ itemId: wantedItemId, serialId: wantedSerial.serialId }],
      requestItemId: wantedItemId,
      requestComment: { artistId: applicant, content },
    };
    try {
      // The point balance is named as a query that this mutation affects: a request depends on the
      // fan's points and can be refused for a shortage of them.
      const { data } = await create({ variables: { inputs }, affectedQuery: { query: PrepaidPointBalanceDocument } });
      // withMessage can be a constant here, because the wizard's schema asks for at least 10
      // characters and handleSubmit calls apply only with valid values.
      analytics?.track('click_sendTradeRequest', { applicationKey, itemId: wantedItemId, withMessage: true });
      setTradeId(data.createTradeRequest?.id);
      setDialog('completed');
    } catch (error) {
      // A shortage of points gets a dialog with a button to get more, and other errors go to
      // showError. Either way the form keeps its text and can be submitted again.
      if (isPointShortage(error)) setDialog('tooFewPoints');
      else showError(error);
    }
  });

  // Once the request is sent, Back leaves the wizard: a step back would hide the result and offer to send it again.
  useCloseOnBack(dialog === 'completed' ? undefined : () => !applying && onClose());

  // While the request is being sent, both ways back are blocked: busy disables the frame's button,
  // and the handler given to useCloseOnBack skips onClose. Otherwise the fan could leave this step
  // before the result is shown.
  return (
    <TradeRequestFrame title={t('title')} busy={applying} onClose={onClose}>
      <CampaignNotice />
      {/* The card has its own padding at both sides. */}
      <Box sx={{ mx: -5 }}>
        <TradeDetailCard trade={preview} myUserId={own?.user.id ?? ''} hiddenDetail disableClick hiddenDivider />
      </Box>
      <FormContainer onSubmit={form.handleSubmit((values) => apply(values))}>
        <Typography variant="subtitle2" component="h2">
          {t('transactionMessage')}
          <Typography variant="caption">{t('min10letter')}</Typography>
        </Typography>
        <TradeMessageField t={t} {...form.register('requestComment.content')} />
        <Stack sx={{ alignItems: 'center', py: 5 }}>
          <Button
            type="submit"
            size="large"
            loading={applying}
            disabled={applying || !form.formState.isValid || dialog === 'completed'}
            sx={{ minWidth: 244 }}
          >
            {t('applyForTrade')}
          </Button>
        </Stack>
      </FormContainer>
      <Typography
        variant="caption"
        component="p"
        sx={{ pb: 6, whiteSpace: 'pre-line', wordBreak: 'auto-phrase', color: 'text.secondary' }}
      >
        {t('note2')}
      </Typography>
      <InformationModal
        open={dialog === 'tooFewPoints'}
        onClose={() => setDialog(undefined)}
        title={t('modalErrorTitle')}
        content={t('modalErrorDesc')}
        cancelText={t('cancel')}
        buttons={<GetPointsButton>{t('buyPoint')}</GetPointsButton>}
      />
      <InformationModal
        open={dialog === 'completed'}
        title={t('modalCompleteTitle')}
        content={t('modalCompleteDesc')}
        buttons={
          tradeId && (
            <Button
              size="large"
              onClick={() => router.replace(generatePath(routerPages.UserTradeDetail, { tradeNegotiationId: tradeId }))}
              sx={{ minWidth: 212 }}
            >
              {t('confirmTrade')}
            </Button>
          )
        }
      />
    </TradeRequestFrame>
  );
}

/**
 * Takes no props, since it reads its text from the same namespace as the step around it.
 */
function CampaignNotice() {
  const { t } = useTranslator('tradeRequestConfirm');
  return (
    <Stack
      direction="row"
      spacing={2}
      sx={{ alignItems: 'center', justifyContent: 'center', my: 4, p: 3, border: 1, borderColor: 'grey.200', borderRadius: 1 }}
    >
      <Icons.Campaign fontSize="small" />
      <Typography variant="subtitle2" component="p">
        {t('campaignHelpTitle')}
      </Typography>
    </Stack>
  );
}
