/*
 * Puts together the screen for creating a collection: the introduction, then the form. The hook
 * behind the container owns the upload and the saving, and both are handed down to the form
 * unchanged.
 */
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { CollectionCreateForm } from './CollectionCreateForm';
import { CollectionCreateIntro } from './CollectionCreateIntro';
import { useConsoleCollectionCreate } from './useConsoleCollectionCreate';

/**
 * The hook's actions arrive as props of their own next to `state`, which is why `onSubmit` isn't
 * read from it.
 */
export function ConsoleCollectionCreateTemplate({ state, onSubmit }: ViewProps<typeof useConsoleCollectionCreate>) {
  const { t } = useTranslator('consoleCollectionCreate');
  const { routerPages } = useRouter();
  return (
    <ConsoleScreenLayout
      page="ConsoleCollectionCreate"
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleCollections }}
    >
      <CollectionCreateIntro />
      <CollectionCreateForm upload={state.upload} onSubmit={onSubmit} />
    </ConsoleScreenLayout>
  );
}

export const ConsoleCollectionCreateContainer = createContainer(useConsoleCollectionCreate, ConsoleCollectionCreateTemplate);
