import List from '@mui/material/List';
import { MenuDrawer, MenuListItem } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useTranslator } from '~/locales/useTranslator';
import type { LiveComment } from '../shared/stream/comments';

interface LiveCommentMenuProps {
  /** Undefined: the menu is closed. */
  comment: LiveComment | undefined;
  onClose: () => void;
  onReport: (comment: LiveComment) => Promise<unknown>;
  onBlock: (comment: LiveComment) => Promise<unknown>;
}

/** What a fan can do about somebody else's comment. */
export function LiveCommentMenu({ comment, onClose, onReport, onBlock }: LiveCommentMenuProps) {
  const { t } = useTranslator('liveDetail');
  const [run] = useOneAtATime(async (act: typeof onReport) => {
    if (comment) await act(comment);
    onClose();
  });
  return (
    <MenuDrawer open={!!comment} onClose={onClose}>
      <List>
        <MenuListItem title={t('report')} onClick={() => run(onReport)} />
        <MenuListItem title={t('block')} onClick={() => run(onBlock)} />
        <MenuListItem title={t('cancel')} onClick={onClose} />
      </List>
    </MenuDrawer>
  );
}
