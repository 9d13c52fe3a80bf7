/**
 * Types each Lucide icon module matched by the wildcard as a list of tag and attribute pairs. The
 * tags are literals so that lineIcon can render them as JSX elements.
 */
declare module 'lucide/dist/esm/icons/*.mjs' {
  const drawing: [tag: 'path' | 'circle' | 'rect' | 'line', attributes: Record<string, string>][];
  export default drawing;
}
