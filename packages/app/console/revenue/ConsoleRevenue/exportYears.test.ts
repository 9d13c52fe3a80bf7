/*
 * Checks the years offered for export, with 10 June 2024 as today.
 */
import { expect, test } from 'vitest';
import { exportYears } from './exportYears';

test.each([
  ['on the last day of the last year', '2023-12-31', [2024, 2023]],
  ['seven years ago', '2017-01-01', [2024, 2023, 2022, 2021, 2020]],
  ['today', '2024-06-10', [2024]],
  ['at an unknown time', null, []],
])('an artist who registered %s', (_, createdAt, years) => {
  // Without an offset these texts are read as local time, so the years come out alike in every
  // time zone.
  expect(exportYears(createdAt === null ? null : Date.parse(`${createdAt}T00:00`), Date.parse('2024-06-10T12:00'))).toEqual(
    years,
  );
});
