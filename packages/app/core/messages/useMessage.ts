import { useContext } from 'react';
import { errorText } from './errorText';
import { MessageContext } from './MessageContext';
import { messageRef } from './messageRef';

messageRef.errorText = errorText;

/** Functions that show messages and errors in the message bar, which all screens share. */
export const useMessage = () => useContext(MessageContext);
