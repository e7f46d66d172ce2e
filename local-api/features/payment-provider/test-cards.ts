export interface TestCard {
  number: string;
  funding: 'credit' | 'debit';
  what: string;
  /** Always, or only once it shall pay. */
  isDeclined?: 'always' | 'paying';
  /** Its bank wants a second factor. */
  isAsking?: true;
}

/** All that the stand-in takes. They are told apart by their last four digits, since nobody beside the frame learns more. */
export const TEST_CARDS: readonly TestCard[] = [
  { number: '4242 4242 4242 4242', funding: 'credit', what: 'credit, accepted' },
  { number: '4000 0566 5566 5556', funding: 'debit', what: 'debit, accepted' },
  { number: '4000 0000 0000 0002', funding: 'credit', what: 'declined', isDeclined: 'always' },
  { number: '4000 0000 0000 0341', funding: 'credit', what: 'can be saved, is declined when it pays', isDeclined: 'paying' },
  { number: '4000 0025 0000 3155', funding: 'credit', what: 'asks for the second factor, over the page', isAsking: true },
];

export const lastFourOf = ({ number }: TestCard): string => number.slice(-4);
