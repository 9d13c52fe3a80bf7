/** Creates an audio element that loads nothing before it is played: songs are large. */
export function createSound(uri: string) {
  const sound = new Audio();
  // Set before `src`, with which browsers start loading.
  sound.preload = 'none';
  sound.src = uri;
  return sound;
}
