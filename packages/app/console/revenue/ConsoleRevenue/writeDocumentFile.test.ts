/*
 * Checks that the file is written only with permission, and that its text arrives unchanged. The
 * plugin is mocked, and each case sets the permission found at first and the answer to a request.
 */
import { Filesystem } from '@capacitor/filesystem';
import { expect, test, vi } from 'vitest';
import { writeDocumentFile } from './writeDocumentFile';

vi.mock('@capacitor/filesystem', () => ({
  Directory: { Documents: 'DOCUMENTS' },
  Encoding: { UTF8: 'utf8' },
  Filesystem: { checkPermissions: vi.fn(), requestPermissions: vi.fn(), writeFile: vi.fn(async ({ path }) => ({ uri: path })) },
}));

test.each([
  ['granted', undefined, true],
  ['denied', undefined, false],
  ['prompt', 'granted', true],
  ['prompt', 'denied', false],
] as const)('storage that is %s, and %s when asked for', async (before, answer, isWritten) => {
  vi.mocked(Filesystem.checkPermissions).mockResolvedValue({ publicStorage: before });
  // In the first two cases the mock still returns undefined, so a needless request would make
  // `writeDocumentFile` throw.
  if (answer) vi.mocked(Filesystem.requestPermissions).mockResolvedValue({ publicStorage: answer });
  const written = await writeDocumentFile('revenue.csv', new Blob(['\uFEFF日時']));
  // The mocked `writeFile` resolves to an object, so a truthy result means that it was reached.
  expect(!!written).toBe(isWritten);
  // Spreadsheets read Japanese only after this byte order mark.
  if (isWritten) expect(Filesystem.writeFile).toHaveBeenLastCalledWith(expect.objectContaining({ data: '\uFEFF日時' }));
});
