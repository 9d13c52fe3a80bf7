/*
 * Lists how a collection's NFTs are sold, their royalty and their chain in a small table, with a
 * note below. The values are read straight from the collection, and nothing here can be edited.
 */
import Stack from '@mui/material/Stack';
import Table from '@mui/material/Table';
import TableBody from '@mui/material/TableBody';
import TableCell from '@mui/material/TableCell';
import TableRow from '@mui/material/TableRow';
import Typography from '@mui/material/Typography';
import { Icons, wholeWords } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleCollection } from './useConsoleCollectionDetail';

/** A collection's NFT settings, which can't be changed once it has been created. */
export function CollectionNftSettings({ nft }: { nft: NonNullable<ConsoleCollection['nft']> }) {
  const { t } = useTranslator('consoleCollectionDetail');
  // Only the first chain is shown. With no chains, `chain` is undefined and the rows below fall
  // back one by one.
  const [chain] = nft.chains ?? [];
  // Each row is a label and its value. The label is also the React key, so two rows mustn't have
  // the same one. A royalty of 10 reads "10%" and a missing one "0%", while a missing chain name
  // leaves its cell empty.
  const rows = [
    [t('howToSell'), nft.salesType && t([nft.salesType], '')],
    [t('royalty'), `${chain?.royalty ?? 0}%`],
    [t('chain'), chain?.chainName],
  ];
  return (
    <Stack component="section" spacing={3} sx={{ px: 5, py: 4, ...wholeWords }}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
        <Icons.Nft filledColor fontSize="small" />
        <Typography variant="h6" component="h3">
          {t('nftSetting')}
        </Typography>
      </Stack>
      <Table size="small">
        <TableBody>
          {rows.map(([label, value]) => (
            <TableRow key={label}>
              <TableCell component="th" scope="row" sx={{ width: 85, px: 0, verticalAlign: 'top', color: 'text.secondary' }}>
                {label}
              </TableCell>
              <TableCell>{value}</TableCell>
            </TableRow>
          ))}
        </TableBody>
      </Table>
      <Typography variant="caption" component="p" sx={{ color: 'text.secondary' }}>
        {t('nftSettingNote')}
      </Typography>
    </Stack>
  );
}
