/*
 * Shows the artist's name, profile text, social media buttons and a list of further links in a
 * modal card. URLs from the profile pass through `toOpenableUrl` before they are rendered. One
 * that fails has a different effect in each place: in the list its entry is left out, in the row
 * of services its button stays but is disabled. The caller owns the open state and the share
 * action.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Divider, IconButton, ModalCard, SNSIconButton } from 'morvel-ui';
import { toExternalLink, toOpenableUrl } from '~/core/links/useExternalLink';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import type { useArtistTop } from './useArtistTop';

interface ArtistProfileDialogProps extends Pick<ReturnType<typeof useArtistTop>['state'], 'profile'> {
  open: boolean;
  onClose: () => void;
  displayName: string;
  onClickShare: () => unknown;
}

const { Instagram, Twitter, Tiktok, Facebook, Youtube, Share } = SNSIconButton;
/**
 * Each name is both the key into `profile.sns` and the React key, so it must match the field's
 * name. The order here is the order on screen.
 */
const services = [
  ['instagram', Instagram],
  ['twitter', Twitter],
  ['tiktok', Tiktok],
  ['facebook', Facebook],
  ['youtube', Youtube],
] as const;

/**
 * A disabled button keeps its place in the row and is dimmed, so the row looks alike for all
 * artists.
 */
const serviceIcon = { svg: { fontSize: 40 }, '&.Mui-disabled': { opacity: 0.3 } };

/** The artist's whole profile text, with links to their social media and other pages. */
export function ArtistProfileDialog({ open, onClose, displayName, profile, onClickShare }: ArtistProfileDialogProps) {
  // Returning an empty array drops an entry, and returning an object keeps it. Of three links, one
  // without `content` and one with a URL that can't be opened, a single row is left; with none
  // left, the list isn't rendered at all.
  const links = (profile?.textLink ?? []).flatMap(({ content, uri }) => {
    const href = toOpenableUrl(uri);
    return content && href ? { content, href } : [];
  });
  // The title sits in the middle one of three columns. The empty first column is as wide as the
  // one for the close button, which keeps the title centred. Without a profile, the share button
  // is alone in its row and is centred, too.
  return (
    <ModalCard open={open} onClose={onClose} aria-label={displayName} cardSx={{ width: 'min(100% - 40px, 480px)', p: 5 }}>
      <Stack spacing={5}>
        <Box sx={{ display: 'grid', gridTemplateColumns: '32px minmax(0, 1fr) 32px', alignItems: 'center' }}>
          <Typography variant="h6" component="h2" sx={{ gridColumn: 2, textAlign: 'center' }}>
            {displayName}
          </Typography>
          <IconButton.Close size="small" onClick={onClose} />
        </Box>
        {profile?.profileText && (
          <Typography variant="body2" sx={{ whiteSpace: 'pre-line' }}>
            {profile.profileText}
          </Typography>
        )}
        <Stack direction="row" sx={{ justifyContent: profile ? 'space-between' : 'center' }}>
          {/* Guests don't get the profile. */}
          {profile &&
            services.map(([name, ServiceButton]) => (
              <ServiceButton key={name} {...toLink(profile.sns?.[name])} sx={serviceIcon} />
            ))}
          <Share onClick={onClickShare} sx={serviceIcon} />
        </Stack>
        {links.length > 0 && (
          <Box component="ul" sx={{ m: 0, p: 0, listStyle: 'none' }}>
            {links.map(({ content, href }) => (
              <li key={`${content} ${href}`}>
                <Divider sx={{ borderColor: 'grey.200' }} />
                <ExternalLink href={href} variant="body2" color="textPrimary" underline="none" sx={{ display: 'block', py: 4 }}>
                  {content}
                </ExternalLink>
              </li>
            ))}
          </Box>
        )}
      </Stack>
    </ModalCard>
  );
}

/** Artists type these URLs themselves. Without one that is safe to open, the button is disabled. */
function toLink(url: string | null | undefined) {
  const href = toOpenableUrl(url);
  // Both results are spread into the button as props. `href` is a mere placeholder in the disabled
  // case.
  return href ? toExternalLink(href) : { component: 'a' as const, href: '#', disabled: true };
}
