import Box from '@mui/material/Box';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { TradeRequestWizard } from './TradeRequestWizard';
import { listWantedSerials } from './tradeRequest';
import { useSerialNumberSelect } from './useSerialNumberSelect';

export function SerialNumberSelectTemplate({ state }: ViewProps<typeof useSerialNumberSelect>) {
  const { wanted, failure, ownItems } = state;
  if (wanted) {
    const serials = listWantedSerials(wanted);
    // Of a copy that has gone elsewhere since the app last looked nothing can be kept: the choice begins anew.
    return <TradeRequestWizard key={serials.map(({ serialId }) => serialId).join()} {...{ wanted, serials, ownItems }} />;
  }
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
