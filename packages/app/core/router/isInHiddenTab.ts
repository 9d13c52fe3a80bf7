/** Whether an element is on tabs that wait behind the present page. There React gives the outermost elements this style. */
export const isInHiddenTab = (element: Element) => element.closest('[style*="display: none !important"]') !== null;
