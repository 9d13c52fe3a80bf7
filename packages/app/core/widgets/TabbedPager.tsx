import { Children, type ComponentType, type ReactNode } from 'react';
import { Pager } from './Pager';

export interface TabsProps {
  labels: readonly string[];
  value: number;
  onChange: (index: number) => void;
}

export interface TabbedPagerProps extends TabsProps {
  /** Leaves out the row of tabs, and swiping with it. */
  hiddenLabel?: boolean;
  disableAnimateTransitions?: boolean;
  /** One for each label. */
  children: ReactNode;
}

interface PagerComponents {
  Tabs: ComponentType<TabsProps>;
  Panel: ComponentType<{ value: number; index: number; children: ReactNode }>;
}

/** Panels below a row of tabs, which can also be swiped. */
export function TabbedPager(props: TabbedPagerProps & PagerComponents) {
  const { Tabs, Panel, labels, value, onChange, hiddenLabel = false, disableAnimateTransitions = false, children } = props;
  return (
    <>
      {!hiddenLabel && <Tabs labels={labels} value={value} onChange={onChange} />}
      <Pager value={value} onChange={onChange} disabled={hiddenLabel} animated={!hiddenLabel && !disableAnimateTransitions}>
        {Children.map(children, (child, index) => (
          <Panel value={value} index={index}>
            {child}
          </Panel>
        ))}
      </Pager>
    </>
  );
}
