/*
 * Shows the form for a new mission. The hook prepares an empty form for the type named in the URL,
 * the template passes it to MissionEditor, and a submit goes back to the hook's onSubmit, which
 * creates the mission.
 */
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { MissionEditor } from '../shared/MissionEditor';
import { useConsoleMissionCreate } from './useConsoleMissionCreate';

export function ConsoleMissionCreateTemplate({ state, onSubmit }: ViewProps<typeof useConsoleMissionCreate>) {
  const { t } = useTranslator('consoleMissionCreate');
  const { routerPages } = useRouter();
  // Without a form the type in the URL was not a known one, and the screen reports notFound
  // instead of drawing the editor. The heading's translation key is built from the type, so a new
  // mission type needs a text for its key ending in MissionCreation.
  const { initialForm } = state;
  return (
    <ConsoleScreenLayout
      page="ConsoleMissionCreate"
      margin
      failure={initialForm ? undefined : 'notFound'}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleMissions }}
    >
      {initialForm && (
        <>
          <Typography variant="h3" component="h1" sx={{ py: 6 }}>
            {t(`${initialForm.type}MissionCreation`)}
          </Typography>
          <MissionEditor initialForm={initialForm} submitText={t('create')} onSubmit={onSubmit} />
        </>
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsoleMissionCreateContainer = createContainer(useConsoleMissionCreate, ConsoleMissionCreateTemplate);
