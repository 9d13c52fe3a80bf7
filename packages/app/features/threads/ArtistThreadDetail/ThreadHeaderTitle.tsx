import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';

/** The thread's name, a button that opens its details. */
export const ThreadHeaderTitle = ({ name, onClick }: { name: string; onClick: () => void }) => (
  <Typography variant="h5" component="h1" sx={{ display: 'flex', justifyContent: 'center' }}>
    <ButtonBase
      aria-haspopup="dialog"
      onClick={onClick}
      sx={{ gap: 1, minWidth: 0, minHeight: 40, borderRadius: 1, font: 'inherit' }}
    >
      <Typography component="span" variant="inherit" noWrap>
        {name}
      </Typography>
      <Icons.Info color="inherit" sx={{ flexShrink: 0, fontSize: 16 }} />
    </ButtonBase>
  </Typography>
);
