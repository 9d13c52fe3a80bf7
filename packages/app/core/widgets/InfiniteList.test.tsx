/*
 * Tests InfiniteList without a real viewport. A fake IntersectionObserver notes each observed
 * element in `watched`, and the tests call comeNear or goAway to play the reader's scrolling. They
 * cover requests for further pages, rows that are rendered late or replaced by spacers, the
 * messages of an empty or failed list, and rows that throw. The expected messages are the Japanese
 * ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { InfiniteList } from './InfiniteList';

void initI18n();

/** Observed elements; a test brings one near. */
const watched = new Map<Element, (isNear: boolean) => void>();
/**
 * The async act waits until React has dealt with what the callback sets off, promises included. An
 * element that isn't observed is passed over silently.
 */
const comeNear = async (element: Element | undefined) => {
  await act(async () => watched.get(element as Element)?.(true));
};
const goAway = (element: Element | undefined) => watched.get(element as Element)?.(false);

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * Each observer keeps its own elements, so that disconnecting one leaves those of the others
       * in `watched`.
       */
      private elements: Element[] = [];
      constructor(private callback: (entries: object[]) => void) {}
      observe(element: Element) {
        this.elements.push(element);
        // The entry has just the one field isIntersecting; a component that reads more of an entry
        // needs more here.
        watched.set(element, (isIntersecting) => this.callback([{ isIntersecting }]));
      }
      disconnect() {
        this.elements.forEach((element) => watched.delete(element));
      }
    },
  );
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  watched.clear();
});

const rows = (count: number) => Array.from({ length: count }, (_, index) => <p key={`row-${index}`}>row {index}</p>);

test('one request for each end; after a failure the reader decides, by tapping or scrolling', async () => {
  // Holds the ends of the requests in the order of the calls: settle[0] answers the first one.
  const settle: { resolve: () => void; reject: () => void }[] = [];
  const onFetchMore = vi.fn(() => new Promise<void>((resolve, reject) => settle.push({ resolve, reject })));
  const { rerender } = render(<InfiniteList nodes={rows(5)} hasNextPage onFetchMore={onFetchMore} />);
  const [end] = watched.keys();
  await comeNear(end);
  // Near again while the first request is still running: no second one may start.
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(1);

  await act(async () => settle[0]?.reject());
  expect(screen.getByRole('alert').textContent).toContain('読み込めませんでした。');
  act(() => screen.getByRole('button').click());
  expect(onFetchMore).toHaveBeenCalledTimes(2);
  expect(screen.queryByRole('alert')).toBeNull();

  await act(async () => settle[1]?.reject());
  // After a failure, being near isn't enough. The end has to go out of sight and come back before
  // the list asks by itself, else a broken connection would be asked without pause.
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
  // Just one more request for all three steps since the new rows came.
  expect(onFetchMore).toHaveBeenCalledTimes(4);
  await act(async () => settle[3]?.resolve());

  // After a refetch, the list may end where it once did.
  rerender(<InfiniteList nodes={rows(15)} hasNextPage onFetchMore={onFetchMore} />);
  // Ten rows again, an end at which a request was already made. It must not count as done.
  rerender(<InfiniteList nodes={rows(10)} hasNextPage onFetchMore={onFetchMore} />);
  await comeNear(end);
  expect(onFetchMore).toHaveBeenCalledTimes(5);
  rerender(<InfiniteList nodes={rows(12)} hasNextPage={false} onFetchMore={onFetchMore} />);
  // Without a next page nothing is left to observe.
  expect(watched.size).toBe(0);
});

test('rows far down are rendered when they come near; the other spacers stay observed', async () => {
  const { rerender } = render(<InfiniteList nodes={rows(1000)} />);
  const rendered = screen.getAllByText(/^row/).length;
  expect(rendered).toBeLessThan(50);
  // A copy of the pairs of element and callback. Observing an element anew would make a new
  // callback, so the comparison at the end also fails if a render or a neighbour's appearance sets
  // the observers up again.
  const observed = [...watched];
  rerender(<InfiniteList nodes={rows(1000)} />);
  await comeNear(observed[0]?.[0]);
  expect(screen.getAllByText(/^row/).length).toBeGreaterThan(rendered);
  expect([...watched]).toEqual(observed.slice(1));
});

test.each([
  ['loading', { loading: true, loadingComponent: 'wait', emptyMessage: 'none' }, 'wait'],
  ['unknown', { emptyMessage: 'none' }, ''],
  ['empty', { nodes: [], emptyMessage: 'none' }, 'none'],
  ['empty without a message', { nodes: [] }, ''],
  ['not loaded', { nodes: [], onRetry: () => {}, emptyMessage: 'none' }, '読み込めませんでした。もう一度読み込む'],
])('a list that is %s', (_, props, text) => {
  // A list without nodes that isn't loading shows nothing, as nobody knows yet whether it is
  // empty. With onRetry, empty nodes mean a failure, which goes before the message for an empty
  // list.
  expect(render(<InfiniteList {...props} />).container.textContent).toBe(text);
});

test('screen readers hear of a list that turns out to be empty, in a region that was there before', () => {
  const { rerender } = render(<InfiniteList nodes={rows(1)} emptyMessage="none" />);
  const region = screen.getByRole('status');
  rerender(<InfiniteList loading emptyMessage="none" />);
  expect(region.textContent).toBe('');
  rerender(<InfiniteList nodes={[]} emptyMessage="none" />);
  // Had the region been replaced by a new one, isConnected would be false and the comparison would
  // fail.
  expect(region.isConnected && region.textContent).toBe('none');
});

test('a further page has its placeholders behind the last row, only while it comes', async () => {
  let arrive = () => {};
  const onFetchMore = () => new Promise<void>((resolve) => (arrive = resolve));
  const list = { hasNextPage: true, onFetchMore, morePlaceholders: <i data-testid="to come" /> };
  render(<InfiniteList nodes={rows(5)} {...list} />);
  expect(screen.queryByTestId('to come')).toBeNull();
  await comeNear([...watched.keys()][0]);
  // The placeholder has to be the direct neighbour of the last of the five rows.
  expect(screen.getByTestId('to come').previousElementSibling?.textContent).toBe('row 4');
  await act(async () => arrive());
  expect(screen.queryByTestId('to come')).toBeNull();
});

test('in a long list, spacers of the same height replace rows far from the viewport, except those in use', async () => {
  const height = 100;
  // How far the page is scrolled, in pixels; the faked rectangles below move up by it.
  let scrolled = 0;
  // Nothing is laid out here: rows are 100 pixels high, and a spacer as high as its style says.
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    const heightOf = (row: Element) => Number.parseFloat((row as HTMLElement).style.height || `${height}`);
    // The heights of all siblings before it add up to the top: unscrolled, row 3 is at 300,
    // whether rows or a spacer of 300 pixels come before it.
    let top = -scrolled;
    for (let row = this.previousElementSibling; row; row = row.previousElementSibling) top += heightOf(row);
    return { top, bottom: top + heightOf(this), height: heightOf(this), width: 300 } as DOMRect;
  });
  render(<InfiniteList nodes={Array.from({ length: 1000 }, (_, index) => <input key={index} aria-label={`${index}`} />)} />);
  const rendered = () => [...document.querySelectorAll('input')].map((field) => Number(field.getAttribute('aria-label')));
  const rowOf = (index: number) => screen.getByLabelText(`${index}`).closest('#scrollWrapper > *');

  // Two rows in use: row 20 has typed text that would be lost with its field, and row 2 has the
  // focus.
  fireEvent.input(screen.getByLabelText('20'), { target: { value: 'half a reply' } });
  act(() => screen.getByLabelText('2').focus());
  // Each round scrolls to the last rendered row and brings the spacer behind it near, until row
  // 500 is reached. If no row were rendered, 1000 would end the loop.
  for (let last = 23; last < 500; last = rendered().at(-1) ?? 1000) {
    scrolled = last * height;
    await comeNear(rowOf(last)?.nextElementSibling ?? undefined);
  }
  expect(rendered().length).toBeLessThan(250);
  expect(rendered()).not.toContain(100);
  expect(screen.getByLabelText('20')).toHaveProperty('value', 'half a reply');
  // The keyboard's next stops are there as well.
  expect(document.activeElement).toBe(screen.getByLabelText('2'));
  expect(rendered()).toContain(3);
  // Holds only if the spacers are exactly as high as the rows they replace; otherwise row 500
  // would have moved.
  expect(rowOf(500)?.getBoundingClientRect().top).toBe(500 * height - scrolled);
});

test('a row that throws breaks only itself, is reported once, and renders again when it has changed', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const Title = ({ post }: { post: { title?: string } }) => <p>{(post.title as string).trim()}</p>;
  // Each call makes a new element and a new post, as a refetch would, so the second render with
  // the same missing title checks that equal content isn't reported twice.
  const renderTitle = (title?: string) => <InfiniteList nodes={[<Title key="odd" post={{ title }} />, <p key="next">next</p>]} />;
  const { container, rerender } = render(renderTitle());
  rerender(renderTitle());
  expect(container.textContent).toBe('読み込めませんでした。next');
  // Counts only calls whose first argument has `occured` set; other output to the console, such as
  // React's own, is left out.
  expect(log.mock.calls.filter(([tags]) => tags?.occured)).toHaveLength(1);
  rerender(renderTitle('mended'));
  expect(container.textContent).toBe('mendednext');
});
