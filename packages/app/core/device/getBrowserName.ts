const browsers = [
  ['Chrome', /chrome|chromium|crios/i],
  ['Firefox', /firefox|fxios/i],
  ['Safari', /version.*safari\//i],
  ['Opera', /opr\//i],
  ['Edge', /edg/i],
] as const;

/** The browser's name, for messages that send the user to its settings. Null in the web views of other apps, which have none. */
export function getBrowserName() {
  const { userAgent } = navigator;
  if (userAgent.includes('; wv)')) return null;
  return browsers.find(([, pattern]) => pattern.test(userAgent))?.[0] ?? null;
}
