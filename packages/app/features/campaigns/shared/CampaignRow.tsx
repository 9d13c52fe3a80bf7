/*
 * Draws a campaign as a linked row with its thumbnail and one of two texts: the standing if the
 * campaign has a `myRank`, otherwise its title. The link and the `onClick` callback are the same
 * for both.
 */
import Avatar from '@mui/material/Avatar';
import ListItemButton from '@mui/material/ListItemButton';
import Typography from '@mui/material/Typography';
import { useRouter } from '~/core/router/useRouter';
import type { EntryCampaignRankingConnectionFragment } from '~/data/documents/fragments/EntryCampaignRankingConnection.generated';
import type { CampaignBoxFragment } from './CampaignBox.generated';
import { CampaignStanding } from './CampaignStanding';

interface CampaignRowProps {
  /** One in which the fan takes part shows where they stand. */
  campaign: CampaignBoxFragment | EntryCampaignRankingConnectionFragment;
  /** Runs with the tap that leads to the campaign. */
  onClick?: () => void;
}

/** A list row that links to a campaign. */
export function CampaignRow({ campaign, onClick }: CampaignRowProps) {
  const { routerPages, generatePath } = useRouter();
  // The `in` check is needed because `myRank` is not a field of both types in the union. A missing
  // field and a null one both lead to the title.
  const standing = 'myRank' in campaign ? campaign.myRank : undefined;
  const title = 'title' in campaign ? campaign.title : '';
  // An empty `smallUri` becomes undefined, so the avatar gets no `src` at all. The alternative
  // text follows the form of the row: the participant's name beside a standing, else the title.
  return (
    <ListItemButton
      href={generatePath(routerPages.CampaignDetail, { campaignId: campaign.id })}
      onClick={onClick}
      sx={{ gap: 4, px: 5, py: 3 }}
    >
      <Avatar
        variant="square"
        src={campaign.thumbnail?.smallUri || undefined}
        alt={standing ? (standing.displayName ?? '') : title}
        sx={{ flex: 'none', width: 100, height: 64 }}
      />
      {standing ? (
        <CampaignStanding {...standing} />
      ) : (
        <Typography variant="h5" component="span" sx={{ minWidth: 0 }}>
          {title}
        </Typography>
      )}
    </ListItemButton>
  );
}
