/*
 * Shows the guide to trading in a full-screen dialog, with a picture that suits the theme.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { FullScreenDialog } from '~/core/frame/FullScreenDialog';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Chosen once, when the module loads, since the theme is fixed by the configuration. A dark theme
 * gives artistTradeInfo--dark.png, so both pictures must exist.
 */
const variant = EnvironmentConfig.theme.dark ? 'dark' : 'light';

/** Explains in one long picture how fans trade. */
export function HowToTradeModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('artistTrade');
  return (
    <FullScreenDialog open={open} onClose={onClose} title={t('howToTrade')}>
      <StorageImage
        target="common"
        src={`images/info/artistTradeInfo--${variant}.png`}
        alt={t('howToTrade')}
        style={{ display: 'block', width: '100%' }}
      />
    </FullScreenDialog>
  );
}
