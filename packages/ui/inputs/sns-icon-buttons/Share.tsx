import { useContext } from 'react';
import { Share as Icon } from '../../data-display/SnsIcons';
import { IconButtonNames } from '../icon-buttons/IconButtonNames';
import { createSnsIconButton, type SNSIconButtonProps } from './createSnsIconButton';

const Button = createSnsIconButton('Share', Icon);

/** Named in the user's language, unlike the buttons of the brands. */
export function Share(props: SNSIconButtonProps) {
  const name = useContext(IconButtonNames);
  return <Button aria-label={name('Share')} {...props} />;
}
