/** Whether an order's animation is a video; anything else is an animated PNG. */
export function isMp4Uri(address: string) {
  const [path = ''] = address.split(/[#?]/);
  return path.slice(path.lastIndexOf('.') + 1).trim() === 'mp4';
}
