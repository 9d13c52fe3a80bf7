import ToggleButton from '@mui/material/ToggleButton';
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup';
import { TabbedPager, type TabbedPagerProps, type TabsProps } from './TabbedPager';
import { TabPanel } from './TabPanels';

/** A second level of tabs: buttons above panels that can also be swiped. */
export const SwipeableTabs = (props: TabbedPagerProps) => <TabbedPager {...props} Tabs={Buttons} Panel={TabPanel} />;

const Buttons = ({ labels, value, onChange }: TabsProps) => (
  <ToggleButtonGroup
    exclusive
    fullWidth
    value={value}
    // For a tap on the selected button, MUI passes null.
    onChange={(_, index: number | null) => index !== null && onChange(index)}
  >
    {labels.map((label, index) => (
      <ToggleButton key={label} value={index} sx={buttonStyle}>
        {label}
      </ToggleButton>
    ))}
  </ToggleButtonGroup>
);

const buttonStyle = {
  typography: 'subtitle1',
  border: 0,
  color: 'text.hint',
  bgcolor: 'grey.50',
  '&.Mui-selected, &.Mui-selected:hover': { color: 'text.primary', bgcolor: 'grey.100' },
} as const;
