/*
 * Shows an item's comment count as an icon button that leads to the item's comment page and
 * reports the click to analytics with the artist's id.
 */
import { Icons } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ItemActionButton } from './ItemActionButton';

const { applicationKey } = EnvironmentConfig;

interface ItemCommentLinkProps {
  itemId: string;
  artistId: string;
  /**
   * Null or missing counts as 0, both in the visible label and in the aria-label, which adds the
   * translated word that the bare number lacks.
   */
  commentCount?: number | null;
}

export function ItemCommentLink({ itemId, artistId, commentCount }: ItemCommentLinkProps) {
  const { t } = useTranslator('userItemDetail');
  const { routerPages, generatePath } = useRouter();
  const { analytics } = useAnalytics();
  return (
    <ItemActionButton
      icon={Icons.Reply}
      label={commentCount ?? 0}
      labelVariant="body2"
      aria-label={`${t('comment')} ${commentCount ?? 0}`}
      href={generatePath(routerPages.ItemComment, { itemId })}
      onClick={() => analytics?.track('click_comment', { applicationKey, artistId })}
    />
  );
}
