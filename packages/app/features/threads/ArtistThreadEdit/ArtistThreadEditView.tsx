import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadFormScreen } from '../shared/threadForm/ThreadFormScreen';
import { useArtistThreadEdit } from './useArtistThreadEdit';

export function ArtistThreadEditView({ state, onEditThread }: ViewProps<typeof useArtistThreadEdit>) {
  const { t } = useTranslator('threadCreate');
  const { failure, record, defaultBackPage, ...rest } = state;
  if (!record) {
    // No title while loading: the form replaces this header with its own, and a screen reader on this title would get lost.
    const title = failure && t('title');
    return <PageFrame page="ArtistThreadEdit" failure={failure} header={{ type: 'modal', defaultBackPage, title }} />;
  }
  return (
    <ThreadFormScreen
      page="ArtistThreadEdit"
      {...rest}
      record={record}
      defaultBackPage={defaultBackPage}
      onSubmit={onEditThread}
      doneMessage={t('updateComplete')}
    />
  );
}

export const ArtistThreadEditContainer = createContainer(useArtistThreadEdit, ArtistThreadEditView);
