/** A sound that isn't fetched before it is played: songs are large. */
export function createSound(uri: string) {
  const sound = new Audio();
  // Before the address: with that, browsers begin to load.
  sound.preload = 'none';
  sound.src = uri;
  return sound;
}
