import { type ReactNode, useLayoutEffect } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

interface PageMetaProps {
  /** From a list, all parts that are there are joined: `[routerNames.PostDetail, artist?.displayName]`. */
  title?: string | readonly (string | null | undefined)[];
  description?: string | null;
  ogImage?: string | null;
  /** More elements of the document's head. */
  children?: ReactNode;
}

/** Title and meta tags of a page, for its browser tab, search engines and link previews. */
export function PageMeta({ title, description, ogImage, children }: PageMetaProps) {
  const { t } = useTranslator();
  const parts = Array.isArray(title) ? [title.filter(Boolean).join(' | ')] : title ? [title] : [];
  const pageTitle = [...parts, t('metaTitle')].join(' | ');
  const pageDescription = description ?? t('metaDescription');
  const image = ogImage || EnvironmentConfig.meta.ogImage;

  // The entry page has a title element already, and only the first one counts.
  useLayoutEffect(() => {
    document.title = pageTitle;
  }, [pageTitle]);

  return (
    <>
      <meta property="og:title" content={pageTitle} />
      <meta name="description" content={pageDescription} />
      <meta property="og:description" content={pageDescription} />
      <meta property="twitter:description" content={pageDescription} />
      <meta property="og:image" content={image} />
      <meta property="twitter:image" content={image} />
      {children}
    </>
  );
}
