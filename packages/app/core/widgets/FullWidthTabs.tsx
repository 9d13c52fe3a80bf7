/*
 * Hands its own tab bar and panel to TabbedPager, which gets all other props unchanged.
 */
import Tab from '@mui/material/Tab';
import MuiTabs from '@mui/material/Tabs';
import { FullWidthTabPanel } from './FullWidthTabPanel';
import { TabbedPager, type TabbedPagerProps, type TabsProps } from './TabbedPager';

/** Tabs over the whole width, whose contents can also be swiped. */
export const FullWidthTabs = (props: TabbedPagerProps) => <TabbedPager {...props} Tabs={Tabs} Panel={FullWidthTabPanel} />;

/**
 * The ids must match those in FullWidthTabPanel: tab and panel name each other by index, which
 * tells screen readers that they belong together.
 */
const Tabs = ({ labels, value, onChange }: TabsProps) => (
  <MuiTabs
    value={value}
    onChange={(_, index: number) => onChange(index)}
    variant="fullWidth"
    sx={{ borderBottom: 1, borderColor: 'grey.100' }}
  >
    {labels.map((label, index) => (
      <Tab key={index} label={label} id={`morvel-tab-${index}`} aria-controls={`tabpanel-${index}`} sx={{ minWidth: 0, px: 1 }} />
    ))}
  </MuiTabs>
);
