import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { pickFile } from '~/core/uploads/pickFile';
import { pickPhotos } from '~/core/uploads/pickPhoto';

const { limit, mimeTypes } = EnvironmentConfig.upload;

const kinds = {
  image: { pick: (most: number) => pickPhotos(mimeTypes.image, most), types: mimeTypes.image, wrongType: 'uploadErrorImageOnly' },
  sound: { pick: () => pickOne(mimeTypes.audio), types: mimeTypes.audio, wrongType: 'uploadErrorAudioOnly' },
  video: { pick: () => pickOne(mimeTypes.video), types: mimeTypes.video, wrongType: 'uploadErrorVideoOnly' },
} as const;

const largest = { image: limit.image, sound: limit.audio, video: limit.video[getPlatform()] };

/** Of post with files. */
export type MediaKind = keyof typeof kinds;

const pickOne = async (types: readonly string[]) => [await pickFile(types)];

/** The type of a picked photo is a word: "jpeg". */
const mimeTypeOf = ({ type }: File) => (type.includes('/') ? type : `image/${type}`);

/** Files for a post, at most so many. Each stands for itself: `faults` names the texts that say why others are left out. */
export async function pickPostFiles(kind: MediaKind, most = 1) {
  const { pick, types, wrongType } = kinds[kind];
  const faultOf = (file: File) => {
    if (!(types as readonly string[]).includes(mimeTypeOf(file))) return wrongType;
    return file.size > largest[kind] ? ('uploadErrorMaximumSize' as const) : undefined;
  };
  const picked = await pick(most);
  return {
    files: picked.filter((file) => !faultOf(file)),
    faults: [...new Set(picked.flatMap((file) => faultOf(file) ?? []))],
  };
}
