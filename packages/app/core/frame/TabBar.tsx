import BottomNavigation from '@mui/material/BottomNavigation';
import BottomNavigationAction from '@mui/material/BottomNavigationAction';
import type { ReactNode } from 'react';
import { useLoginGuard } from '../loginPrompt/useLoginGuard';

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
    <BottomNavigation id={id} component="nav" showLabels value={selected ?? false} sx={{ bgcolor: 'grey.50' }}>
      {tabs.map(({ value, label, name, icon, href, guarded }) => (
        <BottomNavigationAction
          key={value}
          value={value}
          label={label}
          icon={icon}
          href={href}
          aria-label={name}
          aria-current={value === selected ? 'page' : undefined}
          {...(guarded && { onClick: handleLoginModal() })}
          sx={{ minWidth: 0, px: 1, color: 'text.secondary' }}
        />
      ))}
    </BottomNavigation>
  );
}
