/*
 * Plays and shows media items by querying each one by id and handing its resource to a player or
 * modal. Players loads four items up front for the inline players and holds everything back until
 * all four resources exist. The full-screen examples query their own item, so a missing one
 * affects just its own button.
 */
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { ItemAudioModal } from '~/core/media/ItemAudioModal';
import { ItemVideoModal } from '~/core/media/ItemVideoModal';
import { ItemViewer } from '~/core/media/ItemViewer';
import { PDFViewerModal } from '~/core/media/PDFViewerModal';
import { ProfileSoundPlayer } from '~/core/media/ProfileSoundPlayer';
import { SoundButton } from '~/core/media/SoundButton';
import { SoundPlayer } from '~/core/media/SoundPlayer';
import { WallpaperVideo } from '~/core/media/WallpaperVideo';
import { useQuery } from '~/data/client/useQuery';
import { PortfolioDocument } from '~/features/items/shared/ownedItem/portfolio.generated';
import { Example } from '../Example';
import { InApp } from '../InApp';

/**
 * Gives undefined while the query has no data and also when the portfolio or its item is absent,
 * so callers treat both cases alike.
 */
const useItem = (id: string) => useQuery(PortfolioDocument, { variables: { id } }).data?.portfolio?.item;

/**
 * Derived from the query's result, so the modal wrappers follow the document when its fields
 * change.
 */
type Item = NonNullable<ReturnType<typeof useItem>>;

/**
 * Each entry accepts item, open and onClose, which lets Opened render any of them in the same way.
 */
const modals = {
  audio: ItemAudioModal,
  video: ItemVideoModal,
  // Turns the item into the address this modal expects; an item without a resource gives an empty
  // string.
  magazine: ({ item, ...rest }: { item: Item; open: boolean; onClose: () => void }) => (
    <PDFViewerModal resourceUrl={item.resource?.uri ?? ''} {...rest} />
  ),
  viewer: ({ item, ...rest }: { item: Item; open: boolean; onClose: () => void }) => (
    <ItemViewer resource={item.resource} {...rest} />
  ),
};

/**
 * The button stays disabled until the item arrives. From then on the modal remains mounted and
 * only its open flag changes.
 */
function Opened({ id, by }: { id: string; by: keyof typeof modals }) {
  const item = useItem(id);
  const [open, setOpen] = useState(false);
  // The capital letter matters: JSX takes a lower-case name for an HTML element.
  const Modal = modals[by];
  return (
    <>
      <Button color="secondary" disabled={!item} onClick={() => setOpen(true)}>
        {id}, {by}
      </Button>
      {item && <Modal item={item} open={open} onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * The four hooks run before the early return, because React needs the same hooks in the same order
 * on each render.
 */
function Players() {
  const avatar = useItem('i-avatar')?.avatarResources?.voiceResource;
  const wallpaper = useItem('i-wallpaper')?.wallpaperResources?.audioResource;
  const song = useItem('i-audio-drm')?.resource;
  const film = useItem('i-video-drm')?.resource;
  // Also shown for a moment while the queries load, since a pending item is undefined too. Past
  // this line TypeScript knows that all four resources exist.
  if (!avatar || !wallpaper || !song || !film) return <Typography>Sign in as rich@example.com to hear and see these.</Typography>;

  return (
    <>
      <Example title="Sounds, films and magazines in full screen">
        <Opened id="i-audio" by="audio" />
        <Opened id="i-audio-drm" by="audio" />
        <Opened id="i-audio-gone" by="audio" />
        <Opened id="i-video" by="video" />
        <Opened id="i-video-drm" by="video" />
        <Opened id="i-video-none" by="video" />
        <Opened id="i-magazine" by="magazine" />
        <Opened id="i-magazine-one" by="magazine" />
        <Opened id="i-magazine-broken" by="magazine" />
        <Opened id="i-video-drm" by="viewer" />
      </Example>
      <Example title="SoundButton, plain and encrypted">
        <SoundButton resource={avatar} />
        <SoundButton resource={song} bgcolor="primary.main" color="white" />
      </Example>
      <Example title="SoundPlayer, also without its file">
        <SoundPlayer uri={wallpaper.uri ?? ''} autoplay={false} />
        <SoundPlayer uri="/storage/media/missing.mp3" autoplay={false} />
      </Example>
      <Example title="ProfileSoundPlayer">
        <ProfileSoundPlayer
          resources={[
            { label: 'Wallpaper', resource: wallpaper },
            { label: 'Avatar', resource: avatar },
            { label: 'Encrypted', resource: song },
          ]}
        />
      </Example>
      <Example title="WallpaperVideo" stacked>
        <WallpaperVideo resource={film} width={180} />
      </Example>
    </>
  );
}

export const Section = () => (
  <InApp>
    <Players />
  </InApp>
);
