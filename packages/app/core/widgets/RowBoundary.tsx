import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import { Component, type ErrorInfo, isValidElement, type ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { captureError } from '../reports/captureError';

interface RowBoundaryProps {
  row: ReactNode;
}

/** Errors that were reported. A long list renders a row again whenever it comes near the viewport. */
const reported = new Set<string>();

/** An error boundary for a list's row, so that the rest of the page stays. It renders the row again once that has changed. */
export class RowBoundary extends Component<RowBoundaryProps, RowBoundaryProps & { failed: boolean }> {
  override state = { row: this.props.row, failed: false };

  static getDerivedStateFromProps({ row }: RowBoundaryProps, state: RowBoundaryProps) {
    return row === state.row ? null : { row, failed: false };
  }

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    const { row } = this.props;
    const name = `${isValidElement(row) && row.key} ${error}`;
    if (!reported.has(name)) captureError(error, 'row', componentStack);
    reported.add(name);
  }

  override render() {
    return this.state.failed ? <BrokenRow /> : this.props.row;
  }
}

/** Without a message, a release that breaks every row would look like an empty list. */
function BrokenRow() {
  const { t } = useTranslator();
  return <Typography sx={{ py: 4, textAlign: 'center', color: 'text.secondary', ...balancedText }}>{t('loadFailed')}</Typography>;
}
