/*
 * Shows the first steps as a strip of cards that scrolls sideways. The item and post cards open a
 * sheet for choosing a type, while the thread card goes straight to the page for a new thread. The
 * item and thread cards depend on the tenant's modules; the post card is shown for every tenant.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { horizontalScroll, Icons } from 'morvel-ui';
import { useRef, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useKeyboardScroll } from '~/core/frame/useKeyboardScroll';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ItemTypeSheet } from '../../items/shared/ItemTypeSheet';
import { PostTypeSheet } from '../../posts/shared/PostTypeSheet';
import { TipCard } from './TipCard';

/**
 * A true flag means that the artist already has at least one entry of that kind, and its card is
 * then shown as done.
 */
interface DashboardTipsProps {
  artistId: string;
  tips: { itemCleared: boolean; postCleared: boolean; threadCleared: boolean };
}

const { modules } = EnvironmentConfig;

/** First steps for an artist who has just begun. */
export function DashboardTips({ artistId, tips }: DashboardTipsProps) {
  const { t } = useTranslator('consoleHome');
  const { router, routerPages, generatePath } = useRouter();
  // One value serves both sheets, so they can't be open together. Undefined means that both are
  // closed.
  const [open, setOpen] = useState<'item' | 'post'>();
  const close = () => setOpen(undefined);
  // Points to the scrolling box itself, not the outer div, because the keyboard has to move that
  // box.
  const strip = useRef<HTMLDivElement>(null);
  // The buttons of steps that are done take no focus.
  useKeyboardScroll(strip, true);

  return (
    <div>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', pb: 4 }}>
        <Icons.Tips />
        <Typography variant="h4" component="h2">
          {t('tips')}
        </Typography>
      </Stack>
      <Box ref={strip} sx={row}>
        {modules.item && (
          <TipCard
            title={t('itemTipTitle')}
            content={t('itemTipContent')}
            Icon={Icons.OwnedItems}
            isCleared={tips.itemCleared}
            onClick={() => setOpen('item')}
          />
        )}
        <TipCard
          title={t('postTipTitle')}
          content={t('postTipContent')}
          Icon={Icons.Post}
          isCleared={tips.postCleared}
          onClick={() => setOpen('post')}
        />
        {modules.thread && (
          <TipCard
            title={t('threadTipTitle')}
            content={t('threadTipContent')}
            Icon={Icons.Thread}
            isCleared={tips.threadCleared}
            onClick={() => router.push(generatePath(routerPages.ArtistThreadCreate, { artistId }))}
          />
        )}
      </Box>
      <ItemTypeSheet open={open === 'item'} onClose={close} />
      <PostTypeSheet open={open === 'post'} onClose={close} />
    </div>
  );
}

/**
 * The negative margin and the equal padding cancel out: the cards start in line with the heading,
 * yet scroll out to the edges of the page's margin. The shared scroll styles come first, so the
 * values here win over them. The component reads this constant only when it renders, so it may
 * stand below it.
 */
const row = {
  ...horizontalScroll,
  display: 'flex',
  gap: 4,
  mx: -5,
  px: 5,
  pb: 2,
} as const;
