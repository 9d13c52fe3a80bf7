import ToggleButton from '@mui/material/ToggleButton';
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup';
import { Children, type ReactNode } from 'react';
import { Pager } from '~/core/widgets/Pager';
import { TabPanel } from '~/core/widgets/TabPanels';

interface SwipeableTabsProps {
  labels: readonly string[];
  value: number;
  onChange: (index: number) => void;
  /** Leaves out the row of buttons, and swiping with it. */
  hiddenLabel?: boolean;
  disableAnimateTransitions?: boolean;
  /** One for each label. */
  children: ReactNode;
}

/** A second level of tabs: buttons above panels that can also be swiped. */
export function SwipeableTabs({
  labels,
  value,
  onChange,
  hiddenLabel = false,
  disableAnimateTransitions = false,
  children,
}: SwipeableTabsProps) {
  return (
    <>
      {!hiddenLabel && (
        <ToggleButtonGroup
          exclusive
          fullWidth
          value={value}
          // A tap on the chosen button gives null.
          onChange={(_, index: number | null) => index !== null && onChange(index)}
        >
          {labels.map((label, index) => (
            <ToggleButton key={label} value={index} sx={buttonStyle}>
              {label}
            </ToggleButton>
          ))}
        </ToggleButtonGroup>
      )}
      <Pager value={value} onChange={onChange} disabled={hiddenLabel} animated={!hiddenLabel && !disableAnimateTransitions}>
        {Children.map(children, (child, index) => (
          <TabPanel value={value} index={index}>
            {child}
          </TabPanel>
        ))}
      </Pager>
    </>
  );
}

const buttonStyle = {
  typography: 'subtitle1',
  border: 0,
  color: 'text.hint',
  bgcolor: 'grey.50',
  '&.Mui-selected, &.Mui-selected:hover': { color: 'text.primary', bgcolor: 'grey.100' },
} as const;
