/** Whether an order's animation is a film; anything else is an animated picture. */
export function isMp4Uri(address: string) {
  const [path = ''] = address.split(/[#?]/);
  return path.slice(path.lastIndexOf('.') + 1).trim() === 'mp4';
}
