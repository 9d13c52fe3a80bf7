import Box from '@mui/material/Box';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { TradeRequestWizard } from './TradeRequestWizard';
import { useSerialNumberSelect } from './useSerialNumberSelect';

export function SerialNumberSelectTemplate({ state }: ViewProps<typeof useSerialNumberSelect>) {
  const { wanted, failure, ownItems } = state;
  if (wanted) return <TradeRequestWizard wanted={wanted} ownItems={ownItems} />;
  return (
    // Where the wizard begins depends on the copies, so this looks like none of its steps.
    <PageFrame page="SerialNumberSelect" header={{}} failure={failure}>
      <Box sx={{ display: 'grid', placeItems: 'center', height: '100%' }}>
        <LoadingImage />
      </Box>
    </PageFrame>
  );
}

export const SerialNumberSelectContainer = createContainer(useSerialNumberSelect, SerialNumberSelectTemplate);
