const browsers = [
  ['Chrome', /chrome|chromium|crios/i],
  ['Firefox', /firefox|fxios/i],
  ['Safari', /version.*safari\//i],
  ['Opera', /opr\//i],
  ['Edge', /edg/i],
] as const;

/** For messages that send the user to the browser's settings. The web views in which other programs show pages have none. */
export function getBrowserName() {
  const { userAgent } = navigator;
  if (userAgent.includes('; wv)')) return null;
  return browsers.find(([, mark]) => mark.test(userAgent))?.[0] ?? null;
}
