/*
 * Leads the fan through the steps of a trade request. The reducer's state is the single source: a
 * step reports a choice through its callback, go dispatches it, and stepOf derives from the new
 * state which panel is shown. The steps are lazy bundles that get their data and callbacks from
 * here, and the own item and the message form are also held at this level because several steps or
 * visits share them.
 */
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
  stepOf,
  type TradeRequestEvent,
  TradeRequestStep,
  type TradeSerial,
  tradeRequestReducer,
} from './tradeRequest';
import { useOwnItem } from './useOwnItem';
import type { useSerialNumberSelect } from './useSerialNumberSelect';

/**
 * The step modules are imported above for their types only. Importing a component directly would
 * pull its step into the wizard's own bundle.
 */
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
  /** The copies that can be requested. */
  serials: readonly TradeSerial[];
  ownItems: ReturnType<typeof useSerialNumberSelect>['state']['ownItems'];
}

/** The steps to a trade request: a copy of the other fan's item, one of the fan's own for it, and a message. */
export function TradeRequestWizard({ wanted, serials, ownItems }: TradeRequestWizardProps) {
  const { router } = useRouter();
  // beginTradeRequest reads the copies once, on mount. A changed list therefore reaches the
  // request only when the wizard is mounted anew, which the key set by the template brings about.
  const [request, dispatch] = useReducer(tradeRequestReducer, serials, beginTradeRequest);
  // Follows the item chosen in the request, so the detail, own copy and confirm steps all work
  // with the same loaded portfolio.
  const own = useOwnItem(request.ownItemId);
  useHeadingFocus(stepOf(request));
  // The form is kept here, so that the message survives a step back.
  const form = useSchemaForm({
    // The text is trimmed before it is measured: nine letters and a space count as 9 and fail, ten
    // letters pass.
    schema: (joi) => ({ requestComment: joi.object({ content: joi.string().trim().min(10) }) }),
    defaultValues: { requestComment: { content: '' } },
  });

  // Runs once after the first render and asks for all four bundles, so that a later step is
  // usually ready when the fan gets there.
  useEffect(() => {
    for (const step of [SerialStep, ItemStep, DetailStep, ConfirmStep]) step.prefetch();
  }, []);

  // The current step stays until the next one's bundle is loaded.
  const go = (event: TradeRequestEvent) => startTransition(() => dispatch(event));
  // With a single entry in the trail there is no earlier step: stepBack is undefined, and onClose
  // leaves the page through the router. From two entries on, onClose goes back one step within the
  // wizard.
  const stepBack = request.trail.length > 1 ? () => go({ type: 'goBack' }) : undefined;
  const onClose = stepBack ?? (() => router.goBack());
  // The last step handles Back itself, since it blocks it while the request is being sent.
  useCloseOnBack(stepOf(request) === TradeRequestStep.confirm ? undefined : stepBack);
  // Used for two panels, the wanted copies and the fan's own. Both dispatch the same event, which
  // doesn't say which side the copy is on, so the reducer has to tell that from the request so
  // far.
  const renderSerialStep = (copies: SerialNumberSelectProps['serials'], isOwn = false) => (
    <SerialStep.Screen
      isOwn={isOwn}
      serials={copies}
      onTradeConfirm={(serial) => go({ type: 'chooseSerial', serial })}
      onClose={onClose}
    />
  );

  // The panels carry no step name, so their order has to agree with the values that stepOf
  // returns. The empty fallback matters for the first load, as later changes of step run in a
  // transition and keep the current panel on screen.
  return (
    <Suspense fallback={null}>
      <TabPanels value={stepOf(request)} sx={{ height: '100%' }}>
        {renderSerialStep(serials)}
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
        {renderSerialStep(own.portfolio?.serials ?? null, true)}
        <ConfirmStep.Screen wanted={wanted} own={own.portfolio} request={request} form={form} onClose={onClose} />
      </TabPanels>
    </Suspense>
  );
}
