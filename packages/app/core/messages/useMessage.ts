import { useContext } from 'react';
import { errorText } from './errorText';
import { MessageContext } from './MessageContext';
import { messageRef } from './messageRef';

messageRef.errorText = errorText;

/** One message bar for all screens; messages wait for each other. */
export const useMessage = () => useContext(MessageContext);
