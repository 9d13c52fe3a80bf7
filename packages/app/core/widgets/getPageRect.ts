import { isLandscapePhone } from 'morvel-ui';

/** Where an element stands on the page as it is read. On a turned page, the window's left side is the top. */
export function getPageRect(element: Element) {
  const { top, bottom, left, right, width, height } = element.getBoundingClientRect();
  return isLandscapePhone() ? { top: left, bottom: right, width: height, height: width } : { top, bottom, width, height };
}
