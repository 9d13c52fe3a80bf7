/*
 * Picks the media field for the post's type and connects it to the form. Images are kept in
 * `resources`, a video or sound in `resource`; both are watched, so a change renders the picker
 * again with the new value.
 */
import { type UseFormReturn, useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { PostType } from '~/data/types/schema.generated';
import { PostAudioPicker } from '../shared/media/PostAudioPicker';
import { PostImagePicker } from '../shared/media/PostImagePicker';
import { PostVideoPicker } from '../shared/media/PostVideoPicker';
import type { PostUpload } from '../shared/media/usePostUpload';
import type { NewPost } from './newPost';

interface PostMediaSectionProps {
  type: PostType;
  form: UseFormReturn<NewPost>;
  upload: PostUpload;
}

/** The field for a post's images, video or audio, depending on its type. */
export function PostMediaSection({ type, form, upload }: PostMediaSectionProps) {
  const [pictures, resource] = useWatch({ control: form.control, name: ['resources', 'resource'] });
  const { errors } = form.formState;
  const changeResource = (next: NewPost['resource']) => form.setValue('resource', next, asUserInput);
  const fieldProps = { upload, error: errors.resource, onChange: changeResource };

  // The picker passes a function of the old list, not a new list. It is applied to `getValues` and
  // not to the watched `pictures`, so that two changes between renders build on each other.
  if (type === PostType.Image)
    return (
      <PostImagePicker
        pictures={pictures}
        onChange={(change) => form.setValue('resources', change(form.getValues('resources')), asUserInput)}
        upload={upload}
        error={errors.resources}
      />
    );
  if (type === PostType.Video) return <PostVideoPicker {...fieldProps} film={resource} />;
  // A `{ videoId }` has no `fileUrl`, so the audio picker gets null for it, as for an empty field.
  if (type === PostType.Sound)
    return <PostAudioPicker {...fieldProps} sound={resource && 'fileUrl' in resource ? resource : null} />;
  return null;
}
