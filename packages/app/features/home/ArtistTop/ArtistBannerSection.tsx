/*
 * Stacks an artist's banners as linked images, under two placeholders while the data loads. The
 * section decides whether there is anything to show, and wraps each banner in a fade; the banner
 * component then picks its style by the kind of link. Rendering is skipped as long as the props
 * are equal in content, even when they are new objects.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { equal } from '@wry/equality';
import { Fade } from 'morvel-ui';
import { memo } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { BannerLink } from '../shared/BannerLink';
import type { useArtistTop } from './useArtistTop';

type ArtistBannerSectionProps = Pick<ReturnType<typeof useArtistTop>['state'], 'loading' | 'banners' | 'currentUser'>;

export const ArtistBannerSection = memo(function ArtistBannerSection({
  loading,
  banners,
  currentUser,
}: ArtistBannerSectionProps) {
  const { t } = useTranslator('artistTop');
  // Hidden just when loading is over and brought no banners.
  if (!loading && !banners.length) return null;
  return (
    <Stack spacing={4} sx={{ px: 5 }}>
      {loading && [1, 2].map((index) => <Skeleton key={index} variant="rectangular" height={140} sx={{ borderRadius: 2 }} />)}
      {banners.map((banner, index) => (
        <Fade key={`${index} ${banner.thumbnail?.uri}`}>
          <ArtistBanner banner={banner} uid={currentUser?.uid ?? ''} name={`${t('news')} ${index + 1}`} />
        </Fade>
      ))}
    </Stack>
  );
}, equal);

/**
 * The index in a banner's key keeps two banners with the same image apart. A new image at the same
 * place changes the key, so that entry is mounted afresh.
 */
type Banner = ArtistBannerSectionProps['banners'][number];

interface ArtistBannerProps {
  banner: Banner;
  uid: string;
  /** The link's name for screen readers, which can't read the text in the image. */
  name: string;
}

function ArtistBanner({ banner, uid, name }: ArtistBannerProps) {
  // A banner with an external URL shows its whole image. Any other, also one without a link, is
  // cut to the fixed height.
  const sx = banner.link?.externalUrl ? uncropped : cropped;
  return (
    <BannerLink link={banner.link} uid={uid} name={name}>
      <Box component="img" src={banner.thumbnail?.mediumUri ?? undefined} alt="" loading="lazy" sx={sx} />
    </BannerLink>
  );
}

const box = { display: 'block', width: '100%', borderRadius: 2, bgcolor: 'grey.100' } as const;
/**
 * As high as the placeholders, so these banners take their place without a jump.
 */
const cropped = { ...box, height: 140, objectFit: 'cover' } as const;
/** Reserves the space until the image has loaded, which then brings its own ratio. Most banners have this one. */
const uncropped = { ...box, height: 'auto', aspectRatio: 'auto 5 / 2' } as const;
