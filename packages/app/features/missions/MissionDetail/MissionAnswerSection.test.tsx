/*
 * Checks which button a mission's answer section shows, whether it can be pressed, and when there
 * is a text field. Each row of the table combines a kind of mission with a label and a position,
 * and the badge is rendered next to the section to check its text too.
 */
import { render, screen } from '@testing-library/react';
import { AppThemeProvider } from 'morvel-ui';
import { beforeAll, expect, test } from 'vitest';
import { MissionType } from '~/data/types/schema.generated';
import { initI18n } from '~/locales/i18n';
import { MissionLabelBadge } from '../shared/MissionLabelBadge';
import { MissionAnswerSection } from './MissionAnswerSection';
import type { KnownMission } from './useMissionDetail';

// The assertions look for translated texts, so the translations must be loaded first.
beforeAll(() => initI18n());

const quiz = { type: MissionType.Quiz, content: { __typename: 'QuizContent', image: null } } as const;
const items: Partial<KnownMission> = {
  type: MissionType.ItemCollect,
  content: { __typename: 'ItemCollectContent', image: null, items: [] },
};
/**
 * Added to a mission to tie it to a place; whether the fan is there comes from the row's
 * `isInside`, not from these coordinates.
 */
const withArea = { gpsData: { __typename: 'GpsData', approximateAddress: null, latitude: 1, longitude: 1, radius: 1 } } as const;

// The two check-in rows differ just in `isInside`, which turns the button from closed to open. The
// items row has an area too and is open from afar, so the area must not count for items.
test.each<[string, Partial<KnownMission>, isInside: boolean, badge: string, button: string, isOpen: boolean]>([
  ['a new quiz', { ...quiz, label: 'new' }, false, 'New', '回答', true],
  ['a solved one', { ...quiz, label: 'clear' }, false, 'CLEAR', '回答', false],
  ['one that is over', { ...quiz, label: 'expired' }, false, '期限切れ', '回答', false],
  ['a confirmation', { ...quiz, label: 'new', noAnswer: true }, false, 'New', '報酬を獲得する', true],
  ['a check-in from afar', { ...quiz, ...withArea, label: 'new', noAnswer: true }, false, 'New', '報酬を獲得する', false],
  ['a check-in on the spot', { ...quiz, ...withArea, label: 'new', noAnswer: true }, true, 'New', '報酬を獲得する', true],
  ['items, which count from anywhere', { ...items, ...withArea, label: 'new' }, false, 'New', '獲得する', true],
  ['items once shown', { ...items, label: 'clear' }, false, 'CLEAR', '獲得する', false],
])('%s', (_, mission, isInside, badge, button, isOpen) => {
  // Permission is given and the position is precise enough in each row, which leaves `isInside` as
  // the one thing that varies.
  const area = { permission: true, currentLocation: null, isInside, isTooRough: false };
  const act = async () => undefined;
  render(
    <AppThemeProvider>
      <MissionLabelBadge label={mission.label} />
      <MissionAnswerSection
        mission={{ id: 'm', title: '', ...mission }}
        state={{ area, submittingAnswer: false }}
        onSubmitAnswer={act}
        onSubmitAnswerItem={act}
      />
    </AppThemeProvider>,
  );
  expect(screen.getByText(badge)).toBeTruthy();
  expect(screen.getByRole('button', { name: button })).toHaveProperty('disabled', !isOpen);
  // Expects a text field only for an open quiz that wants an answer: one for the new quiz, none
  // for the solved one, and none for the confirmation, which is open but has a different button.
  expect(screen.queryAllByRole('textbox')).toHaveLength(isOpen && button === '回答' ? 1 : 0);
});
