/** Whether an element is in a tab screen that is hidden behind the current page. React's `<Activity>` hides by this style. */
export const isInHiddenTab = (element: Element) => element.closest('[style*="display: none !important"]') !== null;
