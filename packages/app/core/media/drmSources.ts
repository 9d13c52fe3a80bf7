import { EnvironmentConfig } from '../config/EnvironmentConfig';

export interface DRMSource {
  /** Empty where a resource has no such stream. */
  dashUri: string;
  hlsUri: string;
}

interface Licence {
  licenseAcquisitionURL: string;
  certificateURL?: string;
  headers?: Record<string, string>;
}

const binary = { 'Content-Type': 'application/octet-stream', Accept: 'application/octet-stream' };

/** The DASH and HLS streams of a file, with their licence servers by DRM system. `createDRMPlayer` adds the access token. */
export function createDRMSourceList({ dashUri, hlsUri }: DRMSource, config = EnvironmentConfig) {
  const { functionsEndpoint, fairplayCertificateUrl, standIns } = config;
  const dashLicences: Record<string, Licence> = {
    'com.microsoft.playready': { licenseAcquisitionURL: `${functionsEndpoint}/drm/playready` },
    'com.widevine.alpha': { licenseAcquisitionURL: `${functionsEndpoint}/drm/widevine`, headers: binary },
    // Clear Key works in browsers without a vendor's DRM module; only the local platform issues such licences.
    ...(standIns.clearKeyLicence && { 'org.w3.clearkey': { licenseAcquisitionURL: standIns.clearKeyLicence } }),
  };
  const hlsLicences: Record<string, Licence> = {
    'com.apple.fps': { licenseAcquisitionURL: `${functionsEndpoint}/drm/fairplay`, certificateURL: fairplayCertificateUrl },
  };
  return [
    { src: dashUri, type: 'application/dash+xml', licences: dashLicences },
    { src: hlsUri, type: 'application/x-mpegURL', licences: hlsLicences },
  ] as const;
}

/** The stream for this browser: HLS with FairPlay on Apple's devices, DASH on all others. */
export function chooseSource(source: DRMSource, hasFairPlay = 'WebKitMediaKeys' in window) {
  const [dash, hls] = createDRMSourceList(source);
  return hasFairPlay ? hls : dash;
}
