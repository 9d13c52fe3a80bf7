/*
 * Collects the links to social services in two steps: a sheet offers the services, and the chosen
 * one opens a dialog that asks for the URL. The links belong to the caller, which gets a new array
 * for each change; only the open flags and the chosen service are kept here.
 */
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../shell/ConsoleDialog';
import { TypeSheet } from '../../shell/TypeSheet';
import { LinkSection } from './LinkSection';
import { type SnsLink, type SnsType, snsServices } from './profileForm';
import { SnsIcon } from './SnsIcon';
import { SnsLinkForm } from './SnsLinkForm';

interface SnsLinkListProps {
  links: SnsLink[];
  onChange: (links: SnsLink[]) => void;
}

/** Links to the artist's pages at social services, one for each service. */
export function SnsLinkList({ links, onChange }: SnsLinkListProps) {
  const { t, i18n } = useTranslator('consoleMyProfileEdit');
  const [choosing, setChoosing] = useState(false);
  const [dialogOpen, setDialogOpen] = useState(false);
  // Stays set after the dialog is closed. The first value is never submitted as such, because
  // openLinkForm sets the type before it opens the dialog.
  const [type, setType] = useState<SnsType>('instagram');
  // With instagram and youtube linked, the sheet offers twitter, tiktok and facebook. Saving
  // relies on one link for each service, as it turns the list into an object with the type as key.
  const unusedServices = snsServices.filter((service) => !links.some((link) => link.type === service.type));

  function openLinkForm(service: SnsType) {
    setType(service);
    setDialogOpen(true);
  }

  return (
    <>
      <LinkSection
        title={t('snsLinkEditTitle')}
        description={t('snsLinkEditDesc')}
        links={links}
        onChange={onChange}
        nameOf={({ url }) => url}
        startOf={(link) => <SnsIcon type={link.type} />}
        onAdd={() => setChoosing(true)}
      />
      <TypeSheet
        open={choosing}
        onClose={() => setChoosing(false)}
        title={t('selectSnsType')}
        types={unusedServices.map((service) => ({ ...service, onClick: () => openLinkForm(service.type) }))}
        cancelText={i18n.t('cancel')}
      />
      <ConsoleDialog open={dialogOpen} onClose={() => setDialogOpen(false)} back title={t('snsLinkEditTitle')}>
        <SnsLinkForm
          type={type}
          onSubmit={({ url }) => {
            onChange([...links, { type, url }]);
            setDialogOpen(false);
          }}
        />
      </ConsoleDialog>
    </>
  );
}
