/*
 * Puts the item detail body into the console's screen layout and connects it to its hook. The
 * layout gets the load failure and the header, and the body gets the state and actions unchanged.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { ConsoleItemDetailBody } from './ConsoleItemDetailBody';
import { ConsoleItemOptionMenu } from './ConsoleItemOptionMenu';
import { useConsoleItemDetail } from './useConsoleItemDetail';

export function ConsoleItemDetailTemplate({ state, ...actions }: ViewProps<typeof useConsoleItemDetail>) {
  const { routerPages } = useRouter();
  const { artistId, item, failure } = state;
  // The store menu exists only if the store module is on. It may render before the item has
  // loaded, and its option is disabled until then.
  return (
    <ConsoleScreenLayout
      page="ConsoleItemDetail"
      failure={failure}
      header={{
        type: 'modal',
        defaultBackPage: routerPages.ConsoleItems,
        right: EnvironmentConfig.modules.store && <ConsoleItemOptionMenu itemId={item?.id} artistId={artistId} />,
      }}
    >
      <ConsoleItemDetailBody state={state} {...actions} />
    </ConsoleScreenLayout>
  );
}

/**
 * The template's props are typed from the hook, so an action added there reaches the body through
 * the spread.
 */
export const ConsoleItemDetailContainer = createContainer(useConsoleItemDetail, ConsoleItemDetailTemplate);
