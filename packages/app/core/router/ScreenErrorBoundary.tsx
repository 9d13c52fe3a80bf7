import { Component, type ReactNode } from 'react';
import { captureError } from '../device/captureError';
import { ServerErrorPage } from '../frame/ServerErrorPage';

/** What no screen has dealt with ends here: a page that says so, never a white one. */
export class ScreenErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  componentDidCatch(error: unknown) {
    captureError(error, 'screen');
    // Whatever the screen could not draw may come from there, and would be there again after every restart.
    import('~/data/client/useGraphqlClient').then((data) => data.renewGraphqlClient()).catch(() => undefined);
  }

  render() {
    return this.state.failed ? <ServerErrorPage useNextRouter={false} /> : this.props.children;
  }
}
