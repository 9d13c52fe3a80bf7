import { preferences } from './preferences';
import { getSecret, removeSecret, setSecret } from './secrets';

/**
 * What screens store on the device: values that they hand to each other, drafts and small choices. The server's data is stored
 * by its cache alone (`persistCache`). All of it goes when a session ends, but for the language, which goes only when the account
 * is deleted, and with "Log Out" during the registration.
 */
export const storageKeys = {
  redirectAfterLogin: 'redirectAfterLogin',
  inputPost: 'inputPost',
  inputPostOptions: 'inputPostOptions',
  inputSignUp: 'inputSignUp',
  inputSignUpArtist: 'inputSignUpArtist',
  inputBusiness: 'inputBusiness',
  mailInput: 'mailInput',
  credential: 'credential',
  acceptCommunityNote: 'acceptCommunityNote',
  lang: 'lang',
  liveStreamSetting: 'liveStreamSetting',
  lastLiveStreamSetting: 'lastLiveStreamSetting',
  startedLiveStream: 'startedLiveStream',
  chunkFileErrors: 'chunkFileErrors',
} as const;

/** A guest who was mailed a code. */
export interface SignUpInput {
  displayName: string;
  email: string;
}

export interface SignUpArtistInput {
  displayName: string;
  accountId: string;
  email: string;
  password: string;
  invitationCode: string;
}

/** A Twitter sign-in that waits for the fan's e-mail address. */
export interface OAuthCredential {
  providerId: string;
  oauthToken: string;
  oauthTokenSecret: string;
}

export interface LiveStreamSetting {
  facingMode: string;
  showComment: boolean;
  showVideo: boolean;
  playAudio: boolean;
}

const emptySignUpArtist: SignUpArtistInput = { displayName: '', accountId: '', email: '', password: '', invitationCode: '' };

/** What the business form starts with. */
export const emptyBusiness = {
  birthday: '',
  state: '',
  stateKana: '',
  city: '',
  cityKana: '',
  line1: '',
  line1Kana: '',
  line2: '',
  line2Kana: '',
  postalCode: '',
  firstNameKana: '',
  firstNameKanji: '',
  lastNameKana: '',
  lastNameKanji: '',
  phone: '',
  gender: '',
  town: '',
  townKana: '',
};

export type BusinessInput = typeof emptyBusiness;

/** The fallback in memory, until the page is left, for when the device's storage is full or forbidden. */
const memoryFallback = new Map<string, string>();

export async function read(key: string): Promise<{ value: string | null }> {
  const value = memoryFallback.get(key);
  return value === undefined ? preferences.get({ key }).catch(() => ({ value: null })) : { value };
}

export async function write(key: string, value: string) {
  memoryFallback.delete(key);
  await preferences.set({ key, value }).catch(() => void memoryFallback.set(key, value));
}

async function remove(key: string) {
  memoryFallback.delete(key);
  await preferences.remove({ key }).catch(() => undefined);
}

async function readRecord<Value>(key: string, whenMissing: Value): Promise<Value> {
  const { value } = await read(key);
  return value === null ? whenMissing : JSON.parse(value);
}

/** If a draft can't be read, the form starts empty. */
const readDraft = <Value>(key: string, empty: Value) => readRecord(key, empty).catch(() => empty);

export const setRedirectAfterLogin = (path: string) => write(storageKeys.redirectAfterLogin, path);
export const getRedirectAfterLogin = () => read(storageKeys.redirectAfterLogin);

/** A draft for each type of post. */
const postKey = (type: string) => `${storageKeys.inputPost} ${type}`;
export const setInputPost = (type: string, post: object) => write(postKey(type), JSON.stringify(post));
export const getInputPost = <Post>(type: string, empty: Post) => readDraft(postKey(type), empty);
export const removeInputPost = (type: string) => remove(postKey(type));

export const setInputPostOptions = (options: { withTwitter: boolean }) =>
  write(storageKeys.inputPostOptions, JSON.stringify(options));
export const getInputPostOptions = () => readDraft(storageKeys.inputPostOptions, { withTwitter: false });

const halfAnHour = 30 * 60_000;

/** For guests who correct their address, or whose phone discards the page while they read the mail. The password isn't stored. */
export const setInputSignUp = ({ displayName, email }: SignUpInput) =>
  write(storageKeys.inputSignUp, JSON.stringify({ displayName, email, keptUntil: Date.now() + halfAnHour }));

/** Null after half an hour, when this removes what was stored. */
export async function getInputSignUp(): Promise<SignUpInput | null> {
  const { keptUntil, ...input } = await readDraft(storageKeys.inputSignUp, { displayName: '', email: '', keptUntil: 0 });
  if (keptUntil >= Date.now()) return input;
  await removeInputSignUp();
  return null;
}

export const removeInputSignUp = () => remove(storageKeys.inputSignUp);

/** Kept in memory only. If the application is restarted before the last step, it has to be typed again. */
let artistPassword = '';

export function setInputSignUpArtist({ password, ...draft }: SignUpArtistInput) {
  artistPassword = password;
  return write(storageKeys.inputSignUpArtist, JSON.stringify(draft));
}

export async function getInputSignUpArtist(): Promise<SignUpArtistInput> {
  const draft = await readDraft(storageKeys.inputSignUpArtist, emptySignUpArtist);
  return { ...draft, password: artistPassword };
}

export function removeInputSignUpArtist() {
  artistPassword = '';
  return remove(storageKeys.inputSignUpArtist);
}

export const setInputBusiness = (values: BusinessInput) => write(storageKeys.inputBusiness, JSON.stringify(values));
export const getInputBusiness = () => readDraft(storageKeys.inputBusiness, emptyBusiness);

export const setMailInput = (address: string) => write(storageKeys.mailInput, address);
export const getMailInput = () => read(storageKeys.mailInput);
export const removeMailInput = () => remove(storageKeys.mailInput);

export const setCredential = (credential: OAuthCredential) => setSecret(storageKeys.credential, JSON.stringify(credential));
export const removeCredential = () => removeSecret(storageKeys.credential);

export async function getCredential(): Promise<Partial<OAuthCredential>> {
  const value = await getSecret(storageKeys.credential);
  return value === null ? {} : JSON.parse(value);
}

export const setAcceptCommunityNote = (value: string) => write(storageKeys.acceptCommunityNote, value);
export const getAcceptCommunityNote = () => read(storageKeys.acceptCommunityNote);

export const setLang = (locale: string) => write(storageKeys.lang, locale);
export const getLang = async () => (await read(storageKeys.lang)).value;

export const setLiveStreamSetting = (settings: LiveStreamSetting) =>
  Promise.all([write(storageKeys.liveStreamSetting, JSON.stringify(settings)), setLastLiveStreamSetting(settings)]);
export const getLiveStreamSetting = () => readRecord<Partial<LiveStreamSetting>>(storageKeys.liveStreamSetting, {});
export const removeLiveStreamSetting = () => remove(storageKeys.liveStreamSetting);

/** A copy that `removeLiveStreamSetting` keeps, for artists who return to their stream from the setting page, and not by a link. */
const setLastLiveStreamSetting = (settings: LiveStreamSetting) =>
  write(storageKeys.lastLiveStreamSetting, JSON.stringify(settings));
export const getLastLiveStreamSetting = () => readDraft<Partial<LiveStreamSetting>>(storageKeys.lastLiveStreamSetting, {});

/** The id of the stream that was started last on this device. Its settings replace those of the stream before. */
export const setStartedLiveStream = (id: string, settings: LiveStreamSetting) =>
  Promise.all([write(storageKeys.startedLiveStream, id), setLastLiveStreamSetting(settings)]);
export const getStartedLiveStream = async () => (await read(storageKeys.startedLiveStream)).value;

/** Rejects if the device can't store them: they are needed only after a reload. */
export const setChunkFileErrors = (names: string[]) =>
  preferences.set({ key: storageKeys.chunkFileErrors, value: JSON.stringify(names) });
export const getChunkFileErrors = () => readRecord<string[]>(storageKeys.chunkFileErrors, []);

export const removeLang = () => remove(storageKeys.lang);

/** Removes all of the above, and whatever else was stored on the device. */
export async function clearStorage() {
  artistPassword = '';
  memoryFallback.clear();
  await Promise.all([preferences.clear(), removeCredential()]);
}
