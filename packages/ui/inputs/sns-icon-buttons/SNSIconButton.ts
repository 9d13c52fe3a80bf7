export { Facebook } from './Facebook';
export { Instagram } from './Instagram';
export { Share } from './Share';
export { Tiktok } from './Tiktok';
export { Twitter } from './Twitter';
export { Youtube } from './Youtube';
