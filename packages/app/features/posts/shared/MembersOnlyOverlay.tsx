/*
 * Lays a dark layer with an icon and a line of text over a post's content. The text names the plan
 * if the post has a title for it, and otherwise speaks of membership in general.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { useTranslator } from '~/locales/useTranslator';

/** Covers what only members may see, and names their plan. */
export function MembersOnlyOverlay({ post: { planTitle } }: { post: PostBoxFragment }) {
  const { t } = useTranslator('artistPosts');
  return (
    <Stack spacing={2} sx={overlay}>
      <Icons.MembersOnly sx={{ color: 'white' }} />
      <Typography variant="h5" component="p" sx={{ color: 'white' }}>
        {planTitle ? t('isPremiumPlan', { planTitle }) : t('isPremium')}
      </Typography>
    </Stack>
  );
}

/**
 * Absolute with `inset: 0`, it fills the nearest positioned ancestor, so the parent must be
 * positioned.
 */
const overlay = {
  position: 'absolute',
  inset: 0,
  alignItems: 'center',
  justifyContent: 'center',
  px: 5,
  textAlign: 'center',
  overflowWrap: 'anywhere',
  bgcolor: 'rgba(0, 0, 0, 0.72)',
} as const;
