import { Layout } from 'morvel-ui';
import { type ComponentProps, useId } from 'react';
import { BottomBarButton } from './BottomBarButton';
import { ConsoleForm } from './ConsoleForm';

interface EditFormProps extends ComponentProps<typeof ConsoleForm> {
  /** The text of its button. */
  action: string;
  saving: boolean;
  disabled: boolean;
}

/** A long form, whose button stays in view below the page. */
export function EditForm({ action, saving, disabled, ...form }: EditFormProps) {
  const id = useId();
  const button = (
    <BottomBarButton type="submit" form={id} loading={saving} disabled={disabled}>
      {action}
    </BottomBarButton>
  );
  return (
    <Layout.ContainerWithFixedBottomItem BottomItem={button} sx={{ px: 5, py: 6 }}>
      <ConsoleForm id={id} {...form} />
    </Layout.ContainerWithFixedBottomItem>
  );
}
