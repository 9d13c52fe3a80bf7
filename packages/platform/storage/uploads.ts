import { appendFileSync, existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { invalidInput } from '../graphql/refusal.ts';
import { BodyTooLarge, type Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { stateFolder } from '../http/stateFolder.ts';
import { readSession } from '../identity/tokens.ts';
import settings from '../settings.json' with { type: 'json' };
import { now } from '../world/clock.ts';
import { newId, type Row, table } from '../world/store.ts';
import { heicToJpeg } from './heic.ts';
import { sendFile } from './sendFile.ts';

/** An uploaded file; its id is its path in the storage. */
interface Upload extends Row {
  ownerId: string;
  bucket: string;
  contentType: string;
  /** In bytes, as announced; the upload may still be running. */
  size: number;
  complete: boolean;
  /** Part of the download URL, which works without a sign-in. */
  token: string;
  /** Name on the disk. */
  file: string;
  createdAt: number;
}

const uploads = table<Upload>('Upload');
const folder = join(stateFolder, 'uploads');
const mebibyte = 1024 * 1024;

/** Accepted content types, each with its largest size. */
const limits: [types: RegExp, bytes: number][] = [
  [/^image\/(png|jpeg|heic)$/, 10 * mebibyte],
  [/^audio\/(mpeg|mp3|wav|x-wav)$/, 200 * mebibyte],
  [/^video\/(mp4|quicktime)$/, 500 * mebibyte],
  [/^application\/pdf$/, 20 * mebibyte],
];

class StorageError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

const pathOnDisk = ({ file }: Upload) => join(folder, file);

const metadata = ({ id, bucket, contentType, size, token, createdAt }: Upload) => ({
  name: id,
  bucket,
  contentType,
  size: String(size),
  generation: String(createdAt),
  metageneration: '1',
  timeCreated: new Date(createdAt).toISOString(),
  updated: new Date(createdAt).toISOString(),
  downloadTokens: token,
});

function createUpload(call: Call, bucket: string, contentType: string, size: number): Upload {
  const path = (call.url.searchParams.get('name') ?? '').replace(/^\/+/, '');
  const session = readSession(call.header('authorization')?.replace(/^Firebase\s+/i, ''));
  if (!session) throw new StorageError(401, 'Sign in first.');
  if (!/^tmp\/[^/]+$/.test(path)) throw new StorageError(403, 'Only "tmp/" takes files.');
  const limit = limits.find(([types]) => types.test(contentType))?.[1];
  if (!limit) throw new StorageError(403, `Files of type "${contentType}" are not accepted.`);
  if (size > limit) throw new StorageError(403, `A file of this type has at most ${limit} bytes.`);
  // The same person may send a file again, as the SDK does when the answer got lost.
  const existing = uploads.get(path);
  if (existing && existing.ownerId !== session.account.id) throw new StorageError(403, 'This name is taken.');
  const file = newId();
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, file), '');
  return uploads.put({
    id: path,
    ownerId: session.account.id,
    bucket,
    contentType,
    size,
    complete: false,
    token: newId(32),
    file,
    createdAt: now(),
  });
}

/** Completes an upload. HEIC photos are converted here, since the mutation that uses the file can't be async. */
async function completeUpload(upload: Upload) {
  const photo = upload.contentType.startsWith('image/') ? readFileSync(pathOnDisk(upload)) : undefined;
  const jpeg = await (photo && heicToJpeg(photo))?.catch(() => {
    throw new StorageError(400, 'This photo cannot be read.');
  });
  if (!jpeg) return uploads.patch(upload.id, { complete: true });
  writeFileSync(pathOnDisk(upload), jpeg);
  return uploads.patch(upload.id, { complete: true, contentType: 'image/jpeg', size: jpeg.length });
}

/** Multipart upload, for small files: metadata and bytes in one request. */
async function takeMultipart(call: Call, bucket: string) {
  const boundary = /boundary=(.+)$/.exec(call.header('content-type') ?? '')?.[1] ?? '';
  const body = await call.body(limits[0]?.[1] ?? 0).catch((error: unknown) => {
    throw error instanceof BodyTooLarge ? new StorageError(403, 'The file is too large.') : error;
  });
  const headEnd = body.indexOf('\r\n\r\n', body.indexOf(`--${boundary}`, 2 + boundary.length));
  const recordStart = body.indexOf('\r\n\r\n') + 4;
  const recordEnd = body.indexOf(`\r\n--${boundary}`, recordStart);
  const record = JSON.parse(body.subarray(recordStart, recordEnd).toString()) as { contentType?: string };
  const bytes = body.subarray(headEnd + 4, body.lastIndexOf(`\r\n--${boundary}--`));
  const upload = createUpload(call, bucket, record.contentType ?? '', bytes.length);
  writeFileSync(pathOnDisk(upload), bytes);
  call.sendJson(metadata(await completeUpload(upload)));
}

/** Resumable upload, for larger files: `continueResumable` then takes the bytes in parts. */
function startResumable(call: Call, bucket: string) {
  const size = Number(call.header('x-goog-upload-header-content-length'));
  const upload = createUpload(call, bucket, call.header('x-goog-upload-header-content-type') ?? '', size);
  const url = new URL(call.url);
  url.searchParams.set('upload_id', upload.file);
  call.sendJson({}, 200, { 'X-Goog-Upload-Status': 'active', 'X-Goog-Upload-URL': url.href });
}

async function continueResumable(call: Call, file: string) {
  const upload = uploads.find((each) => each.file === file);
  if (!upload) throw new StorageError(404, 'There is no such upload.');
  const command = call.header('x-goog-upload-command') ?? '';
  const received = () => statSync(pathOnDisk(upload)).size;
  if (command.includes('upload')) {
    // The bytes received before a connection breaks are kept: the client asks how many, and goes on from there.
    if (Number(call.header('x-goog-upload-offset')) !== received()) throw new StorageError(400, 'This part does not follow.');
    for await (const bytes of call.request as AsyncIterable<Buffer>) appendFileSync(pathOnDisk(upload), bytes);
    if (received() > upload.size) throw new StorageError(403, 'The file is larger than announced.');
  }
  if (command === 'cancel') {
    rmSync(pathOnDisk(upload), { force: true });
    uploads.delete(upload.id);
    return call.sendJson({}, 200, { 'X-Goog-Upload-Status': 'cancelled' });
  }
  if (command.includes('finalize')) {
    if (received() !== upload.size) throw new StorageError(400, 'The file is not complete.');
    return call.sendJson(metadata(await completeUpload(upload)), 200, { 'X-Goog-Upload-Status': 'final' });
  }
  const status = upload.complete ? 'final' : 'active';
  return call.sendJson({}, 200, { 'X-Goog-Upload-Status': status, 'X-Goog-Upload-Size-Received': String(received()) });
}

function read(call: Call, path: string) {
  const upload = uploads.get(path);
  if (!upload?.complete || !existsSync(pathOnDisk(upload))) throw new StorageError(404, 'There is no such file.');
  const allowed =
    call.url.searchParams.get('token') === upload.token ||
    readSession(call.header('authorization')?.replace(/^Firebase\s+/i, ''))?.account.id === upload.ownerId;
  if (!allowed) throw new StorageError(403, 'Not allowed.');
  if (call.url.searchParams.get('alt') === 'media') sendFile(call, pathOnDisk(upload), upload.contentType);
  else call.sendJson(metadata(upload));
}

/** Firebase Storage's upload API, as its SDK calls it: "/v0/b/BUCKET/o/PATH". */
export async function uploadService(call: Call) {
  const [, bucket = '', path = ''] = /^\/v0\/b\/([^/]+)\/o(?:\/(.+))?$/.exec(call.path) ?? [];
  try {
    if (call.method === 'GET') return read(call, path);
    if (!(await applyIntercept(call, 'upload'))) return;
    if (bucket !== settings.firebase.storageBucket) throw new StorageError(404, 'Not Found.');
    const uploadId = call.url.searchParams.get('upload_id');
    if (uploadId) return await continueResumable(call, uploadId);
    if (call.header('x-goog-upload-protocol') === 'resumable') return startResumable(call, bucket);
    return await takeMultipart(call, bucket);
  } catch (error) {
    if (!(error instanceof StorageError)) throw error;
    call.sendJson({ error: { code: error.status, message: error.message } }, error.status);
  }
}

/** Stores a file that the platform has generated for a user; returns its URL without the host. */
export function storeGenerated(ownerId: string, contentType: string, content: string) {
  const [file, token] = [newId(), newId(32)];
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, file), content);
  const id = `tmp/${file}`;
  const size = Buffer.byteLength(content);
  uploads.put({ id, ownerId, bucket: 'made', contentType, size, complete: true, token, file, createdAt: now() });
  return `/v0/b/made/o/${encodeURIComponent(id)}?alt=media&token=${token}`;
}

/** The storage path in the download URL of an upload; a path is returned as it is. */
function pathOf(named: string) {
  const [, path] = /\/v0\/b\/[^/]+\/o\/([^/?]+)/.exec(named) ?? [];
  return path ? decodeURIComponent(path) : named.replace(/^\/+/, '');
}

/**
 * Checks the upload that a mutation names by its path or download URL, and returns its permanent URL. `kind` is the beginning
 * of the accepted content type.
 */
export function keepUpload(named: string, ownerId: string, kind = 'image/', field = 'tmpPath') {
  const upload = uploads.get(pathOf(named));
  if (!upload?.complete || upload.ownerId !== ownerId || !upload.contentType.startsWith(kind)) {
    const message = {
      ja: 'ファイルを読み込めませんでした。もう一度選択してください。',
      en: 'The file could not be read. Please choose it again.',
    };
    throw invalidInput({ field, type: 'any.invalid', message });
  }
  return `/storage/uploads/${upload.file}`;
}

interface Replacement {
  /** What the edit form sends: a new upload, or the URL of the current image. */
  named: string | null | undefined;
  present: string | null;
  ownerId: string;
  /** The host in the URL of the current image, as the client knows it. */
  origin: string;
  field: string;
}

/** Like `keepUpload`, for an image that may stay as it is. */
export const replacePicture = ({ named, present, ownerId, origin, field }: Replacement) =>
  present !== null && named === origin + present ? present : keepUpload(named ?? '', ownerId, 'image/', field);

/** Sends an uploaded file. `file` is the last part of its permanent URL. */
export function sendUpload(call: Call, file: string) {
  const upload = uploads.find((each) => each.file === file && each.complete);
  return upload ? sendFile(call, pathOnDisk(upload), upload.contentType) : false;
}

export const clearUploads = () => rmSync(folder, { recursive: true, force: true });
