import { getPlatform } from '../device/platform';

/**
 * Empty `poster` for the Android shell, which otherwise shows a grey image until a video starts. Elsewhere the first frame shows.
 */
export const noPoster = getPlatform() === 'android' ? 'data:,' : undefined;
