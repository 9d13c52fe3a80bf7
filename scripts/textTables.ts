import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { languages } from '../packages/app/locales/languages.ts';
import { root } from './buildInput.ts';

const locales = normalizePath(resolve(root, 'packages/app/locales'));
const prefix = 'text-table:';
const mentions = [/useTranslator\(\s*(\[[^\]]*\]|'\w+')/g, /\bns:\s*('\w+')/g, /\bt\(\s*\[?\s*['`](\w+):/g];

/** The translation namespaces that a module's source mentions. */
export function namedTables(code: string) {
  const names = mentions.flatMap((mention) => [...code.matchAll(mention)].flatMap(([, named]) => named.match(/\w+/g) ?? []));
  return [...new Set(names)].filter((name) => name !== 'common' && existsSync(`${locales}/ja/${name}.json`));
}

/** A Vite plugin that bundles a module with the translations that it uses, and registers them before the module runs. */
export function textTables(): Plugin {
  return {
    name: 'text-tables',
    enforce: 'pre',
    transform(code, id) {
      if (!/packages\/app\/(?!locales\/).*\.tsx?$/.test(id) || id.includes('.test.')) return;
      const tables = namedTables(code);
      // On the first line, so that the line numbers of the source stay right.
      if (tables.length > 0) return { code: tables.map((name) => `import '${prefix}${name}';`).join('') + code, map: null };
    },
    resolveId(id) {
      if (id.startsWith(prefix)) return { id: `\0${id}`, moduleSideEffects: true };
    },
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return;
      const name = id.slice(prefix.length + 1);
      const from = (file: string) => JSON.stringify(`${locales}/${file}`);
      const codes = Object.keys(languages);
      return [
        `import { addTextTable } from ${from('i18n.ts')};`,
        ...codes.map((code) => `import ${code} from ${from(`${code}/${name}.json`)};`),
        `addTextTable('${name}', { ${codes.join(', ')} });`,
      ].join('\n');
    },
  };
}
