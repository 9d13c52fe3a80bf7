/*
 * Shows the widgets around lists: endless lists and tables, titled strips, tabs, a bottom sheet,
 * badges, progress bars and loading states. The endless ones draw on useRows, which plays a paged
 * source with a delay and a failure on request; List and Rows spread its paging into the widget
 * under test. Scrolling gives them a small box to scroll in. The rest is static or keeps one piece
 * of state in its own small component.
 */
import Box from '@mui/material/Box';
import FormControlLabel from '@mui/material/FormControlLabel';
import Table from '@mui/material/Table';
import TableCell from '@mui/material/TableCell';
import TableRow from '@mui/material/TableRow';
import Typography from '@mui/material/Typography';
import { Button, Switch } from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import { BottomSheet } from '~/core/widgets/BottomSheet';
import { CountProgressBar } from '~/core/widgets/CountProgressBar';
import { EmptySectionMessage } from '~/core/widgets/EmptySectionMessage';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { InfiniteTableBody } from '~/core/widgets/InfiniteTableBody';
import { Linkify } from '~/core/widgets/Linkify';
import { ListRowSkeleton } from '~/core/widgets/ListRowSkeleton';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { RankingBadge } from '~/core/widgets/RankingBadge';
import { StorageImage } from '~/core/widgets/StorageImage';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import type { CommentBoxFragment } from '~/data/documents/fragments/CommentBox.generated';
import { FeedCommentCard } from '~/features/home/GlobalHome/FeedCommentCard';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';
import { localize, longText } from '../texts';

const pageSize = 10;
/**
 * Not a multiple of the page size, so that the last page is a short one: the count goes 10, 20,
 * 30, 40, 45.
 */
const allRows = 45;

/** A made-up source: half a second for each page, and on request a failure. */
function useRows() {
  // The rows are just the numbers from 1 up to this count, so fetching a page means nothing more
  // than raising it. Each component calling the hook has its own count and its own failure switch.
  const [count, setCount] = useState(pageSize);
  const [fails, setFails] = useState(false);

  async function onFetchMore() {
    await new Promise((done) => setTimeout(done, 500));
    // Reads the switch as it was in the render that made this function, so flipping it during the
    // half second affects only later calls. The error rejects the promise before the count is
    // touched; hasNextPage stays true and the same page can be asked for again.
    if (fails) throw new Error('No next page');
    // Works from the latest count rather than the one seen when the call began, so overlapping
    // calls add up properly. The minimum stops at the end: from 40 a page leads to 45, and a
    // further one stays there.
    setCount((before) => Math.min(before + pageSize, allRows));
  }
  // paging is kept apart from the rest because it is spread into the list as it is. hasNextPage
  // turns false once the count reaches 45.
  return {
    rows: Array.from({ length: count }, (_, index) => index + 1),
    paging: { hasNextPage: count < allRows, onFetchMore },
    failSwitch: (
      <FormControlLabel
        control={<Switch checked={fails} onChange={(_, checked) => setFails(checked)} />}
        label={localize('次のページで失敗', 'Next page fails')}
      />
    ),
  };
}

/**
 * The fixed height with overflow makes this box scroll instead of the page, so several endless
 * lists can be tried side by side without driving one another.
 */
const Scrolling = ({ children }: { children: ReactNode }) => (
  <Box sx={{ height: 320, overflowY: 'auto', border: 1, borderColor: 'grey.100', px: 4 }}>{children}</Box>
);

const Row = ({ number }: { number: number }) => (
  <Box sx={{ p: 4, bgcolor: 'grey.50' }}>{localize(`${number}番目のコメント`, `Comment ${number}`)}</Box>
);

function List({ inverted }: { inverted?: boolean }) {
  const { rows, paging, failSwitch } = useRows();
  return (
    <>
      {failSwitch}
      <Scrolling>
        <InfiniteList inverted={inverted} nodes={rows.map((number) => <Row key={number} number={number} />)} {...paging} />
      </Scrolling>
    </>
  );
}

function Rows() {
  const { rows, paging, failSwitch } = useRows();
  // The table body takes one array of cells per row and wraps it in the component given, here
  // TableRow. The cell keys need to be unique only within their row. Row 3 reads "3" and "300 pt".
  // Adding a column means raising colSpan below too.
  const cells = rows.map((number) => [
    <TableCell key="number">{number}</TableCell>,
    <TableCell key="price">{number * 100} pt</TableCell>,
  ]);
  return (
    <>
      {failSwitch}
      <Scrolling>
        <Table>
          <InfiniteTableBody nodes={cells} component={TableRow} colSpan={2} {...paging} />
        </Table>
      </Scrolling>
    </>
  );
}

/**
 * Used both as the loaded entry and as the LoadingComponent, so the strip keeps its measurements
 * when loading ends.
 */
const Card = () => <Box sx={{ width: 120, height: 80, bgcolor: 'grey.100', borderRadius: 1 }} />;
/**
 * What the three strips have in common. They differ in the rest: five items, the loading flag
 * without items, and an empty list.
 */
const strip = {
  title: localize('新着ポスト', 'New posts'),
  // The key is set here because this function returns the list's element, so the items passed in
  // must be distinct.
  renderItem: (item: number) => <Card key={item} />,
  LoadingComponent: Card,
};

/** The demo's feed has no comments. */
const comment = {
  id: 'comment-1',
  commenter: {
    id: 'fan-1',
    displayName: localize('ファン1', 'Fan 1'),
    formattedAccountId: '@fan-1',
    avatar: { smallUri: picture(56, 56) },
  },
  content: longText,
  formattedCreatedAt: localize('1時間前', 'an hour ago'),
  isLike: true,
  likeCount: 4,
} as CommentBoxFragment;

/**
 * Labels and panels come from the same array, so the selected index fits both. The spread stands
 * last and brings only hiddenLabel.
 */
function Tabs(props: { hiddenLabel?: boolean }) {
  const labels = [localize('ミッション', 'Missions'), localize('キャンペーン', 'Campaigns'), localize('ランキング', 'Ranking')];
  const [value, setValue] = useState(0);
  return (
    <FullWidthTabs labels={labels} value={value} onChange={setValue} {...props}>
      {labels.map((label) => (
        <Typography key={label} sx={{ py: 7, textAlign: 'center' }}>
          {label}
        </Typography>
      ))}
    </FullWidthTabs>
  );
}

/**
 * The starting breakpoint is the same expression, 2 / 3, as the middle entry of the list, so the
 * two numbers are exactly equal; change them together. The eight long paragraphs give the sheet
 * more content than it can show at once.
 */
function Sheet() {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button onClick={() => setOpen(true)}>{localize('シートを開く', 'Open the sheet')}</Button>
      <BottomSheet
        name={localize('シート', 'Sheet')}
        open={open}
        onClose={() => setOpen(false)}
        breakpoints={[0, 2 / 3, 1]}
        initialBreakpoint={2 / 3}
        handle
      >
        <Box sx={{ p: 6, pt: 8 }}>
          {Array.from({ length: 8 }, (_, index) => (
            <p key={index}>{longText}</p>
          ))}
        </Box>
      </BottomSheet>
    </>
  );
}

function Backdrop() {
  const [open, setOpen] = useState(false);
  // Opens the backdrop and closes it by timer, so no click is needed to get rid of it. The 1500 ms
  // are also named in the button's label.
  function show() {
    setOpen(true);
    setTimeout(() => setOpen(false), 1500);
  }
  return (
    <>
      <Button onClick={show}>{localize('1.5秒待つ', 'Wait for 1.5 s')}</Button>
      <LoadingBackdrop open={open} />
    </>
  );
}

/**
 * The values are picked for their edges. The progress bars include 0 of 0, where a plain division
 * would give no number. The badges run from the first ranks to 0 and to six digits, and the sizes
 * may repeat as keys because each mapped array is a scope of its own. The comment card appears
 * with and without a like handler. The English Linkify text has a mail address as well as a web
 * address followed by a comma.
 */
export function Section() {
  return (
    <InApp>
      <Example title="InfiniteList" stacked>
        <List />
      </Example>
      <Example title="InfiniteList, inverted" stacked>
        <List inverted />
      </Example>
      <Example title="InfiniteList, empty" stacked>
        <InfiniteList nodes={[]} emptyMessage={localize('まだ何もありません', 'Nothing here yet')} />
      </Example>
      <Example title="InfiniteTableBody" stacked>
        <Rows />
      </Example>
      <Example title="TitledSectionList" stacked>
        <TitledSectionList {...strip} items={[1, 2, 3, 4, 5]} listHref="/posts" trans={localize('もっと見る', 'More')} />
      </Example>
      <Example title="TitledSectionList, loading" stacked>
        <TitledSectionList {...strip} loading />
      </Example>
      <Example title="TitledSectionList, empty" stacked>
        <TitledSectionList {...strip} items={[]} listHref="/posts" trans={localize('もっと見る', 'More')} />
      </Example>
      <Example title="FeedCommentCard" stacked>
        <FeedCommentCard comment={comment} likeComment={() => {}} />
        <FeedCommentCard comment={comment} fullWidth />
      </Example>
      <Example title="EmptySectionMessage" stacked>
        <EmptySectionMessage title={localize('出品なし', 'Nothing for sale')} description={longText} />
      </Example>
      <Example title="ListRowSkeleton" stacked>
        <ListRowSkeleton />
      </Example>
      <Example title="FullWidthTabs" stacked>
        <Tabs />
      </Example>
      <Example title="FullWidthTabs, hiddenLabel" stacked>
        <Tabs hiddenLabel />
      </Example>
      <Example title="BottomSheet">
        <Sheet />
      </Example>
      <Example title="CountProgressBar" stacked>
        <CountProgressBar itemCount={3} totalCount={10} />
        <CountProgressBar itemCount={10} totalCount={10} successColor="secondary" />
        <CountProgressBar itemCount={0} totalCount={0} />
      </Example>
      <Example title="RankingBadge">
        {[1, 2, 3, 4, 128, 0].map((rank) => (
          <RankingBadge key={rank} rank={rank} />
        ))}
        {['xSmall', 'small', 'medium', 'large'].map((size) => (
          <RankingBadge key={size} rank={1} size={size} />
        ))}
        {['xSmall', 'small', 'medium', 'large'].map((size) => (
          <RankingBadge key={size} rank={123_456} size={size} />
        ))}
      </Example>
      <Example title="StorageImage, LoadingImage">
        <StorageImage src="images/icon.png" width={60} height={60} />
        <LoadingImage />
      </Example>
      <Example title="LoadingBackdrop">
        <Backdrop />
      </Example>
      <Example title="Linkify">
        <Typography>
          <Linkify>
            {localize(
              '詳しくは https://fans.example/news をご覧ください。',
              'Read more at https://fans.example/news, or write to info@fans.example.',
            )}
          </Linkify>
        </Typography>
      </Example>
    </InApp>
  );
}
