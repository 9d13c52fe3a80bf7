/*
 * Stands in for a notification row while it loads: two lines of text and a short one for the date.
 */
import ListItem from '@mui/material/ListItem';
import { SkeletonText } from 'morvel-ui';

export const NotificationListItemSkeleton = () => (
  <ListItem component="div" divider sx={{ display: 'block', px: 6 }}>
    <SkeletonText numberOfLine={2} lastWidth="75%" variant="body2" />
    <SkeletonText width="25%" variant="subtitle2" />
  </ListItem>
);
