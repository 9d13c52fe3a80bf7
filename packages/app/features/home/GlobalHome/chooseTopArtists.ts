interface Choice {
  topDisplayArtistIds: readonly string[] | null | undefined;
  blockedUsers: readonly string[];
}

/** In the tenant's order, or in that of the search where the tenant has none. Who has left, or is blocked, leaves no gap. */
export function chooseTopArtists<Artist extends { id: string }>(
  found: readonly Artist[],
  { topDisplayArtistIds, blockedUsers }: Choice,
) {
  const welcome = found.filter(({ id }) => !blockedUsers.includes(id));
  if (!topDisplayArtistIds?.length) return welcome;
  return topDisplayArtistIds.flatMap((id) => welcome.find((artist) => artist.id === id) ?? []);
}
