const look = 500;

function isInView(element: Element) {
  const { top, left, bottom, right } = element.getBoundingClientRect();
  return bottom > 0 && right > 0 && top < window.innerHeight && left < window.innerWidth;
}

const isComing = () =>
  document.querySelector('.MuiSkeleton-pulse') !== null ||
  [...document.images].some((picture) => !picture.complete && isInView(picture));

/**
 * Calls back once the fan sees the page whole, with its pictures, and `earliest` milliseconds from now: for what may come
 * late, and would only take a slow line away from the page. What a page hasn't loaded after `longest` will hardly come any
 * more. Returns how to stop.
 */
export function whenPageStands(act: () => void, earliest: number, longest = 20_000) {
  const latest = Date.now() + longest;
  let timer = setTimeout(function check() {
    if (Date.now() < latest && isComing()) timer = setTimeout(check, look);
    else act();
  }, earliest);
  return () => clearTimeout(timer);
}
