/*
 * Builds the row of action buttons under an item. Callers name each entry by `type` and add what
 * differs; the bar lays that over a preset for the type and over common colours, drops the entries
 * that `isShown` rejects, and gives the rest to `EntryButton`, which settles colour and label.
 */
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import { Icons } from 'morvel-ui';
import type { ComponentType, MouseEventHandler } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { ItemActionButton } from './ItemActionButton';

interface ItemActionBarEntry {
  /**
   * Picks the preset and serves as the React key, so a type may appear only once in a group.
   */
  type: 'expansion' | 'itemInfo' | 'serial' | 'trade' | 'share' | 'protect' | 'wallpaper' | 'comment';
  /** A text key in "ownedItemDetail"; anything else, such as a number, is shown as it is. */
  title?: string | number;
  icon?: ComponentType;
  href?: string;
  onClick?: MouseEventHandler<HTMLElement>;
  color?: string;
  activeColor?: string;
  inactiveColor?: string;
  /**
   * Read for `itemInfo` only; the other types are shown or left out by the rules in `isShown`.
   */
  hidden?: boolean;
  /** Chooses `activeColor` or `inactiveColor`; left out for entries without the two states. */
  active?: boolean;
  disabled?: boolean;
  sx?: SxProps<Theme>;
}

interface ItemActionBarProps {
  startItems?: ItemActionBarEntry[];
  endItems?: ItemActionBarEntry[];
  itemId: string;
  artistId: string;
}

const { applicationKey, modules } = EnvironmentConfig;
const colors = { color: 'text.secondary', inactiveColor: 'text.disabled' };

/**
 * Expects an entry already merged with its preset, so a preset `href` counts as an action. Trade
 * and protect need both the trade module and an action; `serial` and `comment` are shown
 * regardless.
 */
function isShown({ type, hidden, href, onClick }: ItemActionBarEntry) {
  const hasAction = !!(href || onClick);
  switch (type) {
    case 'trade':
    case 'protect':
      return modules.trade && hasAction;
    case 'wallpaper':
    case 'share':
    case 'expansion':
      return hasAction;
    case 'itemInfo':
      return !hidden;
    default:
      return true;
  }
}

/** A bar of buttons for an item, in two groups: `startItems` on the left, `endItems` on the right. */
export function ItemActionBar({ startItems = [], endItems = [], itemId, artistId }: ItemActionBarProps) {
  const { analytics } = useAnalytics();
  const { routerPages, generatePath } = useRouter();

  // An entry replaces these fields rather than adding to them: a `comment` entry with its own
  // `onClick` would lose the tracking.
  const presets: Record<ItemActionBarEntry['type'], Omit<ItemActionBarEntry, 'type'>> = {
    expansion: { icon: Icons.Expansion },
    itemInfo: { icon: Icons.ItemInfo, href: generatePath(routerPages.OwnedItemInformation, { itemId }) },
    serial: { icon: Icons.Serial },
    trade: { icon: Icons.TradeRequest, activeColor: 'text.secondary' },
    share: { icon: Icons.Share },
    protect: { icon: Icons.Protect, activeColor: 'primary.main' },
    wallpaper: { icon: Icons.Wallpaper },
    comment: {
      icon: Icons.Reply,
      href: generatePath(routerPages.ItemComment, { itemId }),
      onClick: () => analytics?.track('click_comment', { applicationKey, artistId }),
      sx: { alignSelf: 'stretch' },
    },
  };

  // Later spreads win. `{ type: 'trade', active: false }` takes its title from the type,
  // `inactiveColor` from `colors` and `activeColor` from the preset. A field that is passed
  // explicitly as undefined overwrites the preset too.
  const renderEntries = (entries: ItemActionBarEntry[], isAtEnd: boolean) => (
    <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
      {entries
        .map((entry) => ({ title: entry.type, ...colors, ...presets[entry.type], ...entry }))
        .filter(isShown)
        .map((entry) => (
          <EntryButton key={entry.type} {...entry} isAtEnd={isAtEnd} />
        ))}
    </Stack>
  );

  return (
    <Stack direction="row" sx={{ justifyContent: 'space-between', alignItems: 'center', minHeight: 64, px: 4, py: 2 }}>
      {renderEntries(startItems, false)}
      {renderEntries(endItems, true)}
    </Stack>
  );
}

function EntryButton(props: ItemActionBarEntry & { isAtEnd: boolean }) {
  // What remains in `button`, such as `href`, `onClick` and `disabled`, goes on to
  // `ItemActionButton`.
  const { type, title, icon, color, activeColor, inactiveColor, active, hidden, isAtEnd, sx = [], ...button } = props;
  const { t } = useTranslator('ownedItemDetail');
  // Without `active` there is no state colour, so the button takes `color` and the label gets none
  // of its own.
  const stateColor = active === undefined ? undefined : active ? activeColor : inactiveColor;
  // A string is looked up as a key, with itself as the fallback; a number such as 12 stays 12. For
  // comments, the `aria-label` puts the word before that bare count.
  const label = typeof title === 'string' ? t([title], title) : title;
  return (
    <ItemActionButton
      {...button}
      icon={icon}
      label={label}
      aria-label={type === 'comment' ? `${t('comment')} ${label}` : undefined}
      labelVariant={isAtEnd ? 'body2' : 'overline'}
      labelColor={stateColor}
      sx={[{ color: stateColor ?? color }, sx].flat()}
    />
  );
}
