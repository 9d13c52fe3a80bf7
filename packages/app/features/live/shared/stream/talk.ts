import { giftsAmong, type LiveComment, mergeComments } from './comments';

/** What a stream's screen shows of what happens. */
export interface Talk {
  /** The latest ones, oldest first. What somebody reads in a crowd stays as it is. */
  comments: readonly LiveComment[];
  /** The first gifts, and those among the latest comments. */
  gifts: readonly LiveComment[];
  /** Also while `comments` stays as it is. */
  newest: LiveComment | undefined;
  likeCount: number;
  audienceCount: number;
  /** More is said than anybody can read. */
  isCrowd: boolean;
  /** `comments` stays as it is for now. */
  isHeld: boolean;
}

/** A star's talk of half a minute. An hour of it has a quarter of a million comments. */
export const mostComments = 2000;
const mostFirstGifts = 500;

/** So many comments within a second are a crowd. */
const crowd = 8;
const second = 1000;

/** In milliseconds, for each event that was handed over last. */
const pause = 200;

/**
 * Gathers what happens in a live stream, and hands it over together: at once in a calm stream, once a second in a crowd, or
 * the screen would do nothing but draw. It stays out of the data cache, which would keep all of it, and store it on the device.
 */
export function createTalk() {
  let talk: Talk = {
    comments: [],
    gifts: [],
    newest: undefined,
    likeCount: 0,
    audienceCount: 0,
    isCrowd: false,
    isHeld: false,
  };
  const listeners = new Set<() => void>();

  let latest: readonly LiveComment[] = [];
  let firstGifts: readonly LiveComment[] = [];
  let gifts: readonly LiveComment[] = [];
  let coming: LiveComment[] = [];
  let counts = { likeCount: 0, audienceCount: 0 };
  let events = 0;
  let rest: ReturnType<typeof setTimeout> | undefined;
  /** When the last comments came, as many as make a crowd. */
  let arrivals: number[] = [];
  let isReading = false;

  function takeUp() {
    if (!coming.length) return;
    latest = mergeComments(latest, coming).slice(-mostComments);
    firstGifts = mergeComments(firstGifts, giftsAmong(coming)).slice(0, mostFirstGifts);
    gifts = mergeComments(firstGifts, giftsAmong(latest));
    coming = [];
  }

  function handOver() {
    takeUp();
    const isCrowd = arrivals.length === crowd && performance.now() - (arrivals[0] ?? 0) <= second;
    // Whoever has begun to read in a crowd isn't torn away when it gets quieter for a moment.
    const isHeld = isReading && (isCrowd || talk.isHeld);
    talk = {
      ...counts,
      comments: isHeld ? talk.comments : latest,
      gifts,
      newest: latest.at(-1),
      isCrowd,
      isHeld,
    };
    clearTimeout(rest);
    rest = setTimeout(endRest, Math.min(events * pause, second));
    events = 0;
    for (const tell of listeners) tell();
  }

  function endRest() {
    rest = undefined;
    if (events) handOver();
  }

  function follow(isUrgent = false) {
    events += 1;
    if (isUrgent || rest === undefined) handOver();
  }

  /** Also what hasn't been handed over yet. */
  function readLatest() {
    takeUp();
    return latest;
  }

  return {
    read: () => talk,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    readLatest,
    /**
     * Somebody says something now. The fan's own words are shown at once: among those of a crowd they would go by unseen. They come
     * twice, as the answer to who sends them and as an event.
     */
    say(comment: LiveComment, isOwn = false) {
      if (isOwn && readLatest().some(({ id }) => id === comment.id)) return;
      coming.push(comment);
      arrivals = [...arrivals, performance.now()].slice(-crowd);
      if (isOwn) isReading = false;
      follow(isOwn);
    },
    /** What was said while nobody listened. */
    add(comments: readonly LiveComment[]) {
      coming.push(...comments);
      follow();
    },
    /** What isn't known stays as it was. */
    count({ likeCount, audienceCount }: { likeCount?: number | null; audienceCount?: number | null }) {
      counts = { likeCount: likeCount ?? counts.likeCount, audienceCount: audienceCount ?? counts.audienceCount };
      follow();
    },
    /** To be told when somebody begins to read what was said, and when they follow the talk again. */
    setReading(value: boolean) {
      isReading = value;
      if (!value && talk.isHeld) handOver();
    },
  };
}
