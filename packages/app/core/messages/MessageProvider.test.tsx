/*
 * Drives the message bar through `messageRef` and a fake clock, and reads the result from the
 * element with the role `alert`. The waits are measured against two limits of a second each: the
 * fade between messages and the least time before a tap elsewhere closes one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { InformationModal } from 'morvel-ui';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { MessageProvider } from './MessageProvider';
import { messageRef } from './messageRef';

beforeEach(() => {
  void initI18n();
  vi.useFakeTimers();
  render(<MessageProvider>{null}</MessageProvider>);
});
afterEach(() => vi.useRealTimers());

let ids: (number | undefined)[] = [];
/**
 * One `act` enqueues all texts before any timer runs. The ids are kept for `dismiss`.
 */
const say = (...texts: string[]) =>
  act(() => {
    ids = texts.map((text) => messageRef.current?.showMessage(text));
  });
const shown = () => screen.queryByRole('alert')?.textContent ?? null;
const wait = (time: number) => act(() => vi.advanceTimersByTime(time));
const tapClose = () => fireEvent.click(screen.getByRole('button'));
const tapElsewhere = () => fireEvent.click(document.body);

test('messages keep their order and wait for each other', () => {
  say('one', 'two', 'three');
  wait(60_000);
  expect(shown()).toBe('one');
  tapClose();
  // Sent while "one" fades out, it still has to queue behind "two" and "three".
  say('four');
  // One millisecond short of the pause between messages.
  wait(999);
  expect(shown()).not.toBe('two');
  for (const text of ['two', 'three', 'four']) {
    wait(1);
    expect(shown()).toBe(text);
    tapClose();
    wait(999);
  }
  wait(1);
  expect(shown()).toBeNull();
});

test('a message can be noticed however impatiently the fan taps on', () => {
  say('one', 'two', 'three');
  wait(200);
  // At 200 ms both taps are put off by 800 ms. Both then close "one" at 1000 and set a timer for
  // 2000; the second finds "two" as the current message and leaves it alone.
  tapElsewhere();
  tapElsewhere();
  wait(700);
  expect(shown()).toBe('one');
  wait(1100);
  expect(shown()).toBe('two');
  wait(3000);
  expect(shown()).toBe('two');
});

test('taps while a message fades out take no other message away', () => {
  say('one', 'two', 'three');
  wait(1000);
  // A full second has passed, so this tap closes "one" at once. The next two find `open` false and
  // start no timers.
  tapElsewhere();
  wait(50);
  tapElsewhere();
  tapElsewhere();
  wait(950);
  expect(shown()).toBe('two');
  wait(2000);
  expect(shown()).toBe('two');
});

test('what is no longer true makes room, whether it is shown or waits', () => {
  say('one', 'two', 'three', 'four');
  // Ids start at 1, so the default 0 matches no message.
  const [one = 0, , three = 0] = ids;
  act(() => messageRef.current?.dismiss(three));
  act(() => messageRef.current?.dismiss(one));
  wait(1000);
  expect(shown()).toBe('two');
  tapClose();
  wait(1000);
  expect(shown()).toBe('four');
});

// Each "lost" replaces the one before and restarts its visible time. The last appears at 1000 ms,
// is tapped at 1500, closes at 2000 and is gone by 3000. Earlier timers carry old ids and change
// nothing.
test('quick tries that fail alike leave no message for the time after a success', () => {
  for (let tries = 0; tries < 3; tries += 1) {
    say('lost');
    wait(500);
    tapElsewhere();
  }
  expect(shown()).toBe('lost');
  wait(1500);
  expect(shown()).toBeNull();
});

test('a failure that repeats itself overtakes no success', () => {
  // The second "lost" equals the current message, but as "saved" is waiting it joins the queue
  // instead of replacing the first.
  say('lost', 'saved', 'lost');
  tapClose();
  wait(1000);
  expect(shown()).toBe('saved');
});

test('screen readers hear a message while dialogs open and close around it', () => {
  const { rerender } = render(<InformationModal open title="Buy?" onClose={() => {}} />);
  say('The card was refused');
  // `getByRole` skips what is hidden from screen readers and throws if nothing is left, so the
  // call is itself the assertion.
  screen.getByRole('alert');
  rerender(
    <>
      <InformationModal open title="Buy?" onClose={() => {}} />
      <InformationModal open title="Another card?" onClose={() => {}} />
    </>,
  );
  screen.getByRole('alert');
});
