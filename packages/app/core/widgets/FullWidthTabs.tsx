import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { Children, type ReactNode } from 'react';
import { FullWidthTabPanel } from './FullWidthTabPanel';
import { Pager } from './Pager';

interface FullWidthTabsProps {
  labels: readonly string[];
  value: number;
  onChange: (index: number) => void;
  /** Leaves out the row of tabs, and swiping with it. */
  hiddenLabel?: boolean;
  disableAnimateTransitions?: boolean;
  /** One for each tab. */
  children: ReactNode;
}

/** Tabs over the whole width, whose contents can also be swiped. */
export function FullWidthTabs({
  labels,
  value,
  onChange,
  hiddenLabel = false,
  disableAnimateTransitions = false,
  children,
}: FullWidthTabsProps) {
  return (
    <>
      {!hiddenLabel && (
        <Tabs
          value={value}
          onChange={(_, index: number) => onChange(index)}
          variant="fullWidth"
          sx={{ borderBottom: 1, borderColor: 'grey.100' }}
        >
          {labels.map((label, index) => (
            <Tab
              key={index}
              label={label}
              id={`morvel-tab-${index}`}
              aria-controls={`tabpanel-${index}`}
              sx={{ minWidth: 0, px: 1 }}
            />
          ))}
        </Tabs>
      )}
      <Pager value={value} onChange={onChange} disabled={hiddenLabel} animated={!hiddenLabel && !disableAnimateTransitions}>
        {Children.map(children, (child, index) => (
          <FullWidthTabPanel value={value} index={index}>
            {child}
          </FullWidthTabPanel>
        ))}
      </Pager>
    </>
  );
}
