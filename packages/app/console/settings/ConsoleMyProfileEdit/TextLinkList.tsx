/*
 * Shows the artist's titled links and adds new ones through a dialog. The array belongs to the
 * caller, and only the dialog's open flag is kept here. Two links may have the same title, as
 * nothing compares a new one with the others.
 */
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../shell/ConsoleDialog';
import { LinkSection } from './LinkSection';
import type { TextLink } from './profileForm';
import { TextLinkForm } from './TextLinkForm';

interface TextLinkListProps {
  links: TextLink[];
  onChange: (links: TextLink[]) => void;
}

/** Links with titles that the artist chooses. */
export function TextLinkList({ links, onChange }: TextLinkListProps) {
  const { t } = useTranslator('consoleMyProfileEdit');
  const [open, setOpen] = useState(false);
  return (
    <>
      <LinkSection
        title={t('textLinkEditTitle')}
        description={t('textLinkEditDesc')}
        links={links}
        onChange={onChange}
        nameOf={({ content }) => content}
        onAdd={() => setOpen(true)}
      />
      <ConsoleDialog open={open} onClose={() => setOpen(false)} back title={t('textLinkEditTitle')}>
        <TextLinkForm
          onSubmit={(link) => {
            // Builds a new array instead of changing the form's own value in place.
            onChange([...links, link]);
            setOpen(false);
          }}
        />
      </ConsoleDialog>
    </>
  );
}
