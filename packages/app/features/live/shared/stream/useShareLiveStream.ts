import { share } from '~/core/device/share';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { createDynamicLink } from '~/core/links/createDynamicLink';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';

interface Preview {
  title: string;
  description: string;
  imageUrl: string;
}

/** Shares a link to where fans watch the stream. */
export function useShareLiveStream(liveStreamId: string) {
  const { showError } = useMessage();
  const { isOnScreen } = useOnScreen();
  const [onShare] = useOneAtATime(async (socialMeta: Preview) => {
    const link = await createDynamicLink({ path: `/live/${liveStreamId}`, socialMeta });
    if (!isOnScreen()) return;
    const { title, description: text } = socialMeta;
    await share({ title, text, url: link.value, dialogTitle: title }).catch(showError);
  });
  return onShare;
}
