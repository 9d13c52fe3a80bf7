import { Snackbar } from 'morvel-ui';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { type MessageApi, MessageContext, type Severity } from './MessageContext';
import { messageRef } from './messageRef';

interface Message {
  id: number;
  message: string;
  /** False while it fades out; the next one still waits. */
  open: boolean;
  severity: Severity;
  action?: ReactNode;
}

interface MessageState {
  current: Message | null;
  queue: Message[];
}

const betweenMessages = 1000;
/** In milliseconds. A tap elsewhere closes a message, but not before it could be noticed. */
const minVisibleTime = 1000;
let lastId = 0;

/** The message bar. It shows one message after the other. */
export function MessageProvider({ children }: { children: ReactNode }) {
  const [{ current }, setMessages] = useState<MessageState>({ current: null, queue: [] });

  const [api] = useState<MessageApi>(() => {
    function enqueue(message: string, severity: Severity, action?: ReactNode) {
      lastId += 1;
      const entry: Message = { id: lastId, message, open: true, severity, action };
      setMessages(({ current, queue }) =>
        // Of several tries that fail alike, the last one's message is enough: more would still come after a success.
        current && (queue.length || current.message !== message)
          ? { current, queue: [...queue, entry] }
          : { current: entry, queue },
      );
      return entry.id;
    }
    return {
      showError: (error, values) => enqueue(messageRef.errorText(error, values), 'error'),
      showMessage: (text, severity = 'success', action) => enqueue(text, severity, action),
      dismiss(id) {
        setMessages(({ current, queue }) => ({ current, queue: queue.filter((waiting) => waiting.id !== id) }));
        close({ id, open: true });
      },
    };
  });

  useLayoutEffect(() => {
    messageRef.current = api;
    return () => {
      messageRef.current = null;
    };
  }, [api]);

  function close({ id, open }: Pick<Message, 'id' | 'open'>) {
    // A tap elsewhere asks to close too, also while the message is already fading out.
    if (!open) return;
    setMessages(({ current, queue }) => ({ current: current?.id === id ? { ...current, open: false } : current, queue }));
    setTimeout(() => {
      setMessages((messages) => {
        if (messages.current?.id !== id) return messages;
        const [next = null, ...queue] = messages.queue;
        return { current: next, queue };
      });
    }, betweenMessages);
  }

  return (
    <MessageContext value={api}>
      {children}
      {current && (
        <OverEverything key={current.id}>
          <ShownMessage {...current} onClose={() => close(current)} />
        </OverEverything>
      )}
    </MessageContext>
  );
}

function ShownMessage({ open, message, severity, action, onClose }: Message & { onClose: () => void }) {
  const [shownAt] = useState(() => performance.now());
  return (
    <Snackbar
      open={open}
      message={message}
      severity={severity}
      action={action}
      autoHide={false}
      onClose={(_, reason) => {
        const remaining = reason === 'clickaway' ? shownAt + minVisibleTime - performance.now() : 0;
        if (remaining > 0) setTimeout(onClose, remaining);
        else onClose();
      }}
    />
  );
}

/**
 * Renders messages outside the page. An open dialog hides everything else in the document from screen readers, yet errors in the
 * dialog must be announced. MUI's dialogs leave a `<slot>` alone. Each message gets a new one, so that it comes after the open
 * dialog.
 */
function OverEverything({ children }: { children: ReactNode }) {
  const [host] = useState(() => document.createElement('slot'));
  useLayoutEffect(() => {
    document.body.append(host);
    return () => host.remove();
  }, [host]);
  return createPortal(children, host);
}
