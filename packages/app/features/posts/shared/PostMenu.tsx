import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { AuthorMenu, type AuthorMenuProps } from '~/features/comments/shared/AuthorMenu';
import { useTranslator } from '~/locales/useTranslator';
import type { PostCardProps } from './PostCard';

type PostMenuProps = Omit<AuthorMenuProps, 'entries'> & Pick<PostCardProps, 'onReportArtist' | 'onBlockArtist'>;

/** The menu of a post, for reporting or blocking its artist. In a build for one artist, that artist can't be blocked. */
export function PostMenu({ onReportArtist, onBlockArtist, ...menu }: PostMenuProps) {
  const { t } = useTranslator('postDetail');
  const report = { label: t('report'), act: onReportArtist };
  const block = { label: t('block'), act: onBlockArtist, needsConfirmation: true };
  return <AuthorMenu {...menu} entries={EnvironmentConfig.applicationType === 'standalone' ? [report] : [report, block]} />;
}
