import { type ChangeEvent, type CompositionEvent, useEffect, useRef } from 'react';
import { applyMask, type MaskSlot, maskText } from './mask';

/** Attributes that keep an input in the shape of its mask; `onChange` sees the masked text. */
export function useMaskedInput(slots: MaskSlot[], onChange?: (event: ChangeEvent<HTMLInputElement>) => void, empty?: string) {
  const ref = useRef<HTMLInputElement>(null);
  const shown = useRef('');
  const composing = useRef(false);

  /** A form or a calendar writes into the element itself, and as it likes. */
  function takeOver() {
    const input = ref.current;
    if (!input || composing.current) return;
    shown.current = maskText(input.value, slots, empty);
    if (input.value !== shown.current) input.value = shown.current;
  }
  useEffect(takeOver);

  function maskInput(event: ChangeEvent<HTMLInputElement> | CompositionEvent<HTMLInputElement>) {
    const input = event.currentTarget;
    const { inputType, isComposing } = event.nativeEvent as InputEvent;
    // A keyboard that is still composing a word loses it when the text changes under its hands.
    composing.current = isComposing && event.type !== 'compositionend';
    if (composing.current) return;

    const end = input.selectionStart ?? input.value.length;
    const { text, caret } = applyMask(shown.current, input.value, end, slots, empty);
    const position = caret + (inputType === 'deleteContentForward' ? 1 : 0);
    const placeCaret = () => input.setSelectionRange(position, position);
    shown.current = text;
    input.value = text;
    placeCaret();
    // Android keyboards put it back once more after the event.
    requestAnimationFrame(() => {
      if (input.value === text && document.activeElement === input) placeCaret();
    });
    onChange?.(event as ChangeEvent<HTMLInputElement>);
  }

  return { ref, onChange: maskInput, onCompositionEnd: maskInput, onKeyDown: takeOver };
}
