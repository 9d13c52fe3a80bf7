import dayjs from 'dayjs';

const maxYears = 5;

/**
 * The calendar years that an artist can export, newest first, back to the one of the registration. Full years since then don't
 * count: an artist who registered last November needs that year for the taxes.
 */
export function exportYears(createdAt: number | null | undefined, now: number = Date.now()) {
  if (!createdAt) return [];
  const count = Math.min(dayjs(now).year() - dayjs(createdAt).year() + 1, maxYears);
  return Array.from({ length: count }, (_, ago) => dayjs(now).year() - ago);
}
