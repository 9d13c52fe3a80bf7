import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import { Component, isValidElement, type ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { captureError } from '../reports/captureError';

interface RowBoundaryProps {
  row: ReactNode;
}

/** Rows that were reported. A long list draws each one anew whenever it comes near again. */
const reported = new Set<string>();

/** Lets a row that can't be drawn cost itself and not the page. Another try follows once the row has changed. */
export class RowBoundary extends Component<RowBoundaryProps, RowBoundaryProps & { failed: boolean }> {
  override state = { row: this.props.row, failed: false };

  static getDerivedStateFromProps({ row }: RowBoundaryProps, state: RowBoundaryProps) {
    return row === state.row ? null : { row, failed: false };
  }

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    const { row } = this.props;
    const name = `${isValidElement(row) && row.key} ${error}`;
    if (!reported.has(name)) captureError(error, 'row');
    reported.add(name);
  }

  override render() {
    return this.state.failed ? <BrokenRow /> : this.props.row;
  }
}

/** Without a word, a release that breaks every row would look like an empty list. */
function BrokenRow() {
  const { t } = useTranslator();
  return <Typography sx={{ py: 4, textAlign: 'center', color: 'text.secondary', ...balancedText }}>{t('loadFailed')}</Typography>;
}
