/*
 * Draws one page of the tutorial: image, title, caption, progress dots and a button to go on, with
 * a skip button laid over the image. It keeps no state: the parent owns the current step, passes
 * it in, and changes it in response to onNextStep and onSkip.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, EvenLines, Fade, wholeWords } from 'morvel-ui';
import { styleMixins } from '~/core/theme/styleMixins';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';

interface TutorialStepProps {
  image: { uri: string };
  title: string;
  caption: string;
  /**
   * Counted from zero: with a stepLength of 3 the steps are 0, 1 and 2, and at 2 the button reads
   * tutorialStart instead of tutorialNext.
   */
  currentStep: number;
  stepLength: number;
  /**
   * Also called from the last step, so the parent has to end the tutorial there rather than just
   * count up.
   */
  onNextStep: () => void;
  onSkip: () => void;
}

/** Height to width of the images. */
const ratio = 1170 / 1125;

export function TutorialStep(props: TutorialStepProps) {
  const { image, title, caption, currentStep, stepLength, onNextStep, onSkip } = props;
  const { t } = useTranslator();

  // The image's height is the smallest of three limits. With a ratio of 1.04, a window 375px wide
  // gives 390px, and from a width of 600px on it stays at 624px. The window's height caps it too:
  // 667px leaves 367px, and 500px would leave 200px, so the floor of 240px applies. `objectFit:
  // 'cover'` then crops the image instead of distorting it. The dots only repeat visually where
  // the user is, and are hidden from screen readers.
  return (
    <Box component="section" sx={{ position: 'relative' }}>
      <Button
        variant="text"
        onClick={onSkip}
        // The image below it may be of any colour.
        sx={{
          position: 'absolute',
          top: 8,
          right: 8,
          zIndex: 1,
          typography: 'h6',
          color: 'common.white',
          textShadow: '0 0 4px rgba(0, 0, 0, 0.8)',
        }}
      >
        {t('tutorialSkip')}
      </Button>
      <Stack sx={{ alignItems: 'center', minHeight: '100vh', pb: 6, boxSizing: 'border-box' }}>
        {/* On a low screen the image shrinks, so that the button stays in view. */}
        <Fade
          sx={{
            width: '100%',
            height: `min(100vw * ${ratio}, 600px * ${ratio})`,
            maxHeight: 'max(240px, 100vh - 300px)',
            mask: 'linear-gradient(black 70%, transparent)',
          }}
        >
          <StorageImage src={image.uri} style={{ display: 'block', width: '100%', height: '100%', objectFit: 'cover' }} />
        </Fade>
        <Box sx={[{ px: 7, pt: 5, textAlign: 'center' }, styleMixins.extraExtraSmallMedia({ px: 5 })]}>
          <Typography variant="h2" component="h1">
            <EvenLines text={title} />
          </Typography>
          <Typography variant="body2" sx={{ pt: 4, color: 'text.secondary', ...wholeWords }}>
            {caption}
          </Typography>
        </Box>
        <Stack direction="row" sx={{ gap: 3, py: 5, mt: 'auto' }} aria-hidden>
          {Array.from({ length: stepLength }, (_, step) => (
            <Box
              key={step}
              sx={{ width: 8, height: 8, borderRadius: '50%', bgcolor: step === currentStep ? 'primary.main' : 'grey.200' }}
            />
          ))}
        </Stack>
        <Button size="large" sx={{ minWidth: 244 }} onClick={onNextStep}>
          {t(currentStep === stepLength - 1 ? 'tutorialStart' : 'tutorialNext')}
        </Button>
      </Stack>
    </Box>
  );
}
