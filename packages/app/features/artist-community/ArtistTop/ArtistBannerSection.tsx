/*
 * Lists an artist's banners as pictures, which are links where they have a target. The fan's uid
 * is filled into a banner's target, which then counts as outside or inside the app; this decides
 * how a tap opens it and whether the picture is cut to a fixed height. Two placeholders show while
 * loading.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import type { MouseEvent } from 'react';
import { Fade, TextLink } from 'morvel-ui';
import { openExternalLink, toOpenableAddress } from '~/core/device/useExternalLink';
import { toOwnPath } from '~/core/router/redirectTarget';
import { fillPathTemplate } from '~/core/widgets/fillPathTemplate';
import { useTranslator } from '~/locales/useTranslator';
import type { useArtistTop } from './useArtistTop';

type ArtistBannerSectionProps = Pick<ReturnType<typeof useArtistTop>['state'], 'loading' | 'banners' | 'currentUser'>;

export function ArtistBannerSection({ loading, banners, currentUser }: ArtistBannerSectionProps) {
  const { t } = useTranslator('artistTop');
  // An empty list still renders while loading, for the sake of the placeholders.
  if (!loading && !banners.length) return null;
  return (
    <Stack spacing={4} sx={{ px: 5 }}>
      {loading && [1, 2].map((place) => <Skeleton key={place} variant="rectangular" height={140} sx={{ borderRadius: 2 }} />)}
      {banners.map((banner, place) => (
        <Fade key={`${place} ${banner.thumbnail?.uri}`}>
          <ArtistBanner banner={banner} uid={currentUser?.uid ?? ''} name={`${t('news')} ${place + 1}`} />
        </Fade>
      ))}
    </Stack>
  );
}

type Banner = ArtistBannerSectionProps['banners'][number];

/** Where a banner leads. What nobody should open, and a banner without a target, is a picture. */
function readTarget({ link }: Banner, uid: string) {
  // A missing or empty template is passed on as it is, without being filled.
  const fill = (template: string | null | undefined) => template && fillPathTemplate(template, { uid });
  const outside = toOpenableAddress(fill(link?.externalUrl));
  // With both addresses given, the outside one wins. If `toOpenableAddress` returns nothing for
  // it, the inner path gets its turn.
  return outside ? { href: outside, isOutside: true } : { href: toOwnPath(fill(link?.innerPath)), isOutside: false };
}

interface ArtistBannerProps {
  banner: Banner;
  uid: string;
  /** Of its link; what the picture says is only to be seen. */
  name: string;
}

function ArtistBanner({ banner, uid, name }: ArtistBannerProps) {
  const { href, isOutside } = readTarget(banner, uid);
  const picture = (
    <Box component="img" src={banner.thumbnail?.mediumUri ?? undefined} alt="" loading="lazy" sx={isOutside ? asItIs : cut} />
  );
  if (!href) return picture;

  function openOutside(event: MouseEvent) {
    // Otherwise the browser would follow the link's `href` as well, and the page would open twice.
    event.preventDefault();
    // TypeScript doesn't carry the check for a missing `href` into this hoisted function, hence
    // the fallback; a rendered link has an address.
    openExternalLink(href ?? '');
  }
  return (
    <TextLink
      href={href}
      aria-label={name}
      sx={{ display: 'block' }}
      {...(isOutside && { component: 'a', target: '_blank', rel: 'noopener noreferrer', onClick: openOutside })}
    >
      {picture}
    </TextLink>
  );
}

const box = { display: 'block', width: '100%', borderRadius: 2, bgcolor: 'grey.100' } as const;
/**
 * As high as the placeholders, so that the page doesn't jump when such banners replace them.
 * `cover` fills the box and trims what sticks out.
 */
const cut = { ...box, height: 140, objectFit: 'cover' } as const;
/** Most are that wide; the page keeps the place until the picture tells. */
const asItIs = { ...box, height: 'auto', aspectRatio: 'auto 5 / 2' } as const;
