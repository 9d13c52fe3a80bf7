import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { StorageImage } from '../widgets/StorageImage';
import { FullScreenDialog } from './FullScreenDialog';

const variant = EnvironmentConfig.theme.dark ? 'dark' : 'light';

interface ImageGuideProps {
  open: boolean;
  onClose: () => void;
  title: string;
  /** File name of its image in the common storage, without the theme. */
  name: string;
}

/** A help dialog: one long image that explains how something works. */
export const ImageGuide = ({ open, onClose, title, name }: ImageGuideProps) => (
  <FullScreenDialog open={open} onClose={onClose} title={title}>
    <StorageImage
      target="common"
      src={`images/info/${name}--${variant}.png`}
      alt={title}
      style={{ display: 'block', width: '100%' }}
    />
  </FullScreenDialog>
);
