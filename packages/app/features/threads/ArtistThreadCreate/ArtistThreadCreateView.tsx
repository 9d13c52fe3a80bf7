/*
 * Joins the thread form with the state and actions of `useArtistThreadCreate`. The form submits
 * through `onCreateThread`, and the community note is open until `onAcceptCommunityNote` has
 * closed it. The retry prompt appears when the query failed and left no data.
 */
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { CommunityGuidelineNotice } from '~/features/comments/shared/CommunityGuidelineNotice';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadFormScreen } from '../shared/threadForm/ThreadFormScreen';
import { CommunityNoteModal } from './CommunityNoteModal';
import { useArtistThreadCreate } from './useArtistThreadCreate';

export function ArtistThreadCreateView(props: ViewProps<typeof useArtistThreadCreate>) {
  const { state, onCreateThread, onAcceptCommunityNote } = props;
  const { t } = useTranslator('threadCreate');
  // All of `state` is spread into the screen, so a field added to the hook's state is passed to
  // `ThreadFormScreen` too.
  return (
    <ThreadFormScreen page="ArtistThreadCreate" {...state} onSubmit={onCreateThread} doneMessage={t('postComplete')}>
      {/* Without the data, it isn't known whether the fan may write for members only. */}
      {state.failed && <RetryPrompt />}
      <CommunityGuidelineNotice />
      <CommunityNoteModal open={state.openCommunityNote} onSubmit={onAcceptCommunityNote} />
    </ThreadFormScreen>
  );
}

export const ArtistThreadCreateContainer = createContainer(useArtistThreadCreate, ArtistThreadCreateView);
