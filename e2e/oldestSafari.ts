import browserData from '@mdn/browser-compat-data/forLegacyNode';
import type { Identifier, VersionValue } from '@mdn/browser-compat-data/types';
import type { Page } from '@playwright/test';

/** Whether iOS 16.1, the oldest supported version, has a feature that was added in this one. */
const isThere = (since: VersionValue | undefined) => !!since && Number.parseFloat(since.replace('≤', '')) <= 16.1;

function isMissing({ __compat }: Identifier) {
  const support = [__compat?.support.safari_ios ?? []].flat();
  const isKnown = support.some(
    ({ version_added, version_removed, flags, prefix, alternative_name }) =>
      isThere(version_added) && !isThere(version_removed) && !flags && !prefix && !alternative_name,
  );
  return !!__compat && !isKnown;
}

const entriesOf = (things: Identifier) =>
  Object.entries(things as Record<string, Identifier>).filter(([name]) => name !== '__compat');

/** Paths of the missing APIs, an object's members before the object itself. `place` returns the paths of a member. */
const listMissing = (things: Identifier, place: (thing: string, member: string) => string[]) =>
  entriesOf(things).flatMap(([name, thing]) => {
    const members = entriesOf(thing).filter(([, member]) => isMissing(member));
    return [...members.flatMap(([member]) => place(name, member)), ...(isMissing(thing) ? [name] : [])];
  });

const missing = [
  ...listMissing(browserData.api, (thing, member) => {
    if (thing === 'Window') return [member];
    return [member.endsWith('_static') ? `${thing}.${member.replace('_static', '')}` : `${thing}.prototype.${member}`];
  }),
  // The data doesn't tell static members from those of the prototype.
  ...listMissing(browserData.javascript.builtins, (thing, member) => [`${thing}.${member}`, `${thing}.prototype.${member}`]),
];

type Named = { [name: string]: Named | undefined };

/** Deletes all that the oldest supported Safari lacks, by MDN's data, before the page's own scripts run. */
export async function becomeOldestSafari(page: Page) {
  await page.addInitScript((paths) => {
    for (const path of paths) {
      const names = path.split('.');
      const name = names.pop() ?? '';
      const key = name.startsWith('@@') ? Symbol[name.slice(2) as 'asyncIterator'] : name;
      const owner = names.reduce<Named | undefined>((found, next) => found?.[next], window as unknown as Named);
      if (owner) Reflect.deleteProperty(owner, key);
    }
  }, missing);
}
