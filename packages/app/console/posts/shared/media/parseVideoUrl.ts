import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

const { main, short } = EnvironmentConfig.videoSiteHosts;

/** What stands before a film's id in the addresses that people copy. */
const beginnings = [`https://www.${main}/watch?v=`, `https://${main}/watch?v=`, `https://${main}/`, `https://${short}/`];

/** The id of the film that an address of the video-sharing service leads to; empty for any other text. */
export function parseVideoUrl(text: string) {
  const beginning = beginnings.find((each) => text.startsWith(each));
  return (beginning && /^[\w-]*/.exec(text.slice(beginning.length))?.[0]) ?? '';
}
