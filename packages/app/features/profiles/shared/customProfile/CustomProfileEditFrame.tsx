/*
 * Holds the fan's unsaved choice and works out from it what the preview, the grid and the save
 * button show. A tap in the grid sets `choice`; `selected` is derived from that and the current
 * item on each render, and saving passes its id to `onSaveCustomProfile`. The frame itself is the
 * same for wallpaper and avatar: the texts, the heights and the save function come in as props.
 */
import { Button } from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { PageFrame } from '~/core/frame/PageFrame';
import { useMessage } from '~/core/messages/useMessage';
import type { Failure } from '~/core/screen/getLoadFailure';
import type { PagedList } from '~/core/widgets/usePagedList';
import { CustomProfileItemGrid } from './CustomProfileItemGrid';
import { CustomProfilePreview } from './CustomProfilePreview';
import { type CustomProfileItem, canSave, idToSave, type Selection } from './selection';

interface CustomProfileEditFrameProps {
  page: 'CustomProfileEditWallPaper' | 'CustomProfileEditAvatar';
  texts: Record<'title' | 'save' | 'notSetTitle' | 'notSetDesc', string>;
  gridHeight: number;
  tileHeight: number;
  state: {
    loading: boolean;
    failure?: Failure;
    items: CustomProfileItem[];
    list: PagedList;
    /**
     * What the profile has now. Its id is empty if the profile has none, so this is never null.
     */
    default: CustomProfileItem;
  };
  /**
   * Null saves "none".
   */
  onSaveCustomProfile: (itemId: string | null) => Promise<void>;
}

/** Lets the fan choose the wallpaper or the avatar of their profile. */
export function CustomProfileEditFrame(props: CustomProfileEditFrameProps): ReactNode {
  const { page, texts, gridHeight, tileHeight, state, onSaveCustomProfile } = props;
  const { default: current, items, list } = state;
  const { showError } = useMessage();
  // Undefined until the first tap. `insteadOf` keeps the current id from the moment of the tap.
  // With "sea" current, a tap on "hills" stores hills instead of "sea"; once "hills" has become
  // current, "sea" no longer matches, `selected` falls back to the current item and the save
  // button is disabled again.
  const [choice, setChoice] = useState<{ selected: Selection; insteadOf: string }>();
  // A choice counts only while the item that it was to replace is still the current one.
  const selected = choice?.insteadOf === current.id ? choice.selected : current;
  // A failed save is shown as a message and leaves `choice` untouched, so the fan's selection
  // isn't lost.
  const [save, saving] = useAsyncAction(() => onSaveCustomProfile(idToSave(selected)).catch(showError));

  const saveButton = (
    <Button size="small" disabled={saving || !canSave(selected, current)} loading={saving} onClick={() => save()}>
      {texts.save}
    </Button>
  );
  return (
    <PageFrame page={page} failure={state.failure} header={{ title: texts.title, right: saveButton }}>
      {!state.loading && (
        <>
          <CustomProfilePreview uri={selected?.thumbnail.uri} title={texts.notSetTitle} description={texts.notSetDesc} />
          <CustomProfileItemGrid
            items={items}
            list={list}
            selected={selected}
            tileHeight={tileHeight}
            defaultValue={current.id}
            minHeight={gridHeight}
            onSelected={(item) => setChoice({ selected: item, insteadOf: current.id })}
          />
        </>
      )}
    </PageFrame>
  );
}
