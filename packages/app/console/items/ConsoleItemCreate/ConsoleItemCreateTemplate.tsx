/*
 * Frames the screen for creating an item, with a heading above the form. Both receive the same
 * type from the hook's state, so the heading names the kind of item that the form creates.
 */
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { ConsoleItemCreateForm } from './ConsoleItemCreateForm';
import { ItemCreateHeading } from './ItemCreateHeading';
import { useConsoleItemCreate } from './useConsoleItemCreate';

/**
 * The props are typed from the hook, so a change to what it returns shows up here as a type error.
 */
export function ConsoleItemCreateTemplate({ state, onSubmit }: ViewProps<typeof useConsoleItemCreate>) {
  const { t } = useTranslator('consoleItemCreate');
  const { routerPages } = useRouter();
  const { resourceType, upload } = state;
  return (
    <ConsoleScreenLayout
      page="ConsoleItemCreate"
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleItems }}
    >
      <ItemCreateHeading type={resourceType} />
      <ConsoleItemCreateForm type={resourceType} upload={upload} onSubmit={onSubmit} />
    </ConsoleScreenLayout>
  );
}

/**
 * The template holds no state and can be rendered by itself with ready-made props; this joins it
 * to its hook.
 */
export const ConsoleItemCreateContainer = createContainer(useConsoleItemCreate, ConsoleItemCreateTemplate);
