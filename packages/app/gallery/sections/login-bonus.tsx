/*
 * Opens the daily and the consecutive login bonus modals on sample data. One list of seven bonuses
 * feeds both: the daily buttons take single entries, the day buttons take the whole list plus the
 * part already obtained. Obtaining a bonus calls a timer instead of a server.
 */
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { ConsecutiveBonusModal } from '~/features/home/shared/loginBonus/ConsecutiveBonusModal';
import { DailyBonusModal } from '~/features/home/shared/loginBonus/DailyBonusModal';
import type { BonusElementFragment } from '~/features/home/shared/loginBonus/LoginBonus.generated';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';

const thumbnails = { standard: { uri: '', smallUri: picture(90, 80) } };
const types = ['point', 'noBonus', 'gachaTicket', 'point', 'noBonus', 'gachaTicket', 'noBonus'] as const;
/**
 * Keys run from '1' to '7'. A noBonus entry has null metadata, while the others carry both point
 * and ticket fields whatever their type, which is why the cast is needed.
 */
const bonuses = types.map(
  (type, index) =>
    ({
      type,
      bonusKey: String(index + 1),
      metadata: type === 'noBonus' ? null : { point: 10, count: 2, gachaTicket: { id: 'ticket', thumbnails } },
    }) as BonusElementFragment,
);

/**
 * Stays pending for half a second, long enough to see how a modal behaves while it waits.
 */
const wait = () => new Promise((done) => setTimeout(done, 500));

/** Each tap opens the modal again. */
function Day({ day }: { day: number }) {
  const [opened, setOpened] = useState(0);
  // The days before this one count as obtained: day 3 takes slice(0, 2), the bonuses with keys '1'
  // and '2'.
  const loginBonusUser = { __typename: 'LoginBonusUser' as const, id: 'me', obtainedBonuses: bonuses.slice(0, day - 1) };
  return (
    <>
      <Button variant="outlined" onClick={() => setOpened((before) => before + 1)}>
        {day}
      </Button>
      {opened > 0 && (
        <ConsecutiveBonusModal
          key={opened}
          open
          loginBonus={{ id: 'card', bonuses, todayTargetDate: day, loginBonusUser }}
          onObtainLoginBonus={wait}
        />
      )}
    </>
  );
}

function Daily({ bonus }: { bonus: BonusElementFragment }) {
  // Counts taps and serves as the key, so a new tap mounts a fresh modal with no state left from
  // the last one.
  const [opened, setOpened] = useState(0);
  return (
    <>
      <Button variant="outlined" onClick={() => setOpened((before) => before + 1)}>
        {bonus.type}
      </Button>
      {opened > 0 && <DailyBonusModal key={opened} loginBonus={bonus} onObtain={wait} />}
    </>
  );
}

/**
 * The first three bonuses have three different types, so the type can serve as the key.
 */
export const Section = () => (
  <InApp>
    <Example title="DailyBonusModal">
      {bonuses.slice(0, 3).map((bonus) => (
        <Daily key={bonus.type} bonus={bonus} />
      ))}
    </Example>
    <Example title="ConsecutiveBonusModal, by day">
      {[2, 3, 7].map((day) => (
        <Day key={day} day={day} />
      ))}
    </Example>
  </InApp>
);
