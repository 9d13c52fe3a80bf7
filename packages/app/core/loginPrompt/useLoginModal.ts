/*
 * Reads the login prompt from context; without a provider, `showModal` does nothing.
 */
import { useContext } from 'react';
import { LoginPromptContext } from './LoginPromptContext';

export const useLoginModal = () => useContext(LoginPromptContext);
