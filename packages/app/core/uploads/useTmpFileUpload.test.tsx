/*
 * Starts two overlapping uploads with a fake `sendFile` and ends them by hand, the first well and
 * the second with an error, to check `uploading` and `progress` after each step.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useTmpFileUpload } from './useTmpFileUpload';

type Ending = (error?: Error) => void;
const transfers = vi.hoisted(() => ({ endings: [] as Ending[] }));
vi.mock('./sendFile', () => ({
  sendFile: ({ onProgress }: { onProgress: (percent: number) => void }) =>
    new Promise((resolve, reject) => {
      onProgress(40);
      transfers.endings.push((error) => (error ? reject(error) : resolve(async () => ({ tmpPath: 'tmp/1', fileUrl: '' }))));
    }),
}));

test('an upload runs until the last file has ended, whichever way', async () => {
  const { result } = renderHook(() => useTmpFileUpload('fan-1'));
  const state = () => [result.current.uploading, result.current.progress];
  const files: Promise<unknown>[] = [];
  for (const count of [1, 2]) {
    await act(async () => {
      files.push(result.current.upload(new Blob(['a'])).catch((error: Error) => error.message));
      // The sender is imported first, so `sendFile` is called only later. Waiting keeps the
      // endings in the order of the files.
      await waitFor(() => expect(transfers.endings).toHaveLength(count));
    });
  }
  expect(state()).toEqual([true, 40]);

  await act(async () => transfers.endings[0]());
  // A finished file resets the shared progress, though the other one is still running.
  expect(state()).toEqual([true, 0]);
  await act(async () => transfers.endings[1](new Error('lost')));
  expect(state()).toEqual([false, 0]);
  expect(await Promise.all(files)).toEqual([{ tmpPath: 'tmp/1', fileUrl: '' }, 'lost']);
});
