import BottomNavigation from '@mui/material/BottomNavigation';
import BottomNavigationAction from '@mui/material/BottomNavigationAction';
import { landscapeScroll } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useLoginGuard } from '../loginPrompt/useLoginGuard';
import { styleMixins } from '../theme/styleMixins';

export interface Tab {
  value: string;
  /** Seen below the icon; a tab without one needs a `name`. */
  label?: string;
  /** What a screen reader says. */
  name?: string;
  icon: ReactNode;
  href: string;
  /** Asks guests to log in. */
  guarded?: boolean;
}

interface TabBarProps {
  id?: string;
  tabs: readonly Tab[];
  selected?: string;
}

/** The bar below the tab screens. Its tabs are links: they can be opened in a new window. */
export function TabBar({ id, tabs, selected }: TabBarProps) {
  const { handleLoginModal } = useLoginGuard();
  return (
    <BottomNavigation id={id} component="nav" showLabels value={selected ?? false} sx={bar}>
      {tabs.map(({ value, label, name, icon, href, guarded }) => (
        <BottomNavigationAction
          key={value}
          value={value}
          label={label}
          icon={icon}
          href={href}
          aria-label={name}
          aria-current={value === selected ? 'page' : undefined}
          ref={value === selected ? showTab : undefined}
          {...(guarded && { onClick: handleLoginModal() })}
          sx={action}
        />
      ))}
    </BottomNavigation>
  );
}

/** A build may have more tabs than a narrow phone has room for; the bar scrolls then. */
const bar = {
  boxSizing: 'content-box',
  // In the middle, yet never cut off at the start.
  justifyContent: 'flex-start',
  '& > :first-of-type': { ml: 'auto' },
  '& > :last-of-type': { mr: 'auto' },
  overflowX: 'auto',
  overflowY: 'hidden',
  ...landscapeScroll,
  bgcolor: 'grey.50',
  ...styleMixins.hideScrollbar(),
} as const;

/** None is narrower than its label, and the free room goes between the labels, or they would run into each other. */
const action = {
  flex: '1 0 auto',
  minWidth: 'max-content',
  px: 0,
  color: 'text.secondary',
  '& .MuiBottomNavigationAction-label': { minWidth: 40, px: '2px', textAlign: 'center', whiteSpace: 'nowrap' },
} as const;

function showTab(tab: HTMLElement | null) {
  tab?.scrollIntoView?.({ block: 'nearest', inline: 'nearest' });
}
