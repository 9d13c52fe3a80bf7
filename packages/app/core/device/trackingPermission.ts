/** Shows iOS's tracking prompt, which appears only once. The application works the same with either answer. */
export async function requestTrackingPermission() {
  const { AppTrackingTransparency } = await import('@capgo/capacitor-app-tracking-transparency');
  const answer = await AppTrackingTransparency.requestPermission().catch(() => undefined);
  // iOS shows no prompt while the application is still opening.
  if (answer?.status === 'notDetermined') setTimeout(requestTrackingPermission, 1000);
}
