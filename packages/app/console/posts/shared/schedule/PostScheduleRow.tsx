import { Button, Icons, wholeWords } from 'morvel-ui';
import { useState } from 'react';
import { DateUtil } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';
import { FieldErrorText } from '../../../shell/FieldErrorText';
import { PostScheduleDialog } from './PostScheduleDialog';

interface PostScheduleRowProps {
  /** In milliseconds; null publishes the post at once. */
  value: number | null;
  onChange: (moment: number | null) => void;
  /** Offers to remove the time, so that the post is published at once. */
  isRemovable?: boolean;
  error?: { message?: string };
}

/** Shows when a post will be published. A tap opens the dialog that changes it. */
export function PostScheduleRow({ value, onChange, isRemovable, error }: PostScheduleRowProps) {
  const { t } = useTranslator('consolePostCreate');
  const [choosing, setChoosing] = useState(false);
  return (
    <div>
      <Button
        variant="text"
        color="primary"
        startIcon={<Icons.Calendar color="primary" />}
        aria-haspopup="dialog"
        onClick={() => setChoosing(true)}
        sx={row}
      >
        {value ? t('postPostedOn', { date: DateUtil.formatMoment(value) }) : t('postDateTime')}
      </Button>
      <FieldErrorText error={error} />
      <PostScheduleDialog
        open={choosing}
        onClose={() => setChoosing(false)}
        value={value}
        onSet={onChange}
        isRemovable={isRemovable}
      />
    </div>
  );
}

const row = {
  ...wholeWords,
  maxWidth: '100%',
  px: 0,
  textAlign: 'left',
  whiteSpace: 'pre-line',
  '& .MuiButton-startIcon': { ml: 0 },
} as const;
