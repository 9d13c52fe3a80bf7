import { isLandscapePhone } from 'morvel-ui';

/** An element's position on the page. On a phone in landscape the page is rotated: the window's left side is its top. */
export function getPageRect(element: Element) {
  const { top, bottom, left, right, width, height } = element.getBoundingClientRect();
  return isLandscapePhone() ? { top: left, bottom: right, width: height, height: width } : { top, bottom, width, height };
}
