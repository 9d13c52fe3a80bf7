const browsers = [
  ['Chrome', /chrome|chromium|crios/i],
  ['Firefox', /firefox|fxios/i],
  ['Safari', /safari/i],
  ['Opera', /opr\//i],
  ['Edge', /edg/i],
] as const;

/** For messages that send the user to the browser's settings. */
export function getBrowserName() {
  return browsers.find(([, mark]) => mark.test(navigator.userAgent))?.[0] ?? null;
}
