/*
 * Lets the artist choose whom a post is for: everybody, all members or the members on one plan.
 * The chosen value is a MembershipAccessPermission, so a plan's entry carries its planId.
 */
import Typography from '@mui/material/Typography';
import { Select } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { AudiencePlan, MembershipAccessPermission } from './audience';

interface PostAudienceSelectProps {
  value: MembershipAccessPermission;
  onChange: (audience: MembershipAccessPermission) => void;
  plans: readonly AudiencePlan[];
  error?: { message?: string };
}

/**
 * An error replaces the hint publicWords, which otherwise shows for every value but allUser. The
 * value is empty when a stored post's plan no longer exists; it then matches no entry.
 */
export function PostAudienceSelect({ value, onChange, plans, error }: PostAudienceSelectProps) {
  const { t } = useTranslator('consolePostCreate');
  const title = t('membershipAccessPermission');
  return (
    <div>
      <Typography variant="h5" component="h2" sx={{ pb: 3 }}>
        {title}
      </Typography>
      <Select
        aria-label={title}
        placeholder={title}
        listItems={[
          { value: 'allUser', label: t('allUser') },
          { value: 'allMember', label: t('allMember') },
          ...plans.map(({ planId, title: label }) => ({ value: planId, label: label ?? '' })),
        ]}
        value={value}
        onChange={onChange}
        error={!!error}
        helperText={error?.message ?? (value !== 'allUser' && t('publicWords'))}
        formControlProps={{ fullWidth: true }}
      />
    </div>
  );
}
