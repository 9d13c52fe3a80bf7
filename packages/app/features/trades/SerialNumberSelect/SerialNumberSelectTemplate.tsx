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
    // If copies have changed hands since the list was cached, the wizard restarts: an earlier choice may no longer be possible.
    return (
      <TradeRequestWizard
        key={serials.map(({ serialId }) => serialId).join()}
        wanted={wanted}
        serials={serials}
        ownItems={ownItems}
      />
    );
  }
  return (
    // The wizard's first step depends on the copies, so until they are known the page has no title.
    <PageFrame page="SerialNumberSelect" header={{}} failure={failure}>
      <Box sx={{ display: 'grid', placeItems: 'center', height: '100%' }}>
        <LoadingImage />
      </Box>
    </PageFrame>
  );
}

export const SerialNumberSelectContainer = createContainer(useSerialNumberSelect, SerialNumberSelectTemplate);
