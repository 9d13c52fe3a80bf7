// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { chooseSource, createDRMSourceList } from './drmSources';

/**
 * `createDRMSourceList` copies both addresses into `src` without parsing them, so relative paths
 * will do.
 */
const film = { dashUri: '/film.mpd', hlsUri: '/film.m3u8' };

test.each([
  ['Apple devices take HLS', film, true, '/film.m3u8', ['com.apple.fps']],
  ['all others take DASH', film, false, '/film.mpd', ['com.microsoft.playready', 'com.widevine.alpha']],
])('%s', (_, source, hasFairPlay, src, systems) => {
  // Given outright, `hasFairPlay` replaces the default that looks for `WebKitMediaKeys` in
  // `window`, so both branches run in the same environment.
  const chosen = chooseSource(source, hasFairPlay);
  expect(chosen.src).toBe(src);
  // `arrayContaining` tolerates further systems: `chooseSource` reads the real settings, which may
  // add Clear Key to the DASH licences.
  expect(Object.keys(chosen.licences)).toEqual(expect.arrayContaining(systems));
});

test('the licences of the local platform are asked for only where the settings name them', () => {
  // With empty `standIns` the conditional spread adds nothing. A Clear Key entry would fail the
  // `toEqual` on the DASH licences.
  const config = { ...EnvironmentConfig, functionsEndpoint: 'https://api.test', standIns: {} };
  const [dash, hls] = createDRMSourceList(film, config);
  expect(dash.licences).toEqual({
    'com.microsoft.playready': { licenseAcquisitionURL: 'https://api.test/drm/playready' },
    'com.widevine.alpha': {
      licenseAcquisitionURL: 'https://api.test/drm/widevine',
      headers: { 'Content-Type': 'application/octet-stream', Accept: 'application/octet-stream' },
    },
  });
  // Compares only this address, as `certificateURL` comes from the real settings.
  expect(hls.licences['com.apple.fps']?.licenseAcquisitionURL).toBe('https://api.test/drm/fairplay');

  const local = createDRMSourceList(film, { ...config, standIns: { clearKeyLicence: '/clearkey' } });
  expect(local[0].licences['org.w3.clearkey']).toEqual({ licenseAcquisitionURL: '/clearkey' });
});
