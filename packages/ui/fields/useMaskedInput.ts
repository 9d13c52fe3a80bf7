import { type ChangeEvent, type CompositionEvent, type FocusEvent, type KeyboardEvent, useRef } from 'react';
import { applyMask, type MaskSlot } from './mask';

/** Handlers that keep an input in the shape of its mask; `onChange` sees the masked text. */
export function useMaskedInput(
  slots: MaskSlot[],
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void,
  empty?: string,
) {
  const shown = useRef('');

  function maskInput(event: ChangeEvent<HTMLInputElement> | CompositionEvent<HTMLInputElement>) {
    const input = event.currentTarget;
    const { inputType, isComposing } = event.nativeEvent as InputEvent;
    // A keyboard that is still composing a word loses it when the text changes under its hands.
    if (isComposing && event.type !== 'compositionend') return;

    const { text, caret } = applyMask(
      shown.current,
      input.value,
      input.selectionStart ?? input.value.length,
      slots,
      empty,
    );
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

  // A form or a calendar may have written into the field since the last edit.
  function lookAgain(event: FocusEvent<HTMLInputElement> | KeyboardEvent<HTMLInputElement>) {
    const isComposing = 'isComposing' in event.nativeEvent && event.nativeEvent.isComposing;
    if (!isComposing) shown.current = event.currentTarget.value;
  }

  return { onChange: maskInput, onCompositionEnd: maskInput, onFocus: lookAgain, onKeyDown: lookAgain };
}
