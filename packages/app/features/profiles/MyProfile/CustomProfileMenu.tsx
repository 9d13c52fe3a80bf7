/*
 * Shows a drawer with links to the two edit pages, a cancel entry and a help button. The parent
 * holds the drawer's open state, while that of the help modal is kept here, so closing the help
 * leaves the drawer as it was.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Divider, IconButton, InfoModal, MenuDrawer, MenuListItem } from 'morvel-ui';
import { useId, useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface CustomProfileMenuProps {
  open: boolean;
  onClose: () => void;
}

/** Leads to the choice of a wallpaper and an avatar. */
export function CustomProfileMenu({ open, onClose }: CustomProfileMenuProps) {
  const { t } = useTranslator('myProfile');
  const { routerPages } = useRouter();
  const [infoOpen, setInfoOpen] = useState(false);
  // Names the dialog after its heading for screen readers. The generated id stays unique even if
  // the menu is mounted twice.
  const titleId = useId();

  // The title's row has equal outer columns, which keep the title centred although the help button
  // stands on one side.
  return (
    <>
      <MenuDrawer
        open={open}
        onClose={onClose}
        slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-labelledby': titleId } }}
      >
        <Box sx={{ display: 'grid', gridTemplateColumns: '1fr auto 1fr', alignItems: 'center', minHeight: 56, px: 4 }}>
          <Typography id={titleId} variant="h6" component="h2" sx={{ gridColumn: 2 }}>
            {t('customProfileEdit')}
          </Typography>
          <IconButton.Help onClick={() => setInfoOpen(true)} sx={{ justifySelf: 'end' }} />
        </Box>
        <Divider />
        <MenuListItem title={t('changeBackground')} href={routerPages.CustomProfileEditWallPaper} sx={row} />
        <MenuListItem divider title={t('changeAvatar')} href={routerPages.CustomProfileEditAvatar} sx={row} />
        <MenuListItem
          title={t('cancel')}
          onClick={onClose}
          primaryTypographyProps={{ sx: { color: 'primary.main', textAlign: 'center' } }}
          sx={row}
        />
      </MenuDrawer>
      <InfoModal
        type="help"
        open={infoOpen}
        onClose={() => setInfoOpen(false)}
        title={t('customProfileHelpTitle')}
        content={
          <>
            <Explanation title={t('changeBackground')} text={t('changeBackgroundDesc')} />
            <Explanation title={t('changeAvatar')} text={t('changeAvatarDesc')} />
          </>
        }
      />
    </>
  );
}

/**
 * The margin applies to an explanation that follows another, so the first has no gap above it.
 */
const Explanation = ({ title, text }: { title: string; text: string }) => (
  <Box sx={{ '& + &': { mt: 4 } }}>
    <Typography variant="subtitle1" component="h3">
      {title}
    </Typography>
    <Typography variant="caption" component="p">
      {text}
    </Typography>
  </Box>
);

/**
 * With md named too, the rows stay 52 high on wide screens, where those of MyProfileMenu grow to
 * 56.
 */
const row = { minHeight: { xs: 52, md: 52 } } as const;
