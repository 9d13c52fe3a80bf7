/*
 * Offers a create button that opens a sheet of mission types, in which a type is a link to the
 * create page. The only state here is whether the sheet is open; the choice itself is carried by
 * the link.
 */
import { Icons } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { MissionType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { CreateButton } from '../../shell/CreateButton';
import { TypeSheet } from '../../shell/TypeSheet';

export function MissionAddButton() {
  const { t } = useTranslator('consoleMissions');
  const { routerPages, generatePath } = useRouter();
  const [open, setOpen] = useState(false);
  // The type is part of the generated path, so a further type needs a path of its own beside its
  // entry in `types`.
  const href = generatePath(routerPages.ConsoleMissionCreate, { missionType: MissionType.Quiz });
  return (
    <>
      <CreateButton aria-haspopup="dialog" onClick={() => setOpen(true)} />
      <TypeSheet
        open={open}
        onClose={() => setOpen(false)}
        title={t('selectMissionType')}
        cancelText={t('cancel')}
        types={[{ label: t('quiz'), Icon: Icons.Help, href }]}
      />
    </>
  );
}
