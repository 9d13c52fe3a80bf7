import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { StorageImage } from '../widgets/StorageImage';
import { FullScreenDialog } from './FullScreenDialog';

const variant = EnvironmentConfig.theme.dark ? 'dark' : 'light';

interface PictureGuideProps {
  open: boolean;
  onClose: () => void;
  title: string;
  /** Of its images in the common storage, one for each theme. */
  name: string;
}

/** A help dialog: one long image that explains how something works. */
export const PictureGuide = ({ open, onClose, title, name }: PictureGuideProps) => (
  <FullScreenDialog open={open} onClose={onClose} title={title}>
    <StorageImage
      target="common"
      src={`images/info/${name}--${variant}.png`}
      alt={title}
      style={{ display: 'block', width: '100%' }}
    />
  </FullScreenDialog>
);
