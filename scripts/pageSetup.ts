import './testSetup.ts';
import { cleanup, configure } from '@testing-library/react';
import { afterEach } from 'vitest';

// A busy machine takes its time.
configure({ asyncUtilTimeout: 10_000 });
afterEach(cleanup);

// The test's own page draws nothing, and lacks this.
document.getAnimations = () => [];
