import { Suspense, startTransition, useEffect, useReducer } from 'react';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { createLazyScreen, type LazyScreen } from '~/core/frame/createLazyScreen';
import { useCloseOnBack } from '~/core/router/useCloseOnBack';
import { useHeadingFocus } from '~/core/router/useHeadingFocus';
import { useRouter } from '~/core/router/useRouter';
import { TabPanels } from '~/core/widgets/TabPanels';
import type { SerialNumberSelectProps } from './SerialNumberSelect';
import type { UserItemBoxFragment } from './SerialNumberSelect.generated';
import type { TradeItemDetailSelectProps } from './TradeItemDetailSelect';
import type { TradeRequestConfirmProps } from './TradeRequestConfirm';
import type { TradeRequestProvidableItemSelectProps } from './TradeRequestProvidableItemSelect';
import {
  beginTradeRequest,
  continueTradeRequest,
  stepOf,
  type TradeRequestEvent,
  TradeRequestStep,
  type TradeSerial,
} from './tradeRequest';
import { useOwnItem } from './useOwnItem';
import type { useSerialNumberSelect } from './useSerialNumberSelect';

const SerialStep: LazyScreen<SerialNumberSelectProps> = createLazyScreen(
  () => import('./SerialNumberSelect'),
  'SerialNumberSelect',
);
const ItemStep: LazyScreen<TradeRequestProvidableItemSelectProps> = createLazyScreen(
  () => import('./TradeRequestProvidableItemSelect'),
  'TradeRequestProvidableItemSelect',
);
const DetailStep: LazyScreen<TradeItemDetailSelectProps> = createLazyScreen(
  () => import('./TradeItemDetailSelect'),
  'TradeItemDetailSelect',
);
const ConfirmStep: LazyScreen<TradeRequestConfirmProps> = createLazyScreen(
  () => import('./TradeRequestConfirm'),
  'TradeRequestConfirm',
);

interface TradeRequestWizardProps {
  wanted: UserItemBoxFragment;
  /** The copies that can be asked for. */
  serials: readonly TradeSerial[];
  ownItems: ReturnType<typeof useSerialNumberSelect>['state']['ownItems'];
}

/** A copy of the other fan's item, one of the fan's own for it, and a message. */
export function TradeRequestWizard({ wanted, serials, ownItems }: TradeRequestWizardProps) {
  const { router } = useRouter();
  const [request, dispatch] = useReducer(continueTradeRequest, serials, beginTradeRequest);
  const own = useOwnItem(request.ownItemId);
  useHeadingFocus(stepOf(request));
  // Here, so that a look back at an earlier step doesn't cost the message.
  const form = useSchemaForm({
    schema: (joi) => ({ requestComment: joi.object({ content: joi.string().trim().min(10) }) }),
    defaultValues: { requestComment: { content: '' } },
  });

  useEffect(() => {
    for (const step of [SerialStep, ItemStep, DetailStep, ConfirmStep]) step.prefetch();
  }, []);

  // The present step stays until the next one's bundle is there.
  const go = (event: TradeRequestEvent) => startTransition(() => dispatch(event));
  const stepBack = request.trail.length > 1 ? () => go({ type: 'goBack' }) : undefined;
  const onClose = stepBack ?? (() => router.goBack());
  // The last step knows itself whether the way back is open.
  useCloseOnBack(stepOf(request) === TradeRequestStep.confirm ? undefined : stepBack);
  const chooseSerial = (copies: SerialNumberSelectProps['serials']) => (
    <SerialStep.Screen serials={copies} onTradeConfirm={(serial) => go({ type: 'chooseSerial', serial })} onClose={onClose} />
  );

  return (
    <Suspense fallback={null}>
      <TabPanels value={stepOf(request)} sx={{ height: '100%' }}>
        {chooseSerial(serials)}
        <ItemStep.Screen
          {...ownItems}
          onProvidableItemSelect={(itemId) => go({ type: 'chooseItem', itemId })}
          onClose={onClose}
        />
        <DetailStep.Screen
          {...own}
          onItemDetailSelect={() => go({ type: 'acceptItem', serials: own.portfolio?.serials ?? null })}
          onClose={onClose}
        />
        {chooseSerial(own.portfolio?.serials ?? null)}
        <ConfirmStep.Screen wanted={wanted} own={own.portfolio} request={request} form={form} onClose={onClose} />
      </TabPanels>
    </Suspense>
  );
}
