/*
 * Lays out the menu parts with varied content: rows, drawers, tag strips, links and a profile
 * header. The same rows appear on the page and inside each drawer, so a change to them shows in
 * both settings. Drawers and tag strips keep their own state, and nothing is shared between the
 * examples except the constants.
 */
import List from '@mui/material/List';
import { Button, Icons, MenuDrawer, MenuHeader, MenuListItem, MenuProfile, ScrollTag, Switch, TextLink } from 'morvel-ui';
import { useState } from 'react';
import { Example } from '../Example';
import { picture } from '../pictures';
import { localize, longText, longWord } from '../texts';

/**
 * Leads back to this section, so following a row or link that uses it keeps the reader here.
 */
const address = '/gallery.html?section=menus';
/**
 * Worked out once when the module loads, unlike the labels inside the components, which call
 * localize on each render.
 */
const settings = localize('設定', 'Settings');
const signOut = localize('ログアウト', 'Sign out');
const categories = [
  { value: 'all', label: localize('すべて', 'All') },
  { value: 'mine', label: localize('投稿した', 'Posted by me') },
  { value: 'commented', label: localize('コメントした', 'Commented on') },
  { value: 'news', label: localize('お知らせ', 'News') },
  { value: 'questions', label: localize('質問', 'Questions') },
  { value: 'chat', label: localize('雑談', 'Small talk') },
];
/**
 * Values stay numbers and only the labels are strings, so this list tries ScrollTag with numeric
 * values: 100 becomes the value 100 with the label '100'.
 */
const points = [100, 200, 500, 1000].map((value) => ({ value, label: `${value}` }));

/**
 * Value is inferred from the tags, so the list, the initial choice and the click handler must
 * agree on strings or on numbers. Without initial the value starts undefined, and no tag matches
 * it until one is clicked.
 */
function Tags<Value extends string | number>({ tags, initial }: { tags: { value: Value; label: string }[]; initial?: Value }) {
  const [value, setValue] = useState(initial);
  return <ScrollTag tags={tags} value={value} onClick={setValue} />;
}

/**
 * Covers the ways a row can act: a link by href, a plain anchor that opens a new tab, a click
 * handler, and a disabled row with neither. Handlers that return undefined do nothing on purpose,
 * so a click changes no state. The switch gets an aria-label because its input has no label of its
 * own, and the last two rows try long text and a long word.
 */
function Rows() {
  return (
    <List>
      <MenuListItem title={settings} icon={<Icons.Setting />} href={address} divider />
      <MenuListItem title={signOut} icon={<Icons.Logout />} onClick={() => undefined} divider />
      <MenuListItem title={settings} subTitle={localize('アカウント', 'Account')} icon={<Icons.Key />} href={address} divider />
      <MenuListItem title={localize('ヘルプ', 'Help')} icon={<Icons.Help />} component="a" href="/" target="_blank" divider />
      <MenuListItem title="twitter" icon={<Icons.Twitter />} secondaryAction="@fan" onClick={() => undefined} divider />
      <MenuListItem
        title={localize('お知らせを受け取る', 'Receive news')}
        href={address}
        secondaryAction={<Switch slotProps={{ input: { 'aria-label': localize('お知らせ', 'News') } }} />}
        divider
      />
      <MenuListItem title={settings} icon={<Icons.Setting />} disabled divider />
      <MenuListItem
        title={localize('アカウントを削除', 'Delete the account')}
        primaryTypographyProps={{ variant: 'h6', color: 'error.main' }}
        px={5}
        sx={{ minHeight: { xs: 52, md: 52 } }}
        onClick={() => undefined}
        divider
      />
      <MenuListItem title={longText} icon={<Icons.Info />} href={address} secondaryAction="@fan" divider />
      <MenuListItem title={longWord} icon={<Icons.Info />} href={address} divider />
    </List>
  );
}

/**
 * Each drawer holds its own open flag, so the two anchors work independently. Only MenuDrawer
 * receives onClose; clicking a row with an empty handler leaves the drawer open.
 */
function Drawer({ anchor }: { anchor: 'left' | 'bottom' }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button variant="outlined" onClick={() => setOpen(true)}>
        {anchor}
      </Button>
      <MenuDrawer anchor={anchor} open={open} onClose={() => setOpen(false)}>
        <MenuHeader>{settings}</MenuHeader>
        <Rows />
      </MenuDrawer>
    </>
  );
}

export function Section() {
  return (
    <>
      <Example title="MenuListItem" stacked>
        <Rows />
      </Example>
      <Example title="MenuDrawer">
        <Drawer anchor="left" />
        <Drawer anchor="bottom" />
      </Example>
      <Example title="ScrollTag" stacked>
        <Tags tags={categories} initial="all" />
        <Tags tags={points} />
      </Example>
      <Example title="TextLink">
        <TextLink href={address} variant="body2" color="primary">
          {localize('すべて見る', 'See all')}
        </TextLink>
        <TextLink component="a" href="/" target="_blank" rel="noopener noreferrer" variant="caption" color="primary">
          {localize('利用規約', 'Terms of service')}
        </TextLink>
      </Example>
      <Example title="MenuHeader and MenuProfile" stacked>
        <MenuHeader>{settings}</MenuHeader>
        <MenuProfile
          avatarUrl={picture(40, 40)}
          text={localize('やまだ はなこ\nファン歴3年', 'Hanako Yamada\nFan for three years')}
          divider
        />
      </Example>
    </>
  );
}
