/*
 * Plays lists of wizard events through the reducer and checks where the fan ends up. Each case
 * begins with the copies of the wanted item, from which beginTradeRequest makes the first state;
 * the events then go through tradeRequestReducer in order. Only the end is compared: the trail of
 * steps and the ids of the two chosen copies.
 */
import { expect, test } from 'vitest';
import { beginTradeRequest, type TradeRequestEvent, type TradeSerial, tradeRequestReducer } from './tradeRequest';

const serial = (id: string, isProtected = false): TradeSerial => ({ serialId: id, formattedSerialNumber: `#${id}`, isProtected });
const back: TradeRequestEvent = { type: 'goBack' };
const choose = (id: string): TradeRequestEvent => ({ type: 'chooseSerial', serial: serial(id) });
/**
 * The id is the same in all cases, as the reducer compares none: it is acceptItem that overwrites
 * the copy chosen before.
 */
const chooseItem: TradeRequestEvent = { type: 'chooseItem', itemId: 'card' };
const accept = (...serials: TradeSerial[]): TradeRequestEvent => ({ type: 'acceptItem', serials });

const two = [serial('w1'), serial('w2')];
/**
 * With w2 protected only w1 is free, so the trail begins at [1] instead of [0].
 */
const one = [serial('w1'), serial('w2', true)];

test.each<[string, TradeSerial[], TradeRequestEvent[], trail: number[], chosen: (string | undefined)[]]>([
  ['several free copies: the fan chooses one', two, [], [0], [undefined, undefined]],
  ['a single free copy: it is chosen already', one, [], [1], ['w1', undefined]],
  ['no free copy: the first step says so', [serial('w1', true)], [], [0], [undefined, undefined]],
  [
    'the whole way',
    two,
    [choose('w2'), chooseItem, accept(serial('o1'), serial('o2')), choose('o2')],
    [0, 1, 2, 3, 4],
    ['w2', 'o2'],
  ],
  ['the shortest way', one, [chooseItem, accept(serial('o1'))], [1, 2, 4], ['w1', 'o1']],
  [
    'the copy to keep isn’t chosen because the spare is promised already',
    one,
    [chooseItem, accept(serial('o1'), serial('o2', true))],
    [1, 2, 3],
    ['w1', undefined],
  ],
  ['back skips the step of a single free copy', one, [chooseItem, accept(serial('o1')), back], [1, 2], ['w1', 'o1']],
  ['back to the first page and no further', one, [chooseItem, back, back, back], [1], ['w1', undefined]],
  [
    'another item clears the copy that was chosen of the one before',
    one,
    [chooseItem, accept(serial('o1')), back, back, chooseItem, accept(serial('x1'), serial('x2'))],
    [1, 2, 3],
    ['w1', undefined],
  ],
  ['a second quick tap', two, [choose('w1'), choose('w2'), chooseItem, chooseItem], [0, 1, 2], ['w1', undefined]],
])('%s', (_, wanted, events, trail, chosen) => {
  const request = events.reduce(tradeRequestReducer, beginTradeRequest(wanted));
  expect(request.trail).toEqual(trail);
  // Going back shortens the trail but keeps the choices, so o1 is still expected after a step back
  // from 4 to 2.
  expect([request.wantedSerial?.serialId, request.ownSerial?.serialId]).toEqual(chosen);
});
