/*
 * The library knows a shell by its messenger called "bridge", which other programs' web views have, too. Only our shells bring
 * their plug-ins' names, before any script runs. The library reads this once, as it loads.
 */
const page = window as { Capacitor?: { PluginHeaders?: unknown }; CapacitorCustomPlatform?: { name: string } };
if (!page.Capacitor?.PluginHeaders) page.CapacitorCustomPlatform = { name: 'web' };
