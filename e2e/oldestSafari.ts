import browserData from '@mdn/browser-compat-data/forLegacyNode';
import type { Identifier, VersionValue } from '@mdn/browser-compat-data/types';
import type { Page } from '@playwright/test';

/** iOS 16.1 is the oldest that the application is promised for. */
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

/** The paths of what is missing, first the members of a thing, then the thing. `place` tells where a member lies. */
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
  // The data doesn't tell which of these belong to the thing itself.
  ...listMissing(browserData.javascript.builtins, (thing, member) => [`${thing}.${member}`, `${thing}.prototype.${member}`]),
];

type Named = { [name: string]: Named | undefined };

/** Takes from the page whatever that Safari lacks, before anything runs. */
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
