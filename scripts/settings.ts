import { readFileSync } from 'node:fs';
import { type CheckedSetting, type SettingNotes, type Settings, settingNotes } from '../packages/app/core/config/settingNotes.ts';

const beginnings = {
  server: /^(\/|https?:\/\/[^/])\S*$/,
  events: /^(\/|(https?|wss?):\/\/[^/])\S*$/,
  // Some pages are opened by an application of their own.
  page: /^(\/|[a-z][\w+.-]*:\/\/[^/]|mailto:|tel:)\S*$/,
};

/** What is wrong with a setting, or nothing. */
function findFault(value: unknown, { address, ends, isHost, isNeeded, isOptional }: Omit<CheckedSetting, 'note'>) {
  if (value === undefined && isOptional) return undefined;
  if (typeof value !== 'string') return value === undefined ? 'is missing' : 'is no text';
  if (!value) return isNeeded ? 'is empty' : undefined;
  if (isHost && /[/\s]/.test(value)) return `is no host name: ${value}`;
  if (!address) return undefined;
  if (!beginnings[address].test(value)) return `is no address that begins with "https://": ${value}`;
  // "/" alone stands for the page's own origin, which ends without it.
  const endsWithSlash = value.endsWith('/') && value !== '/';
  return ends && endsWithSlash !== (ends === 'with "/"') ? `has to end ${ends}: ${value}` : undefined;
}

/** A line for each fault: the setting's name, what is wrong, and what it is for. */
export function findSettingFaults(settings: unknown, notes: SettingNotes = settingNotes, prefix = ''): string[] {
  return Object.entries(notes).flatMap(([name, entry]) => {
    const value = (settings as Record<string, unknown> | null | undefined)?.[name];
    const isSetting = typeof entry === 'string' || typeof entry.note === 'string';
    if (!isSetting) return findSettingFaults(value, entry as SettingNotes, `${prefix}${name}.`);
    const { note, ...rules } = typeof entry === 'string' ? { note: entry } : (entry as CheckedSetting);
    const fault = findFault(value, rules);
    return fault ? [`${prefix}${name} ${fault} (${note})`] : [];
  });
}

export function readSettings(file: string): Settings {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    const isThere = error instanceof SyntaxError;
    throw new Error(`The settings file ${file} ${isThere ? 'is no JSON' : "can't be read"}: ${(error as Error).message}`);
  }
}
