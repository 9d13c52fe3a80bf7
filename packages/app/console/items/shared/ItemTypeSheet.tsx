import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Divider, Icons, MenuDrawer, MenuListItem } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface ItemTypeSheetProps {
  open: boolean;
  onClose: () => void;
}

const types = [
  { type: 'audio', label: 'sound', Icon: Icons.Audio },
  { type: 'video', label: 'video', Icon: Icons.Video },
  { type: 'magazine', label: 'magazine', Icon: Icons.Magazine },
  { type: 'wallpaper', label: 'wallpaper', Icon: Icons.Wallpaper },
  { type: 'merch', label: 'merch', Icon: Icons.Merch },
  { type: 'ticket', label: 'ticket', Icon: Icons.Ticket },
] as const;

/** Begins a new item: of which type? */
export function ItemTypeSheet({ open, onClose }: ItemTypeSheetProps) {
  const { t } = useTranslator(['consoleItems', 'common']);
  const { routerPages, generatePath } = useRouter();
  const title = t('selectItemTypeTitle');
  return (
    <MenuDrawer open={open} onClose={onClose} slotProps={{ paper: { 'aria-label': title } }}>
      <Typography variant="h6" component="h2" sx={{ p: 4, textAlign: 'center' }}>
        {title}
      </Typography>
      <Divider />
      <Box component="ul" sx={{ m: 0, p: 0, listStyle: 'none' }}>
        {types.map(({ type, label, Icon }) => (
          <MenuListItem
            key={type}
            icon={<Icon />}
            title={t(label)}
            href={generatePath(routerPages.ConsoleItemCreate, { resourceType: type })}
            onClick={onClose}
          />
        ))}
      </Box>
      <Divider />
      <MenuListItem title={t('cancel')} onClick={onClose} primaryTypographyProps={{ sx: { textAlign: 'center' } }} />
    </MenuDrawer>
  );
}
