/*
 * Creates a dynamic link to the stream's page with the caller's preview attached, then hands it to
 * the device's share function. A failed share is shown as an error message.
 */
import { share } from '~/core/device/share';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { createDynamicLink } from '~/core/links/createDynamicLink';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';

interface Preview {
  title: string;
  description: string;
  imageUrl: string;
}

/** Shares a link to the stream's page for fans. */
export function useShareLiveStream(liveStreamId: string) {
  const { showError } = useMessage();
  const { isStillActive } = useActiveScreen();
  const [onShare] = useAsyncAction(async (socialMeta: Preview) => {
    const link = await createDynamicLink({ path: `/live/${liveStreamId}`, socialMeta });
    // Creating the link takes a while. If the user has gone to another screen meanwhile, no share
    // dialog opens there.
    if (!isStillActive()) return;
    const { title, description: text } = socialMeta;
    await share({ title, text, url: link.value, dialogTitle: title }).catch(showError);
  });
  return onShare;
}
