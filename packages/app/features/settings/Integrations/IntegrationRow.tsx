/*
 * Renders one external account as a list row, together with the two dialogs that a tap can lead
 * to. A tap either starts connecting at once or opens a dialog, depending on the connection and
 * the platform. The single `dialog` state says which dialog is open, so the two can't show
 * together. The work of linking and unlinking belongs to the callbacks in the props.
 */
import Typography from '@mui/material/Typography';
import { Button, Icons, InformationModal, MenuListItem } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

interface IntegrationRowProps {
  /** Also the name that the fan reads. */
  type: 'twitter';
  /**
   * Disables the row, as isBound does, so no tap gets through until the connection's state is
   * known.
   */
  loading: boolean;
  connected: boolean;
  displayName: string;
  /** The only way to sign in, which can't be unlinked. */
  isBound: boolean;
  onConnect: () => Promise<void>;
  onDisConnect: () => Promise<void>;
}

export function IntegrationRow(props: IntegrationRowProps) {
  const { type, loading, connected, displayName, isBound, onConnect, onDisConnect } = props;
  const { t } = useTranslator('integrations');
  const { routerPages } = useRouter();
  const { showError } = useMessage();
  const [dialog, setDialog] = useState<'connect' | 'disconnect' | null>(null);
  const close = () => setDialog(null);

  // Reached from onTap on the web only; elsewhere the dialog's button opens the browser instead.
  const [connect] = useAsyncAction(onConnect);
  // Opens this same settings page in the browser, where the row connects directly. The dialog
  // closes after the link has opened; if that fails it stays open and the button's handler shows
  // the error.
  const [openBrowser, opening] = useAsyncAction(async () => {
    await openExternalLink(`https://${EnvironmentConfig.domain}${routerPages.Integrations}`);
    close();
  });
  // Closes the dialog after the account is unlinked. Until then the dialog gets no onClose, so it
  // can't be dismissed halfway.
  const [disconnect, disconnecting] = useAsyncAction(async () => {
    await onDisConnect();
    close();
  });

  // `connected` is tested first, so a linked account gets the disconnect dialog on every platform.
  // An unlinked one connects at once on the web, while in a phone app it gets the dialog that
  // leads to the browser.
  function onTap() {
    if (connected) setDialog('disconnect');
    else if (getPlatform() === 'web') void connect();
    else setDialog('connect');
  }

  const wide = { size: 'large', sx: { minWidth: 212 } } as const;
  return (
    <>
      <MenuListItem
        component="button"
        divider
        disabled={isBound || loading}
        onClick={onTap}
        icon={<Icons.Twitter color={connected ? undefined : 'disabled'} />}
        title={type}
        secondaryAction={<Typography variant="subtitle2">{displayName}</Typography>}
      />
      <InformationModal
        open={dialog === 'connect'}
        onClose={close}
        title={t('connectDialogTitle', { provider: type })}
        content={t('connectDialogContent', { provider: type })}
        cancelText={t('cancel')}
        buttons={
          <Button {...wide} loading={opening} onClick={() => openBrowser().catch(showError)}>
            {t('openBrowser')}
          </Button>
        }
      />
      <InformationModal
        open={dialog === 'disconnect'}
        onClose={disconnecting ? undefined : close}
        title={t('disConnectDialogTitle')}
        content={t('disConnectDialogContent', { provider: type })}
        cancelText={t('cancel')}
        buttons={
          <Button {...wide} loading={disconnecting} onClick={() => disconnect()}>
            {t('ok')}
          </Button>
        }
      />
    </>
  );
}
