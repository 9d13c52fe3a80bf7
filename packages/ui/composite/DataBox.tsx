/*
 * Lists titled figures in a box: an optional main one in larger type, then any others. Both kinds
 * go through the same row component, which puts the value under its title on narrow screens and at
 * the opposite edge from `md` up.
 */
import Box from '@mui/material/Box';
import Typography, { type TypographyProps } from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { Container } from '../data-display/Layout';

interface Figure {
  title: ReactNode;
  value: ReactNode;
}

interface DataBoxProps {
  main?: Figure;
  subs?: Figure[];
}

export function DataBox({ main, subs = [] }: DataBoxProps) {
  return (
    <Container sx={{ bgcolor: 'background.paper', borderRadius: 3 }}>
      {main && <Row {...main} variants={['h3', 'h2']} titleGap={3} gap={{ xs: 4, md: 3 }} />}
      {subs.map((sub, index) => (
        <Row key={index} {...sub} variants={['body2', 'subtitle1']} gap={{ xs: 3, md: 0 }} />
      ))}
    </Container>
  );
}

interface RowProps extends Figure {
  variants: [title: TypographyProps['variant'], value: TypographyProps['variant']];
  /**
   * Counts only while title and value are stacked: the main figure has 3 spacing units between
   * them there, and 0 from `md` up.
   */
  titleGap?: number;
  /**
   * The margin below the row, which the last row keeps too.
   */
  gap: { xs: number; md: number };
}

function Row({ title, value, variants, titleGap = 0, gap }: RowProps) {
  return (
    <Box
      sx={{
        display: 'flex',
        flexDirection: { xs: 'column', md: 'row' },
        alignItems: { xs: 'flex-start', md: 'center' },
        justifyContent: 'space-between',
        mb: gap,
      }}
    >
      <Typography variant={variants[0]} component="div" sx={{ mb: { xs: titleGap, md: 0 } }}>
        {title}
      </Typography>
      <Typography variant={variants[1]} component="div">
        {value}
      </Typography>
    </Box>
  );
}
