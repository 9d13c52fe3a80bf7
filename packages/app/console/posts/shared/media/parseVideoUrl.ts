import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

const { main, short } = EnvironmentConfig.videoSiteHosts;

/** The forms of address that people copy, up to the film's id. */
const beginnings = [
  ...['watch?v=', 'shorts/', 'live/'].flatMap((path) => [`https://www.${main}/${path}`, `https://${main}/${path}`]),
  `https://${main}/`,
  `https://${short}/`,
];

/** The id of the film that an address of the video-sharing service leads to; empty for any other text. */
export function parseVideoUrl(text: string) {
  const beginning = beginnings.find((each) => text.startsWith(each));
  return (beginning && /^[\w-]*/.exec(text.slice(beginning.length))?.[0]) ?? '';
}
