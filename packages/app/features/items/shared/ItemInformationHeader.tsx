/*
 * Heads an item's information page with a small image, the title, the holder and how many copies
 * they hold, followed by the attributes and the description. The attributes are drawn by
 * ItemAttributes from the same item object. Apart from the translator and router hooks it depends
 * only on its props.
 */
import Avatar from '@mui/material/Avatar';
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { ItemImageArea, TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { type AttributedItem, ItemAttributes } from './ItemAttributes';

interface ItemInformationHeaderProps {
  /**
   * Adds to the attributes what this header draws itself. A missing or empty description gives way
   * to the ticket's.
   */
  item: AttributedItem & {
    title?: string | null;
    description?: string | null;
    thumbnail?: { front?: { smallUri?: string | null } | null } | null;
    metadata?: { ticket?: { description?: string | null } | null } | null;
  };
  /** How many the shown user holds. */
  number?: number | null;
  /**
   * Without a user both the profile link and the number of copies are left out, even if `number`
   * is given. With a user, a missing number reads as 0.
   */
  user?: { id: string; displayName?: string | null; avatar?: { smallUri?: string | null } | null } | null;
}

export function ItemInformationHeader({ item, number, user }: ItemInformationHeaderProps) {
  const { t } = useTranslator('itemInformation');
  const { routerPages, generatePath } = useRouter();

  // The image has an empty alt because the title beside it already names the item. The text column
  // needs minWidth 0, or a long name would stretch it instead of being cut off.
  return (
    <Stack spacing={4}>
      <Stack direction="row" spacing={4}>
        <ItemImageArea size="small" src={item.thumbnail?.front?.smallUri ?? ''} alt="" />
        <Stack spacing={2} sx={{ flex: 1, minWidth: 0, justifyContent: 'center' }}>
          <Typography variant="h6" component="h2" sx={{ overflowWrap: 'anywhere' }}>
            {item.title}
          </Typography>
          {user && (
            <Stack
              direction="row"
              spacing={3}
              divider={<Divider orientation="vertical" flexItem />}
              sx={{ alignItems: 'center' }}
            >
              <TextLink href={generatePath(routerPages.UserProfile, { userId: user.id })} color="text.primary" sx={ownerLink}>
                <Avatar src={user.avatar?.smallUri ?? undefined} alt="" sx={{ width: 20, height: 20 }} />
                <Typography variant="body2" component="span" noWrap>
                  {user.displayName}
                </Typography>
              </TextLink>
              <Typography variant="caption" sx={{ flexShrink: 0 }}>
                {`${t('possessionNumber')} ${number ?? 0}`}
              </Typography>
            </Stack>
          )}
        </Stack>
      </Stack>
      <ItemAttributes item={item} />
      <Typography sx={{ overflowWrap: 'anywhere', whiteSpace: 'pre-wrap' }}>
        {item.description || item.metadata?.ticket?.description}
      </Typography>
    </Stack>
  );
}

/**
 * Sets the avatar and name side by side. The minWidth of 0 lets the link shrink below the name's
 * full width, so that noWrap can end it with an ellipsis.
 */
const ownerLink = { display: 'flex', alignItems: 'center', gap: 2, minWidth: 0 } as const;
