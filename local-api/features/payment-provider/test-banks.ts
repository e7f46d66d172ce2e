interface TestBank {
  number: string;
  bank: string;
  what: string;
  /** Of the one deposit that proves whose account it is. The others get two. */
  code?: string;
  /** Papers shall show whose it is, too. */
  wants_proof?: true;
}

/** All that the stand-in takes. As with cards, nobody beside the page learns more than the last four digits. */
export const TEST_BANKS: readonly TestBank[] = [
  { number: '000123456789', bank: 'Hill Country Bank', what: 'two deposits, 0.32 and 0.45' },
  { number: '000222222227', bank: 'Lone Star Savings', what: 'one deposit with the code SM11AA', code: 'SM11AA' },
  { number: '000333333335', bank: 'Pecan Street Bank', what: 'asks for proof of ownership', wants_proof: true },
  { number: '000111111116', bank: 'Lakeside Savings', what: 'payments from it bounce, and payouts to it fail' },
];

export const TEST_ROUTING = '110000000';

/** In cents. */
export const DEPOSITS = [32, 45];

export const testBankOf = (last4: string): TestBank | undefined => TEST_BANKS.find(({ number }) => number.endsWith(last4));
