import { Button } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { ContentContainer } from '~/core/frame/ContentContainer';

export function SubmitButton(props: ComponentProps<typeof Button>) {
  return (
    <ContentContainer sx={{ textAlign: 'center', py: 5 }}>
      <Button type="submit" size="large" sx={{ width: 244 }} {...props} />
    </ContentContainer>
  );
}
