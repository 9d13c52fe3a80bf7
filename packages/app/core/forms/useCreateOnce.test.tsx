import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { OperationError, transportError } from '~/data/client/OperationError';
import { useCreateOnce } from './useCreateOnce';

const lost = transportError(undefined);

test('after a lost answer, what was made is found, not made again', async () => {
  const create = vi.fn().mockRejectedValueOnce(lost);
  const find = vi.fn().mockRejectedValueOnce(lost).mockRejectedValueOnce(lost).mockResolvedValueOnce('made');
  const { result } = renderHook(() => useCreateOnce(create, find));
  await expect(result.current('a')).rejects.toBe(lost);
  await expect(result.current('a')).rejects.toBe(lost);
  expect(await result.current('a')).toBe('made');
  expect(create).toHaveBeenCalledTimes(1);
});

test('what never arrived is sent again, and a refusal is only told', async () => {
  const refusal = new OperationError('No', { graphQLErrors: [{ message: 'No' }] });
  const create = vi.fn().mockRejectedValueOnce(refusal).mockRejectedValueOnce(lost).mockResolvedValueOnce('made');
  const find = vi.fn().mockResolvedValue(undefined);
  const { result } = renderHook(() => useCreateOnce(create, find));
  await expect(result.current('a')).rejects.toBe(refusal);
  expect(find).not.toHaveBeenCalled();
  await expect(result.current('a')).rejects.toBe(lost);
  expect(await result.current('a')).toBe('made');
});
