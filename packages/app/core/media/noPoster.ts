import { getPlatform } from '../device/platform';

/** The Android shell lays a grey picture over each film without one until it begins. Elsewhere the film's first picture shows. */
export const noPoster = getPlatform() === 'android' ? 'data:,' : undefined;
