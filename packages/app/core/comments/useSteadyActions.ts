import { useLayoutEffect, useMemo, useRef } from 'react';
import type { CommentActions } from './types';

const names = [
  'onDeleteComment',
  'onReportUser',
  'onBlockUser',
  'onLikeOrUnlikeComment',
  'onReplyToReply',
  'onClickReply',
] as const satisfies (keyof CommentActions)[];

type Action = (...values: unknown[]) => unknown;

/** The screen makes its functions anew with each drawing; with these, a like draws one row of a list again and not all. */
export function useSteadyActions(actions: CommentActions): CommentActions {
  const latest = useRef(actions);
  useLayoutEffect(() => {
    latest.current = actions;
  });
  const given = names.filter((name) => actions[name]).join();
  return useMemo(() => {
    const call = (name: (typeof names)[number]) => [
      name,
      (...values: unknown[]) => (latest.current[name] as Action)?.(...values),
    ];
    return Object.fromEntries(names.filter((name) => given.includes(name)).map(call));
  }, [given]);
}
