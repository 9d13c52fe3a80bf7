import { readFileSync } from 'node:fs';
import type { ApplicationType, AppManifest } from '../packages/app/core/config/AppManifest.ts';
import {
  type SettingRules,
  type Settings,
  type SettingsSchema,
  settingsSchema,
} from '../packages/app/core/config/settingsSchema.ts';

const addressPatterns = {
  server: /^(\/|https?:\/\/[^/])\S*$/,
  events: /^(\/|(https?|wss?):\/\/[^/])\S*$/,
  // Some of these addresses open another application.
  page: /^(\/|[a-z][\w+.-]*:\/\/[^/]|mailto:|tel:)\S*$/,
};

/** Addresses without encryption, which browsers block on an "https://" page (mixed content), except those on this machine. */
const unencrypted = /^(http|ws):\/\/(?!localhost|127\.|\[::1\])/;

/** Secret keys of the services for card payments and in-app purchases: anybody can read what is in a build. */
const secretKey = /^\s*[rs]k_/;

type Rules = Omit<SettingRules, 'note'>;
type SettingCheck = (value: unknown, rules: Rules) => string | undefined;

const asRecord = (value: unknown) => (value && typeof value === 'object' ? (value as Record<string, unknown>) : {});
const isGroup = (entry: SettingsSchema[string]): entry is SettingsSchema =>
  typeof entry !== 'string' && typeof entry.note !== 'string';

/** Runs `find` on each setting; returns a line for each result: the setting's name, what is wrong with it, and what it is for. */
function checkEach(settings: unknown, find: SettingCheck, schema: SettingsSchema = settingsSchema, prefix = ''): string[] {
  return Object.entries(schema).flatMap(([name, entry]) => {
    const value = asRecord(settings)[name];
    if (isGroup(entry)) return checkEach(value, find, entry, `${prefix}${name}.`);
    const { note, ...rules } = typeof entry === 'string' ? { note: entry } : entry;
    const found = find(value, rules);
    return found ? [`${prefix}${name} ${found} (${note})`] : [];
  });
}

/** Errors with which no tenant of this type should be built. */
export function findSettingErrors(settings: unknown, type?: ApplicationType) {
  const { standIns, domain } = asRecord(settings);
  return checkEach(settings, (value, { address, ends, isHost, isNeeded, isOptional, neverOwnHost }) => {
    if (value === undefined && isOptional) return undefined;
    if (typeof value !== 'string') return value === undefined ? 'is missing' : 'is no text';
    if (!value) return isNeeded === true || (isNeeded && isNeeded === type) ? 'is empty' : undefined;
    if (secretKey.test(value)) return 'is a secret key, and every browser would get to know it';
    if (isHost && /[/\s]/.test(value)) return `is no host name: ${value}`;
    if (!address) return undefined;
    if (!addressPatterns[address].test(value)) return `is no address that begins with "https://": ${value}`;
    const own = `https://${domain}`;
    if (neverOwnHost && !standIns && URL.canParse(value, own) && new URL(value, own).hostname === new URL(own).hostname)
      return `leads to the page's own host, which must not get what is sent there: ${value}`;
    // "/" alone stands for the page's own origin, which ends without it.
    const endsWithSlash = value.endsWith('/') && value !== '/';
    return ends && endsWithSlash !== (ends === 'with "/"') ? `has to end ${ends}: ${value}` : undefined;
  });
}

/** Unknown names: a misspelt optional setting would be ignored silently. */
function findUnknownNames(settings: unknown, schema: SettingsSchema = settingsSchema, prefix = ''): string[] {
  return Object.entries(asRecord(settings)).flatMap(([name, value]) => {
    const entry = schema[name];
    if (entry) return isGroup(entry) ? findUnknownNames(value, entry, `${prefix}${name}.`) : [];
    return prefix + name === 'standIns' ? [] : [`${prefix}${name} is no setting's name, and is left out`];
  });
}

/** The settings without unknown names, which may hold secrets: anybody can read what is in a build. */
export function pickKnownNames(settings: unknown, schema: SettingsSchema = settingsSchema): object {
  const values = asRecord(settings);
  const known = Object.entries(schema).map(([name, entry]) => {
    return [name, isGroup(entry) ? pickKnownNames(values[name], entry) : values[name]];
  });
  return Object.fromEntries(known);
}

/** Warnings about what may be right, as on a test host, but would break something for fans. */
export function findSettingWarnings(settings: unknown, { web, ios, android, custom }: AppManifest) {
  const platforms = { web, ios: !!ios?.bundleId, android: !!android.bundleId, 'phones alone': !web };
  const warnings = checkEach(settings, (value, { address, getsPath, usedBy, on }) => {
    const module = usedBy !== 'pages' && usedBy?.find((each) => custom.modules[each]);
    const reason = usedBy === 'pages' ? 'pages need it' : module && `the module "${module}" needs it`;
    if (value === '' && reason && (!on || platforms[on])) return `is empty, but ${reason}${on ? ` for "${on}"` : ''}`;
    if (typeof value !== 'string') return undefined;
    if (address && address !== 'page' && unencrypted.test(value))
      return `has no encryption, so pages at "https://" can't reach it: ${value}`;
    return getsPath && /.\/$/.test(value) ? `ends with "/", and so gets two where a path follows: ${value}` : undefined;
  });
  const { standIns } = asRecord(settings);
  const forDevelopers = standIns ? ['standIns is for developers: with it nobody can sign in elsewhere'] : [];
  return [...warnings, ...findUnknownNames(settings), ...forDevelopers];
}

export function readSettings(file: string): Settings {
  try {
    // Some editors begin a file with a byte-order mark, which nobody sees.
    return JSON.parse(readFileSync(file, 'utf8').replace(/^\uFEFF/, ''));
  } catch (error) {
    const isReadable = error instanceof SyntaxError;
    throw new Error(`The settings file ${file} ${isReadable ? 'is no JSON' : "can't be read"}: ${(error as Error).message}`);
  }
}
