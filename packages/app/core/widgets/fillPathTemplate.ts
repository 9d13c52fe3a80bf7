/** Fills the placeholders of a template such as "/users/{uid}". Of equal ones only the first is filled. */
export function fillPathTemplate(template: string, values: Record<string, string>) {
  return Object.entries(values).reduce((filled, [key, value]) => filled.replace(`{${key}}`, () => value), template);
}
