/*
 * Lets artists look up, add and edit the plans of their own membership. Each resolver first takes
 * the artist from `viewerArtist`, so a client cannot act for somebody else by sending an id. The
 * mutations check the form with `assertValid` before they write to `plans`, then return the
 * artist, from whom the client can read the changed membership.
 */
import { plans } from '../world/memberships.ts';
import type { Artist } from '../world/people.ts';
import { newId } from '../world/store.ts';
import { type Resolvers, viewerArtist } from './context.ts';
import { assertValid, localized } from './formRules.ts';
import { notFound } from './refusal.ts';

/** In yen a month. */
const fees = [300, 480, 500, 780, 800, 980, 1000, 1180, 1200, 5000, 8000, 10_000];

const isBlank = (text: string | null | undefined) => !text?.trim();

const missingText = localized('入力してください。', 'Please fill this in.');

/** How artists manage the plans of their membership. */
export const artistMembershipResolvers: Resolvers = {
  Query: {
    artistSubscriptionPlan(_: unknown, { planId }: { planId: string }, context) {
      const { id } = viewerArtist(context);
      const plan = plans.get(planId);
      // An unknown plan and one of another artist give the same null.
      return plan?.artistId === id ? plan : null;
    },
  },

  Mutation: {
    artistRegisterSubscription(
      _: unknown,
      { amount, content, title }: { amount: number; content: string; title?: string | null },
      context,
    ): Artist {
      const artist = viewerArtist(context);
      // Fans tell plans apart by what they cost.
      const isTaken = plans
        .where(({ artistId, status }) => artistId === artist.id && status === 'active')
        .some((plan) => plan.amount === amount);
      // A title may be left out or null and is then stored as an empty text, but one made of
      // blanks is refused. A stopped plan does not count for `isTaken`, so its fee can be used
      // again.
      assertValid([
        [typeof title === 'string' && isBlank(title), 'title', missingText],
        [isBlank(content), 'content', missingText],
        [!fees.includes(amount), 'amount', localized('この金額は選択できません。', 'This fee cannot be chosen.')],
        [isTaken, 'amount', localized('この月額費のプランがすでにあります。', 'You already have a plan with this fee.')],
      ]);
      plans.put({ id: newId(), artistId: artist.id, title: title ?? '', content, amount, status: 'active' });
      return artist;
    },

    updateSubscription(
      _: unknown,
      { artistId, inputs }: { artistId: string; inputs: { amount?: number | null; content?: string | null } },
      context,
    ): Artist {
      const artist = viewerArtist(context);
      // The edit goes to the first plan found for the artist; an artist without plans gets the
      // same refusal as one who names a foreign `artistId`.
      const first = plans.find((plan) => plan.artistId === artist.id);
      if (!first || artistId !== artist.id) throw notFound();
      const { amount, content } = inputs;
      // Sending the present fee back is fine: with a plan of 500, an amount of 500 passes and 300
      // is refused.
      assertValid([
        [typeof content === 'string' && isBlank(content), 'content', missingText],
        [
          typeof amount === 'number' && amount !== first.amount,
          'amount',
          localized('月額費は変更できません。', 'The fee cannot be changed.'),
        ],
      ]);
      plans.patch(first.id, { content: content ?? first.content });
      return artist;
    },
  },
};
