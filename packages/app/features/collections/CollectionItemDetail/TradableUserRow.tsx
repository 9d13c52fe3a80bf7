/*
 * Renders one owner in the list of possible trade partners, and the placeholder shown while that
 * list loads. Both are built on the same `Row`, so that spacing and border match when the real
 * rows replace the placeholders. Choosing an owner is a plain link that carries the item and the
 * user to the serial number page.
 */
import Avatar from '@mui/material/Avatar';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, SkeletonText, TextLink } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { UserTradeBoxFragment } from './CollectionItemDetail.generated';
import { countTradable } from './countTradable';

/**
 * The visible text of the button is the same in every row, so its `aria-label` adds the owner's
 * name to tell the buttons apart.
 */
export function TradableUserRow({ itemId, userTrade }: { itemId: string; userTrade: UserTradeBoxFragment }) {
  const { t } = useTranslator('tradeRequestUserSelect');
  const { routerPages, generatePath } = useRouter();
  const count = countTradable(userTrade);
  const { user } = userTrade;
  // Of three serials with one protected, the count is 2 and the row appears; if all three are
  // protected, it is 0 and nothing is drawn. The list filters by the same count, but doesn't check
  // for a missing user.
  if (!user || count === 0) return null;

  return (
    <Row>
      <Stack sx={{ flex: 1, minWidth: 0 }}>
        <TextLink href={generatePath(routerPages.UserProfile, { userId: user.id })} color="text.primary" sx={profileLink}>
          <Avatar src={user.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
          <Typography variant="subtitle2" component="span" noWrap>
            {user.displayName}
          </Typography>
        </TextLink>
      </Stack>
      <Typography variant="caption" sx={{ flexShrink: 0 }}>
        {t('numberOfPossessions', { number: count })}
      </Typography>
      <Button
        variant="outlined"
        aria-label={`${t('choice')} ${user.displayName}`}
        href={generatePath(routerPages.SerialNumberSelect, { itemId, userId: user.id })}
        sx={{ flexShrink: 0 }}
      >
        {t('choice')}
      </Button>
    </Row>
  );
}

/**
 * Keeps the avatar's 36 pixels and a disabled button, so that the row hardly changes its shape on
 * loading.
 */
export function TradableUserRowSkeleton() {
  const { t } = useTranslator('tradeRequestUserSelect');
  return (
    <Row>
      <Skeleton variant="circular" width={36} height={36} />
      <Stack sx={{ flex: 1 }}>
        <SkeletonText variant="medium" width="50%" />
      </Stack>
      <Button variant="outlined" disabled>
        {t('choice')}
      </Button>
    </Row>
  );
}

function Row({ children }: { children: ReactNode }) {
  return (
    <Stack direction="row" spacing={4} sx={{ alignItems: 'center', py: 3, borderBottom: 1, borderColor: 'grey.100' }}>
      {children}
    </Stack>
  );
}

const profileLink = { display: 'flex', alignItems: 'center', gap: 3, minWidth: 0 } as const;
