/** Shows iOS's tracking prompt, which appears only once. The application works the same with either answer. */
export async function requestTrackingPermission() {
  const { AppTrackingTransparency } = await import('@capgo/capacitor-app-tracking-transparency');
  await AppTrackingTransparency.requestPermission().catch(() => undefined);
}
