/*
 * Describes a standalone tenant, which is also the base of the two others: a value changed here
 * reaches them too, unless they set their own.
 */
import type { AppManifest } from '../../packages/app/core/config/AppManifest.ts';

/**
 * `storagePath` leads to the icons in the web manifest, while `applicationKey` is its short name
 * and part of the preview picture's address. The tutorial pages become
 * "images/tutorial/Tutorial01.jpg" to "Tutorial04.jpg"; the zero is fixed, so a page 10 would give
 * "Tutorial010.jpg".
 */
export const velmiranoste: AppManifest = {
  theme: { dark: true },
  appName: 'Lirel Digital Collection',
  version: '1.0.0',
  applicationKey: 'velmiranoste',
  applicationType: 'standalone',
  languages: ['ja', 'en'],
  texts: {
    ja: {
      metaTitle: 'Lirel Digital Collection',
      metaDescription:
        'Lirelの公式デジタルコレクションサイトです。\nデジタルトレーディングカードや様々なコンテンツのコレクションが楽しめます。',
    },
    en: {
      metaTitle: 'Lirel Digital Collection',
      metaDescription:
        'The official digital collection site of Lirel.\nCollect digital trading cards and enjoy all kinds of content.',
    },
  },
  ios: { bundleId: 'com.morvel.velmiranoste' },
  android: { bundleId: 'com.morvel.velmiranoste2', appId: '' },
  web: true,
  custom: {
    modules: {
      tutorial: false,
      trade: true,
      membership: false,
      thread: true,
      prepaidPoint: true,
      gacha: true,
      nft: false,
      liveStream: false,
      item: true,
      store: true,
      event: false,
      campaign: false,
    },
    tutorials: [1, 2, 3, 4].map((page) => `images/tutorial/Tutorial0${page}.jpg`),
    globalTabs: [],
    artistTabs: ['home', 'ownedItems', 'posts', 'myProfile'],
  },
  storagePath: 'velmiranoste',
  dynamicLinkPrefix: 'velmiranoste',
};
