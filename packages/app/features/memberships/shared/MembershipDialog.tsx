import { Button, InformationModal } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useRouter } from '~/core/router/useRouter';

interface MembershipDialogProps {
  open: boolean;
  onClose: () => void;
  title: ReactNode;
  content: ReactNode;
  /** On the button to the artist's plans, which does nothing while the artist isn't known. */
  linkText: string;
  artistId: string | null | undefined;
  cancelText: string;
}

/** Says what is for members only, and leads to the artist's plans. */
export function MembershipDialog({ linkText, artistId, ...dialog }: MembershipDialogProps) {
  const { routerPages, generatePath } = useRouter();
  const href = artistId ? generatePath(routerPages.ArtistMembership, { artistId }) : undefined;
  return (
    <InformationModal
      {...dialog}
      buttons={
        <Button size="large" href={href} sx={{ minWidth: 212 }}>
          {linkText}
        </Button>
      }
    />
  );
}
