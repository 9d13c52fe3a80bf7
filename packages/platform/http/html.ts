/**
 * Builds whole HTML pages as strings: the title passes through the escaping function, which looks
 * up special characters in this table, while the content goes in as it stands, so callers escape
 * the text inside it themselves.
 */
const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/**
 * A single pass keeps the ampersands it inserts from being escaped again: `a<b & c` becomes
 * `a&lt;b &amp; c`. Quotes are replaced too, so the result also fits a quoted attribute.
 */
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => entities[character] ?? character);

/** A whole HTML page with a plain layout for phones; `content` is HTML. */
export const htmlPage = (title: string, content: string, language = 'ja') => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
:root { color-scheme: light dark; font: 16px/1.7 system-ui, sans-serif; }
body { margin: 0 auto; max-width: 40rem; padding: 1.5rem 1rem 3rem; }
h1 { font-size: 1.4rem; }
h2 { font-size: 1.1rem; margin-top: 2rem; }
button, .button { display: block; width: 100%; box-sizing: border-box; margin: .75rem 0; padding: .9rem 1rem; border: 1px solid currentColor; border-radius: .75rem; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer; }
button:focus-visible { outline: 3px solid #4a90e2; outline-offset: 2px; }
small { display: block; opacity: .75; }
dt { font-weight: 600; margin-top: 1rem; }
dd { margin: 0; overflow-wrap: anywhere; }
</style>
</head>
<body>
${content}
</body>
</html>
`;
