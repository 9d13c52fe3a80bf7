/** Puts values into the places that a template keeps for them: "/users/{uid}". Of equal places only the first is filled. */
export function fillPathTemplate(template: string, values: Record<string, string>) {
  return Object.entries(values).reduce((filled, [key, value]) => filled.replace(`{${key}}`, () => value), template);
}
