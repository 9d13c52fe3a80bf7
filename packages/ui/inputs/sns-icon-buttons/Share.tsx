import { useContext } from 'react';
import { Share as Icon } from '../../data-display/SnsIcons';
import { IconButtonNames } from '../icon-buttons/IconButtonNames';
import { createSnsIconButton, type SNSIconButtonProps } from './createSnsIconButton';

const Button = createSnsIconButton('Share', Icon);

/** The only one whose name is a word, not a brand. */
export function Share(props: SNSIconButtonProps) {
  const name = useContext(IconButtonNames);
  return <Button aria-label={name('Share')} {...props} />;
}
