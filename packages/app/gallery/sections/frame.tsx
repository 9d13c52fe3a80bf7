/*
 * Shows the app's own frame: headers, page layouts, tab bars, the side menu and the login prompt.
 * Everything is rendered beneath InApp, and the parts that call app hooks or hold state are
 * components of their own. Layouts are put in small bordered boxes so that several screens fit on
 * one page. The tab bars take their tabs from the manifests of three tenants, so a change there
 * shows up here.
 */
import Box from '@mui/material/Box';
import { Button, IconButton, TextLink } from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import type { AuthUser } from '~/core/auth/types';
import { AppHeader } from '~/core/frame/AppHeader';
import { ArtistTabBar } from '~/core/frame/ArtistTabBar';
import { BackgroundImageHeader } from '~/core/frame/BackgroundImageHeader';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { GlobalTabBar } from '~/core/frame/GlobalTabBar';
import { LegalFooter } from '~/core/frame/LegalFooter';
import { PageLayout } from '~/core/frame/PageLayout';
import { SideMenu } from '~/core/frame/SideMenu';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useLoginModal } from '~/core/loginPrompt/useLoginModal';
import { useMessage } from '~/core/messages/useMessage';
import { full } from '../../../../tenants/full/manifest';
import { organization } from '../../../../tenants/organization/manifest';
import { velmiranoste } from '../../../../tenants/velmiranoste/manifest';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';
import { localize, longText } from '../texts';

/**
 * Points back to this very section, so following the members' link doesn't lead out of the
 * gallery.
 */
const home = '/gallery.html?section=frame';
const title = localize('公式からの通知', 'Official announcements');

/** A phone's screen in small. */
const Screen = ({ children, height = 320 }: { children: ReactNode; height?: number }) => (
  <Box sx={{ height, border: 1, borderColor: 'grey.100', overflow: 'hidden' }}>{children}</Box>
);

/**
 * The hooks live here rather than in Section because a component's hooks run at its own place in
 * the tree: Section renders InApp and so stands above it, while this one stands beneath.
 */
function LoginPrompt() {
  const { showModal } = useLoginModal();
  // handleLoginModal is called during render, and what it returns becomes the click handler. The
  // like button passes it the action to run, the link passes nothing and leaves the rest to its
  // href. isLoggedIn only chooses the link's wording.
  const { isLoggedIn, handleLoginModal } = useLoginGuard();
  const { showMessage } = useMessage();
  return (
    <>
      <Button onClick={showModal}>{localize('案内を開く', 'Open the prompt')}</Button>
      <Button variant="outlined" onClick={handleLoginModal(() => showMessage(localize('いいねしました', 'Liked')))}>
        {localize('いいね', 'Like')}
      </Button>
      <TextLink href={home} onClick={handleLoginModal()}>
        {isLoggedIn
          ? localize('会員用リンク', 'Link for members')
          : localize('会員用リンク(ログインが必要)', 'Link for members (asks guests to log in)')}
      </TextLink>
    </>
  );
}

/**
 * Builds an artist with just the members the side menu example needs. The number only goes into
 * the id, so 1 gives artist-1; the unread count is 0 unless given.
 */
const artist = (number: number, displayName: string, totalUnreadMentionCount = 0) => ({
  id: `artist-${number}`,
  displayName,
  avatar: { smallUri: picture(80, 80) },
  totalUnreadMentionCount,
});

/**
 * Three awkward cases for a list row: unread mentions, a name too long for a narrow menu, and a
 * name with tags, quotes and an ampersand that has to appear exactly as typed. The first one
 * doubles as the artist of the membership list.
 */
const followed = [
  artist(1, 'Lirel', 3),
  artist(2, localize('とても長い名前のアーティストとその仲間たち', 'An artist and friends with a very long name')),
  artist(3, '<b>"Rosa" & Co</b>'),
];

const fan: AuthUser = {
  uid: 'fan',
  email: 'fan@example.com',
  emailVerified: true,
  displayName: localize('さくら', 'Sakura'),
  avatarUrl: picture(80, 80),
  phoneNumber: null,
  introduction: '',
  scope: {},
  roles: [],
};

/**
 * The fan and the artist are the same account; only the isArtist flag sets them apart. The names
 * must differ, since SideMenus uses them both as keys and to tell which menu is open.
 */
const users = [
  { name: localize('ゲスト', 'Guest'), currentUser: null },
  { name: localize('ファン', 'Fan'), currentUser: fan },
  { name: localize('アーティスト', 'Artist'), currentUser: fan, isArtist: true },
];

function SideMenus() {
  // One name for all three menus instead of three flags, so at most one is open. After a click on
  // Fan the comparison is true for that menu alone, and closing resets the state to undefined,
  // which matches no name.
  const [open, setOpen] = useState<string>();
  // For the guest currentUser is null, and the && passes that null on as both artist lists instead
  // of building them.
  return users.map(({ name, currentUser, isArtist }) => (
    <Box key={name}>
      <Button variant="outlined" onClick={() => setOpen(name)}>
        {name}
      </Button>
      <SideMenu
        open={open === name}
        onClose={() => setOpen(undefined)}
        currentUser={currentUser}
        isArtist={isArtist}
        followArtists={currentUser && { edges: followed.map((each) => ({ node: { artist: each } })) }}
        memberArtists={currentUser && [{ artist: followed[0] }]}
      />
    </Box>
  ));
}

/**
 * Created once and used by both layouts; React elements aren't changed after creation, so sharing
 * them is fine. The index will do as key because the list is fixed.
 */
const paragraphs = Array.from({ length: 6 }, (_, index) => <p key={index}>{longText}</p>);

/**
 * A manifest may lack its tabs, hence the empty list after ??. The two failure examples get a box
 * of 400 instead of the default 320.
 */
export function Section() {
  return (
    <InApp>
      <Example title="AppHeader" stacked>
        <AppHeader back title={title} right={<IconButton.Setting />} />
        <AppHeader back type="modal" leftTitle title={longText} />
        <AppHeader back color="primary.main" title={title} />
      </Example>
      <Example title="BaseLayout" stacked>
        <Screen>
          <BaseLayout isFullScreen margin header={{ back: true, title }}>
            {paragraphs}
          </BaseLayout>
        </Screen>
      </Example>
      <Example title="BaseLayout, nothing found" stacked>
        <Screen height={400}>
          <BaseLayout isFullScreen header={{ back: true }} failure="notFound" />
        </Screen>
      </Example>
      <Example title="BaseLayout, couldn't be loaded" stacked>
        <Screen height={400}>
          <BaseLayout isFullScreen header={{ back: true }} failure="failed" />
        </Screen>
      </Example>
      <Example title="PageLayout" stacked>
        <Screen>
          <PageLayout margin header={{ back: true, title }}>
            {paragraphs}
          </PageLayout>
        </Screen>
      </Example>
      <Example title="LegalFooter" stacked>
        <LegalFooter />
      </Example>
      <Example title="BackgroundImageHeader" stacked>
        <BackgroundImageHeader imageUri={picture(600, 400)} gradationMask>
          <Box sx={{ position: 'relative', p: 5 }}>{title}</Box>
        </BackgroundImageHeader>
      </Example>
      <Example title="ArtistBottomNavigation" stacked>
        {[velmiranoste, full, organization].map(({ custom }, index) => (
          <Box key={index} sx={{ mt: 3 }}>
            <ArtistTabBar shown={custom.artistTabs ?? []} />
          </Box>
        ))}
      </Example>
      <Example title="ArtistBottomNavigation, live" stacked>
        <ArtistTabBar shown={velmiranoste.custom.artistTabs ?? []} isLive />
      </Example>
      <Example title="GlobalBottomNavigation" stacked>
        <GlobalTabBar shown={organization.custom.globalTabs ?? []} />
      </Example>
      <Example title="SideMenu">
        <SideMenus />
      </Example>
      <Example title="LoginModal, useLoginGuard">
        <LoginPrompt />
      </Example>
    </InApp>
  );
}
