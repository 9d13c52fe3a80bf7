import { type ChangeEvent, type CompositionEvent, useEffect, useEffectEvent, useRef } from 'react';
import { applyMask, type MaskSlot, maskText } from './mask';

/** Props for an input that formats its text by a mask; `onChange` gets the masked text. */
export function useMaskedInput(slots: MaskSlot[], onChange?: (event: ChangeEvent<HTMLInputElement>) => void, empty?: string) {
  const ref = useRef<HTMLInputElement>(null);
  const shown = useRef('');
  const composing = useRef(false);

  const maskWrittenText = useEffectEvent((input: HTMLInputElement) => {
    if (composing.current) return;
    shown.current = maskText(input.value, slots, empty);
    if (input.value === shown.current) return;
    input.value = shown.current;
    // Tell the form, which still holds the unmasked text and would submit it.
    onChange?.({ type: 'change', target: input, currentTarget: input } as ChangeEvent<HTMLInputElement>);
  });
  useEffect(() => (ref.current ? watchValue(ref.current, maskWrittenText) : undefined), []);

  function maskInput(event: ChangeEvent<HTMLInputElement> | CompositionEvent<HTMLInputElement>) {
    const input = event.currentTarget;
    const { inputType, isComposing } = event.nativeEvent as InputEvent;
    // While a keyboard is still composing a word, the text must not be changed: the word would be lost.
    composing.current = isComposing && event.type !== 'compositionend';
    if (composing.current) return;

    const end = input.selectionStart ?? input.value.length;
    const { text, caret } = applyMask(shown.current, input.value, end, slots, empty);
    const position = caret + (inputType === 'deleteContentForward' ? 1 : 0);
    const placeCaret = () => input.setSelectionRange(position, position);
    shown.current = text;
    input.value = text;
    placeCaret();
    // Android keyboards move the caret once more after the event. What the user has selected meanwhile stays selected.
    requestAnimationFrame(() => {
      const hasCaret = document.activeElement === input && input.selectionStart === input.selectionEnd;
      if (hasCaret && input.value === text) placeCaret();
    });
    onChange?.(event as ChangeEvent<HTMLInputElement>);
  }

  return { ref, onChange: maskInput, onCompositionEnd: maskInput };
}

/** Calls `onWrite` when code sets the input's value, as forms and date pickers do: browsers send no event for that. */
function watchValue(input: HTMLInputElement, onWrite: (input: HTMLInputElement) => void) {
  // React tracks the value by an accessor of its own on the element, which has to be called as well.
  const own = Object.getOwnPropertyDescriptor(input, 'value');
  const { get, set } = own ?? Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value') ?? {};
  Object.defineProperty(input, 'value', {
    configurable: true,
    get,
    set(text: string) {
      set?.call(input, text);
      onWrite(input);
    },
  });
  onWrite(input);
  return () => {
    if (own) Object.defineProperty(input, 'value', own);
    else Reflect.deleteProperty(input, 'value');
  };
}
