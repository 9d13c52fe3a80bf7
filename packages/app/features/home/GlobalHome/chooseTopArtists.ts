interface Choice {
  topDisplayArtistIds: readonly string[] | null | undefined;
  blockedUsers: readonly string[];
}

/** Sorts the artists in the tenant's order, or in the search's if the tenant has none. Skips those who have left or are blocked. */
export function chooseTopArtists<Artist extends { id: string }>(
  found: readonly Artist[],
  { topDisplayArtistIds, blockedUsers }: Choice,
) {
  const visible = found.filter(({ id }) => !blockedUsers.includes(id));
  if (!topDisplayArtistIds?.length) return visible;
  return topDisplayArtistIds.flatMap((id) => visible.find((artist) => artist.id === id) ?? []);
}
