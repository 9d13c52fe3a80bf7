/*
 * Shows a centred row of links to the build's legal documents, which wraps in a narrow column.
 */
import Stack from '@mui/material/Stack';
import { TextLink } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

/**
 * Each name is at once the key of the document's URL, of its translated label and of its list
 * item, so a new one needs an entry in both the URLs and the translations.
 */
const documents = ['termsOfService', 'privacyPolicy', 'companyProfile'] as const;

/**
 * The larger padding applies only where the footer directly follows a `div` that contains a
 * floating button.
 */
const footerStyle = {
  alignItems: 'center',
  pt: 7,
  pb: 6,
  // Scrolled to its end, the page shows the links above a button that floats there.
  'div:has(.MuiFab-root) + &': { pb: '96px' },
} as const;

export function LegalFooter() {
  const { t } = useTranslator();

  return (
    <Stack component="footer" sx={footerStyle}>
      <Stack direction="row" sx={{ flexWrap: 'wrap', justifyContent: 'center', columnGap: 5 }}>
        {documents.map((document) => (
          <TextLink
            key={document}
            component="a"
            href={EnvironmentConfig.legalDocumentUrls[document]}
            variant="caption"
            color="textSecondary"
          >
            {t(document)}
          </TextLink>
        ))}
      </Stack>
    </Stack>
  );
}
