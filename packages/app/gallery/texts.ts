import { settings } from './settings';

/** The text of the chosen language. */
export const localize = (ja: string, en: string) => (settings.lang === 'ja' ? ja : en);

/** What fields show: their keys are the field's name followed by "Title" or "Placeholder". */
const fieldTexts: Record<string, string> = {
  emailTitle: localize('メールアドレス', 'E-mail address'),
  emailPlaceholder: 'fan@example.com',
  nameTitle: localize('お名前', 'Your name'),
  namePlaceholder: localize('やまだ はなこ', 'Hanako Yamada'),
};

/** Like a screen's translator: a key that it doesn't know comes back as it is. */
export const t = (key: string) => fieldTexts[key] ?? key;

export const longText = localize(
  '初回限定盤をご購入いただいた方の中から抽選で、メンバー全員の直筆サイン入りポスターと、次回公演のリハーサルへのご招待をお届けします。\n応募は今月末まで。',
  'Everybody who buys the first edition takes part in the draw for a poster signed by all members and an invitation to the rehearsal of the next show.\nEntries close at the end of this month.',
);

export const longWord = 'Donaudampfschifffahrtselektrizitätenhauptbetriebswerkbauunterbeamtengesellschaft';
