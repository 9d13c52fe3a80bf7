import browserData from '@mdn/browser-compat-data/forLegacyNode';
import type { Identifier, VersionValue } from '@mdn/browser-compat-data/types';
import type { Page } from '@playwright/test';

/** Whether iOS 16.1, the oldest supported version, is this version or a later one. */
const hasReached = (version: VersionValue | undefined) => !!version && Number.parseFloat(version.replace('≤', '')) <= 16.1;

function isMissing({ __compat }: Identifier) {
  const support = [__compat?.support.safari_ios ?? []].flat();
  const isSupported = support.some(
    ({ version_added, version_removed, flags, prefix, alternative_name }) =>
      hasReached(version_added) && !hasReached(version_removed) && !flags && !prefix && !alternative_name,
  );
  return !!__compat && !isSupported;
}

const entriesOf = (features: Identifier) =>
  Object.entries(features as Record<string, Identifier>).filter(([name]) => name !== '__compat');

/** Paths of the missing APIs, an object's members before the object itself. `toPaths` returns the paths of a member. */
const listMissing = (features: Identifier, toPaths: (feature: string, member: string) => string[]) =>
  entriesOf(features).flatMap(([name, feature]) => {
    const members = entriesOf(feature).filter(([, member]) => isMissing(member));
    return [...members.flatMap(([member]) => toPaths(name, member)), ...(isMissing(feature) ? [name] : [])];
  });

const missing = [
  ...listMissing(browserData.api, (feature, member) => {
    if (feature === 'Window') return [member];
    return [member.endsWith('_static') ? `${feature}.${member.replace('_static', '')}` : `${feature}.prototype.${member}`];
  }),
  // The data doesn't tell static members from those of the prototype.
  ...listMissing(browserData.javascript.builtins, (feature, member) => [
    `${feature}.${member}`,
    `${feature}.prototype.${member}`,
  ]),
];

type Namespace = { [name: string]: Namespace | undefined };

/** Deletes all that the oldest supported Safari lacks, by MDN's data, before the page's own scripts run. */
export async function emulateOldestSafari(page: Page) {
  await page.addInitScript((paths) => {
    for (const path of paths) {
      const names = path.split('.');
      const name = names.pop() ?? '';
      const key = name.startsWith('@@') ? Symbol[name.slice(2) as 'asyncIterator'] : name;
      const owner = names.reduce<Namespace | undefined>((found, next) => found?.[next], window as unknown as Namespace);
      if (owner) Reflect.deleteProperty(owner, key);
    }
  }, missing);
}
