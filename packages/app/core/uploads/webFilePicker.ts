import type { FilePickerPlugin, PickFilesOptions, PickFilesResult } from '@capawesome/capacitor-file-picker';

// Safari 16.4 brought the input's `cancel` event, and `userActivation` with it. `oncancel` is no sign of that event: it came
// earlier, for dialogs.
const hasCancelEvent = 'userActivation' in navigator;

/**
 * The file picker in browsers, for one file. The plug-in's own one leaves its `<input>` outside the page, where Safari may collect
 * it as garbage while the user chooses: the file never arrives then.
 */
function pickFiles({ types = ['image/*'] }: PickFilesOptions = {}) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: types.join(), hidden: true });
  document.body.append(input);
  return new Promise<PickFilesResult>((resolve, reject) => {
    input.onchange = () =>
      resolve({
        files: Array.from(input.files ?? [], (blob) => ({ blob, mimeType: blob.type, name: blob.name, size: blob.size })),
      });
    const cancel = () => reject(new Error('pickFiles canceled.'));
    input.oncancel = cancel;
    // The page can only be tapped once the picker is closed.
    if (!hasCancelEvent) window.addEventListener('pointerdown', cancel, { once: true });
    input.click();
  }).finally(() => input.remove());
}

export const webFilePicker: Pick<FilePickerPlugin, 'pickFiles' | 'pickImages'> = { pickFiles, pickImages: pickFiles };
