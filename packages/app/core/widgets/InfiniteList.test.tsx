import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { InfiniteList } from './InfiniteList';

void initI18n();

/** Elements under watch; a test brings one near. */
const watched = new Map<Element, (isNear: boolean) => void>();
const comeNear = async (element: Element | undefined) => {
  await act(async () => watched.get(element as Element)?.(true));
};
const goAway = (element: Element | undefined) => watched.get(element as Element)?.(false);

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      private elements: Element[] = [];
      constructor(private tell: (entries: object[]) => void) {}
      observe(element: Element) {
        this.elements.push(element);
        watched.set(element, (isIntersecting) => this.tell([{ isIntersecting }]));
      }
      disconnect() {
        this.elements.forEach((element) => watched.delete(element));
      }
    },
  );
});

afterEach(() => {
  vi.unstubAllGlobals();
  watched.clear();
});

const rows = (count: number) => Array.from({ length: count }, (_, index) => <p key={`row-${index}`}>row {index}</p>);

test('one request for each end; after a failure the reader decides, by tapping or scrolling', async () => {
  const settle: { resolve: () => void; reject: () => void }[] = [];
  const onFetchMore = vi.fn(() => new Promise<void>((resolve, reject) => settle.push({ resolve, reject })));
  const { rerender } = render(<InfiniteList nodes={rows(5)} hasNextPage onFetchMore={onFetchMore} />);
  const [end] = watched.keys();
  await comeNear(end);
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(1);

  await act(async () => settle[0]?.reject());
  expect(screen.getByRole('alert').textContent).toContain('読み込めませんでした。');
  act(() => screen.getByRole('button').click());
  expect(onFetchMore).toHaveBeenCalledTimes(2);
  expect(screen.queryByRole('alert')).toBeNull();

  await act(async () => settle[1]?.reject());
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(2);
  goAway(end);
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(3);

  // The rows may be there before the request says that it has ended.
  rerender(<InfiniteList nodes={rows(10)} hasNextPage onFetchMore={onFetchMore} />);
  await comeNear(end);
  await act(async () => settle[2]?.resolve());
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(4);
  await act(async () => settle[3]?.resolve());

  // Loaded anew, the list may end where it once did.
  rerender(<InfiniteList nodes={rows(15)} hasNextPage onFetchMore={onFetchMore} />);
  rerender(<InfiniteList nodes={rows(10)} hasNextPage onFetchMore={onFetchMore} />);
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(5);
  rerender(<InfiniteList nodes={rows(12)} hasNextPage={false} onFetchMore={onFetchMore} />);
  expect(watched.size).toBe(0);
});

test('rows far down are drawn when they come near; no other place is watched anew', async () => {
  const { rerender } = render(<InfiniteList nodes={rows(1000)} />);
  const drawn = screen.getAllByText(/^row/).length;
  expect(drawn).toBeLessThan(50);
  const places = [...watched];
  rerender(<InfiniteList nodes={rows(1000)} />);
  await comeNear(places[0]?.[0]);
  expect(screen.getAllByText(/^row/).length).toBeGreaterThan(drawn);
  expect([...watched]).toEqual(places.slice(1));
});

test.each([
  ['loading', { loading: true, loadingComponent: 'wait', emptyMessage: 'none' }, 'wait'],
  ['unknown', { emptyMessage: 'none' }, ''],
  ['empty', { nodes: [], emptyMessage: 'none' }, 'none'],
  ['empty without a message', { nodes: [] }, ''],
  ['not loaded', { nodes: [], onLoadAgain: () => {}, emptyMessage: 'none' }, '読み込めませんでした。もう一度読み込む'],
])('a list that is %s', (_, props, text) => {
  expect(render(<InfiniteList {...props} />).container.textContent).toBe(text);
});

test('a further page has its placeholders behind the last row, only while it comes', async () => {
  let arrive = () => {};
  const onFetchMore = () => new Promise<void>((resolve) => (arrive = resolve));
  const list = { hasNextPage: true, onFetchMore, morePlaceholders: <i data-testid="to come" /> };
  render(<InfiniteList nodes={rows(5)} {...list} />);
  expect(screen.queryByTestId('to come')).toBeNull();
  await comeNear([...watched.keys()][0]);
  expect(screen.getByTestId('to come').previousElementSibling?.textContent).toBe('row 4');
  await act(async () => arrive());
  expect(screen.queryByTestId('to come')).toBeNull();
});
