import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons, TextLink } from 'morvel-ui';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import type { ItemType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { itemTypeFormDefaults } from '../shared/itemForm';

/** Names the type of the new item, with a link to the help page. */
export function ItemCreateHeading({ type }: { type: ItemType }) {
  const { t } = useTranslator('consoleItemCreate');
  // The type comes from the URL, which may name one that doesn't exist.
  const known = type in itemTypeFormDefaults ? type : 'image';
  const helpPage = helpPageUrl('item');
  const help = useExternalLink(helpPage);
  return (
    <Box sx={{ py: 6 }}>
      <Typography variant="h3" component="h2">
        {t(`${known}NewIssueItem`)}
      </Typography>
      {helpPage && (
        <TextLink
          component="button"
          type="button"
          variant="caption"
          {...help}
          sx={{ display: 'flex', alignItems: 'center', gap: 1 }}
        >
          {t(`${known}NewIssueItemNote`)}
          <Icons.Help fontSize="xSmall" />
        </TextLink>
      )}
    </Box>
  );
}
