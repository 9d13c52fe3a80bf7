/*
 * Shows the form for a stored mission. The hook loads the mission as a form record; until that is
 * there a skeleton stands in its place, and a failure goes to the layout. A submit from
 * MissionEditor runs the hook's onSubmit.
 */
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { FormSkeleton } from '../../shell/FormSkeleton';
import { MissionEditor } from '../shared/MissionEditor';
import { useConsoleMissionEdit } from './useConsoleMissionEdit';

export function ConsoleMissionEditTemplate({ state, onSubmit }: ViewProps<typeof useConsoleMissionEdit>) {
  const { t } = useTranslator('consoleMissionEdit');
  const { routerPages } = useRouter();
  // `rewardItem` comes beside the record because the form keeps only the id of the reward item.
  // The editor starts from `record.stored` but also gets the whole record. The heading's key is
  // built from the stored type, so each type needs a text ending in MissionEdit.
  const { record, rewardItem, failure } = state;
  return (
    <ConsoleScreenLayout
      page="ConsoleMissionEdit"
      margin
      failure={failure}
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleMissions }}
    >
      {record ? (
        <>
          <Typography variant="h3" component="h1" sx={{ py: 6 }}>
            {t(`${record.stored.type}MissionEdit`)}
          </Typography>
          <MissionEditor
            initialForm={record.stored}
            record={record}
            storedItem={rewardItem}
            submitText={t('edit')}
            onSubmit={onSubmit}
          />
        </>
      ) : (
        <FormSkeleton />
      )}
    </ConsoleScreenLayout>
  );
}

export const ConsoleMissionEditContainer = createContainer(useConsoleMissionEdit, ConsoleMissionEditTemplate);
