/** iOS asks the user once; the application works the same with either answer. */
export async function requestTrackingPermission() {
  const { AppTrackingTransparency } = await import('@capgo/capacitor-app-tracking-transparency');
  await AppTrackingTransparency.requestPermission().catch(() => undefined);
}
