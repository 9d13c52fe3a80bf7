import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

const { main, short } = EnvironmentConfig.videoSiteHosts;

/** The kinds of URL that people copy, up to the video's id. */
const prefixes = [
  ...['watch?v=', 'shorts/', 'live/'].flatMap((path) => [`https://www.${main}/${path}`, `https://${main}/${path}`]),
  `https://${main}/`,
  `https://${short}/`,
];

/** The video's id in a URL of the video-sharing service; empty for any other text. */
export function parseVideoUrl(text: string) {
  const prefix = prefixes.find((each) => text.startsWith(each));
  return (prefix && /^[\w-]*/.exec(text.slice(prefix.length))?.[0]) ?? '';
}
