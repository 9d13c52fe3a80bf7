import { globalTabs } from './globalTabs';
import { TabContent } from './TabContent';

/** The pages behind the bottom bar of builds with several artists. */
export function GlobalNavigationContainer() {
  return <TabContent components={globalTabs} />;
}
