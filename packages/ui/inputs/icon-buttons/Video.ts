/*
 * Makes the Video button; "Video" selects its colour and accessible name.
 */
import { Video as Icon } from '../../icons/Video';
import { createIconButton } from './createIconButton';

export const Video = createIconButton('Video', Icon);
