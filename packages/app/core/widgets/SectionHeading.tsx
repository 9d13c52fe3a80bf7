import Stack from '@mui/material/Stack';
import Typography, { type TypographyProps } from '@mui/material/Typography';
import { TextLink, type TextLinkProps } from 'morvel-ui';
import { type ReactNode, useId } from 'react';

export interface SectionHeadingProps {
  title?: ReactNode;
  titleTypographyProps?: TypographyProps;
  /** Of the full list; without one there is no link to it. */
  listHref?: string;
  /** Text of the link to the full list. */
  trans?: ReactNode;
  transTypographyProps?: TextLinkProps;
}

/** The title of a part of a page, with a link to the full list. */
export function SectionHeading({ title, titleTypographyProps, listHref, trans, transTypographyProps }: SectionHeadingProps) {
  const titleId = useId();
  const linkId = useId();
  return (
    <Stack direction="row" sx={{ alignItems: 'baseline', justifyContent: 'space-between', gap: 4, px: 5, mb: 4 }}>
      <Typography id={titleId} variant="h3" component="h2" {...titleTypographyProps}>
        {title}
      </Typography>
      {listHref && (
        <TextLink
          id={linkId}
          // Each section of a page has such a link, and all say the same.
          aria-labelledby={`${titleId} ${linkId}`}
          href={listHref}
          variant="h5"
          color="primary"
          underline="none"
          {...transTypographyProps}
          sx={[{ flexShrink: 0 }, transTypographyProps?.sx ?? []].flat()}
        >
          {trans}
        </TextLink>
      )}
    </Stack>
  );
}
