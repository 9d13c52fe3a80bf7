/*
 * Makes Capacitor treat other apps' web views as browsers: it takes any with a message handler called "bridge" for a native
 * shell. Only ours define their plug-ins before any script runs. Imported first, since Capacitor decides as it loads.
 */
const page = window as { Capacitor?: { PluginHeaders?: unknown }; CapacitorCustomPlatform?: { name: string } };
if (!page.Capacitor?.PluginHeaders) page.CapacitorCustomPlatform = { name: 'web' };
