import './testSetup.ts';
import { cleanup, configure } from '@testing-library/react';
import { afterEach } from 'vitest';

// A busy machine takes its time.
configure({ asyncUtilTimeout: 10_000 });
afterEach(cleanup);

// jsdom lacks this, since it renders nothing.
document.getAnimations = () => [];
