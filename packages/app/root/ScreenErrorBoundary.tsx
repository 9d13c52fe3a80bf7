import { Component, type ErrorInfo, type ReactNode } from 'react';
import { ServerErrorPage } from '~/core/frame/ServerErrorPage';
import { captureError } from '~/core/reports/captureError';

/** Catches errors that no screen has handled, and shows an error page in place of an empty one. */
export class ScreenErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    captureError(error, 'screen', componentStack);
    // The cause may be stored data, which would come back after every restart.
    import('~/data/client/useGraphqlClient').then((data) => data.resetGraphqlClient()).catch(() => undefined);
  }

  render() {
    return this.state.failed ? <ServerErrorPage /> : this.props.children;
  }
}
