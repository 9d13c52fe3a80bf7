import { generatePath, type PathParams } from '../router/paths';

/** A page's whole address, for a new window or the clipboard. */
export const absoluteUrl = (pattern: string, params?: PathParams) => window.location.origin + generatePath(pattern, params);
