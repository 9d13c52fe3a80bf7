/*
 * Shows one mission in the console's list, with its period, type and reward picture and with
 * buttons to edit and delete it. Editing is a plain link to the edit screen, while deleting only
 * reports the id to the parent. The card keeps no state of its own.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton, ItemImageArea } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { MissionType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { PeriodChip } from '../../shell/PeriodChip';
import type { ConsoleMissionBoxFragment } from '../shared/ConsoleMissions.generated';

interface ConsoleMissionCardProps {
  mission: ConsoleMissionBoxFragment;
  /**
   * Called with the mission's id when the trash button is pressed. The button announces a dialog,
   * so the caller is expected to ask before it deletes.
   */
  onDelete: (id: string) => void;
}

/**
 * Translates artistLabel into the states of PeriodChip; note that "clear" stands for a running
 * mission. The label is also the translation key of the chip's text.
 */
const states = { new: 'upcoming', clear: 'running', expired: 'over' } as const;

/**
 * Memoized, so a card is drawn again only when its mission or onDelete changes. That works only
 * while the parent passes the same onDelete function each time.
 */
export const ConsoleMissionCard = memo(function ConsoleMissionCard({ mission, onDelete }: ConsoleMissionCardProps) {
  const { t } = useTranslator('consoleMissions');
  const { routerPages, generatePath } = useRouter();
  const { id, title, description, artistLabel, type, reward } = mission;
  // The form doesn't know the content of a type that is newer than this build, and saving would remove it.
  const isEditable = !type || Object.values(MissionType).includes(type);

  // A mission that can't be edited has no pencil but can still be deleted. The second chip shows
  // the type as the server sends it, untranslated, so it also works for a type this build doesn't
  // know.
  return (
    <Card sx={{ p: 4, borderRadius: 1 }}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'flex-start', pb: 3 }}>
        <Typography variant="h5" component="h2" sx={{ flex: 1, minWidth: 0, ...styleMixins.lineCamp(2) }}>
          {title}
        </Typography>
        {isEditable && (
          <IconButton.Pencil
            size="small"
            color="grey.500"
            href={generatePath(routerPages.ConsoleMissionEdit, { missionId: id })}
          />
        )}
        <IconButton.Trash size="small" color="grey.500" aria-haspopup="dialog" onClick={() => onDelete(id)} />
      </Stack>
      <Stack direction="row" spacing={4} sx={{ justifyContent: 'space-between' }}>
        <Stack spacing={3} sx={{ minWidth: 0 }}>
          <Typography variant="caption" sx={{ color: 'text.secondary', ...styleMixins.lineCamp(3) }}>
            {description}
          </Typography>
          <Stack direction="row" spacing={2}>
            <PeriodChip state={states[artistLabel]}>{t(artistLabel)}</PeriodChip>
            {type && <PeriodChip state="none">{type}</PeriodChip>}
          </Stack>
        </Stack>
        <ItemImageArea size="x-small" src={reward?.item?.item?.thumbnail?.front?.smallUri ?? ''} alt="" />
      </Stack>
    </Card>
  );
});
