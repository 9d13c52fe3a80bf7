import { createHash, createPublicKey, generateKeyPairSync, type KeyObject, sign } from 'node:crypto';
import { Agent, request as ask } from 'node:http';
import { createSecureServer } from 'node:http2';
import type { AddressInfo } from 'node:net';
import { pipeline } from 'node:stream';

/*
 * Node makes keys, but no certificates. These lines spare whoever runs the benchmark a package for one, or OpenSSL on the machine.
 */

/** One value in the notation of certificates: its kind, its length, its content. */
function encode(kind: number, ...parts: Buffer[]) {
  const content = Buffer.concat(parts);
  const { length } = content;
  const size = length < 128 ? [length] : length < 256 ? [0x81, length] : [0x82, length >> 8, length & 255];
  return Buffer.concat([Buffer.from([kind, ...size]), content]);
}

const list = (...parts: Buffer[]) => encode(0x30, ...parts);
const versionAndNumber = Buffer.from('a003020102020101', 'hex');
const signedWithEcdsa = list(Buffer.from('06082a8648ce3d040302', 'hex'));
const localhost = list(encode(0x31, list(Buffer.from('0603550403', 'hex'), encode(0x0c, Buffer.from('localhost')))));
const time = (at: number) => encode(0x17, Buffer.from(new Date(at).toISOString().replace(/^20|[-:T]|\.\d+/g, '')));

/** A certificate for "localhost" that signs itself and holds for a day. */
function makeCertificate(privateKey: KeyObject) {
  const publicKey = createPublicKey(privateKey).export({ type: 'spki', format: 'der' });
  const day = 86_400_000;
  const period = list(time(Date.now() - day), time(Date.now() + day));
  const content = list(versionAndNumber, signedWithEcdsa, localhost, period, localhost, publicKey);
  const signature = encode(0x03, Buffer.alloc(1), sign('sha256', content, privateKey));
  const text = list(content, signedWithEcdsa, signature).toString('base64');
  return {
    certificate: `-----BEGIN CERTIFICATE-----\n${text.replace(/.{64}/g, '$&\n')}\n-----END CERTIFICATE-----\n`,
    /** By which Chromium is told to accept it. */
    keyHash: createHash('sha256').update(publicKey).digest('base64'),
  };
}

const ofOneConnection = ['connection', 'keep-alive', 'transfer-encoding'];

/** Speaks HTTP/2 for a local server, as real hosts do; browsers know it only over TLS. */
export async function openSecureFront(target: string) {
  const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  const { certificate, keyHash } = makeCertificate(privateKey);
  const agent = new Agent({ keepAlive: true });
  const key = privateKey.export({ type: 'sec1', format: 'pem' });

  const server = createSecureServer({ key, cert: certificate }, (request, response) => {
    const named = Object.entries(request.headers).filter(([name]) => !name.startsWith(':'));
    const headers = { ...Object.fromEntries(named), host: request.authority, 'x-forwarded-proto': 'https' };
    const forwarded = ask(target + request.url, { method: request.method, headers, agent }, (answer) => {
      const told = Object.entries(answer.headers).filter(([name]) => !ofOneConnection.includes(name));
      response.writeHead(answer.statusCode ?? 502, Object.fromEntries(told));
      pipeline(answer, response, () => {});
    });
    forwarded.on('error', () => response.stream?.close());
    pipeline(request, forwarded, () => {});
  });
  await new Promise<void>((ready) => server.listen(0, 'localhost', ready));
  return {
    url: `https://localhost:${(server.address() as AddressInfo).port}`,
    keyHash,
    close: () => {
      agent.destroy();
      server.close();
    },
  };
}
