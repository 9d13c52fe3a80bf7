import { Image } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { MissionSubmitButton } from './MissionSubmitButton';
import { QuizAnswerForm } from './QuizAnswerForm';

interface QuizAnswerSectionProps {
  image: { uri?: string | null } | null | undefined;
  loading: boolean;
  isAnswered: boolean;
  /** Without a question the fan only confirms. */
  noAnswer: boolean;
  /** The mission can only be answered in an area, and the fan is outside. */
  isAway: boolean;
  onSubmitAnswer: (values: { answer?: string | null }) => Promise<unknown>;
}

const formId = 'user-answer-form';

export function QuizAnswerSection(props: QuizAnswerSectionProps) {
  const { image, loading, isAnswered, noAnswer, isAway, onSubmitAnswer } = props;
  const { t } = useTranslator('missionDetail');
  return (
    <>
      {!noAnswer && image?.uri && <Image src={image.uri} style={picture} />}
      <QuizAnswerForm id={formId} noAnswer={noAnswer} hidden={isAnswered} onSubmitAnswer={onSubmitAnswer} />
      {/* Belongs to the form above, so that the Enter key does the same. */}
      <MissionSubmitButton type="submit" form={formId} loading={loading} disabled={isAnswered || isAway}>
        {t(noAnswer ? 'acquire' : 'answer')}
      </MissionSubmitButton>
    </>
  );
}

/** Square until the image has loaded, so that the page doesn't jump for most images. */
const picture = { display: 'block', width: '100%', aspectRatio: 'auto 1 / 1' } as const;
