import type { ReactNode } from 'react';
import { Button, InformationModal } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';

interface MembershipDialogProps {
  open: boolean;
  onClose: () => void;
  title: ReactNode;
  content: ReactNode;
  /** Leads to where one becomes a member; dead while nobody knows of whom. */
  way: string;
  artistId: string | null | undefined;
  cancelText: string;
}

/** Says what is only for members, and where one becomes one. */
export function MembershipDialog({ way, artistId, ...dialog }: MembershipDialogProps) {
  const { routerPages, generatePath } = useRouter();
  const href = artistId ? generatePath(routerPages.ArtistMembership, { artistId }) : undefined;
  return (
    <InformationModal
      {...dialog}
      buttons={
        <Button size="large" href={href} sx={{ minWidth: 212 }}>
          {way}
        </Button>
      }
    />
  );
}
