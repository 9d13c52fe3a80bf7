/*
 * Draws a card with an icon, a title, a text and, if there are any, links below. Both the warnings
 * and the alternatives on the deactivation page use it.
 */
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { type Icons, TextLink } from 'morvel-ui';

interface DeactivationInfoCardProps {
  /**
   * 'error' turns the icon and the title red; the description keeps its colour.
   */
  type?: 'info' | 'error';
  Icon: typeof Icons.Error;
  title: string;
  description: string;
  /**
   * `href` is the key of each link, so the actions of one card need different targets.
   */
  actions?: { children: string; href: string }[];
}

export function DeactivationInfoCard({ type = 'info', Icon, title, description, actions = [] }: DeactivationInfoCardProps) {
  // Set on the row that holds icon and title, which both inherit it.
  const color = type === 'error' ? 'error.main' : 'grey.600';
  return (
    <Card elevation={0} sx={{ mb: 4, p: 5, borderRadius: 2, bgcolor: 'grey.50' }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 3, color }}>
        <Icon fontSize="small" color="inherit" />
        <Typography variant="subtitle1" component="h3" color="inherit">
          {title}
        </Typography>
      </Stack>
      <Typography variant="caption" component="p" sx={{ pt: 2 }}>
        {description}
      </Typography>
      {actions.length > 0 && (
        <Stack direction="row" sx={{ flexWrap: 'wrap', columnGap: 6, rowGap: 3, pt: 3 }}>
          {actions.map(({ children, href }) => (
            <TextLink key={href} variant="caption" color="primary.main" href={href}>
              {children}
            </TextLink>
          ))}
        </Stack>
      )}
    </Card>
  );
}
