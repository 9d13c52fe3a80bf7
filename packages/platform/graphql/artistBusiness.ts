/*
 * Checks and stores the bank account and the business details that a signed-in artist enters. Both
 * mutations find the artist through viewerArtist, then give assertValid a list of rows, and patch
 * the artist's record last. A row holds a flag that is true when the value is wrong, the path of
 * the field, and a message in two languages. The patch relies on assertValid throwing when a flag
 * is true.
 */
import { artists, type Business, type BusinessAddress } from '../world/people.ts';
import { newId } from '../world/store.ts';
import { type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';
import type { LocalizedText } from './refusal.ts';

const banks: Record<string, string> = {
  '0001': 'みずほ銀行',
  '0005': '三菱UFJ銀行',
  '0009': '三井住友銀行',
  '0010': 'りそな銀行',
};
/**
 * This code has the right format, yet it is refused as a branch that doesn't exist; other
 * three-digit codes pass.
 */
const unknownBranch = '999';

interface BankInput {
  bankCode: string;
  branchCode: string;
  accountNumber: string;
  accountHolderName: string;
}

const invalidText = localized('1〜150文字で入力してください。', 'Please enter 1 to 150 characters.');
const invalidName = localized('1〜50文字で入力してください。', 'Please enter 1 to 50 characters.');

/**
 * The postal code is split off because it has its own format; the remaining fields share one
 * length rule. The group goes in front of each path, so a bad postal code in the kana address is
 * reported at "addressKana.postalCode".
 */
function checkAddress(address: BusinessAddress, group: string): [boolean, string, LocalizedText][] {
  const { postalCode, ...texts } = address;
  return [
    [!/^\d{7}$/.test(postalCode), `${group}.postalCode`, localized('郵便番号は7桁です。', 'A postal code has 7 digits.')],
    ...Object.entries(texts).map(([field, text]): [boolean, string, LocalizedText] => [
      !hasLength(text, 150),
      `${group}.${field}`,
      invalidText,
    ]),
  ];
}

/**
 * The pattern fixes the shape, and the round trip through Date catches days that don't exist.
 * "2023-02-30" becomes either another day, whose JSON starts differently, or an invalid date,
 * whose toJSON is null; both count as wrong.
 */
const isDate = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text) && new Date(text).toJSON()?.startsWith(text);

/** An artist's bank account, and their details for the bank and the tax office. */
export const artistBusinessResolvers: Resolvers = {
  Mutation: {
    updateBank(_: unknown, { inputs }: { inputs: BankInput }, context) {
      const { id } = viewerArtist(context);
      const { bankCode, branchCode, accountNumber, accountHolderName } = inputs;
      const bankName = banks[bankCode];
      assertValid([
        [!bankName, 'bankCode', localized('この銀行コードは存在しません。', 'There is no bank with this code.')],
        [
          !/^\d{3}$/.test(branchCode) || branchCode === unknownBranch,
          'branchCode',
          localized('この支店コードは存在しません。', 'There is no branch with this code.'),
        ],
        [!/^\d{7}$/.test(accountNumber), 'accountNumber', localized('口座番号は7桁です。', 'An account number has 7 digits.')],
        [!hasLength(accountHolderName, 150), 'accountHolderName', invalidText],
      ]);
      // Only the last four digits of the account number are kept, so "1234567" is stored as
      // "4567". Bank "0001" with branch "123" gives the routing number "0001123". Each update
      // makes a whole new bank object with a new id. The empty bankName is only for the type,
      // since an unknown bank code was refused above.
      return artists.patch(id, {
        bank: {
          id: newId(),
          accountHolderName,
          accountHolderType: 'individual',
          bankName: bankName ?? '',
          last4: accountNumber.slice(-4),
          routingNumber: bankCode + branchCode,
        },
      });
    },

    updateBusiness(_: unknown, { inputs }: { inputs: Business }, context) {
      const { id } = viewerArtist(context);
      const names = ['lastNameKanji', 'firstNameKanji', 'lastNameKana', 'firstNameKana'] as const;
      assertValid([
        ...names.map((field): [boolean, string, LocalizedText] => [!hasLength(inputs[field], 50), field, invalidName]),
        [!isDate(inputs.birthday), 'birthday', localized('誕生日が正しくありません。', 'This is not a day.')],
        [!/^0\d{9,10}$/.test(inputs.phone), 'phone', localized('電話番号が正しくありません。', 'This is not a phone number.')],
        ...checkAddress(inputs.addressKanji, 'addressKanji'),
        ...checkAddress(inputs.addressKana, 'addressKana'),
      ]);
      // The check above requires a leading 0, so the replacement applies to each number that gets
      // here: "09012345678" is stored as "+819012345678".
      return artists.patch(id, { business: { ...inputs, phone: inputs.phone.replace(/^0/, '+81') } });
    },
  },
};
