/*
 * Makes a short identity quiz about a subject out of a fixed pool of questions, some answered from
 * the address and birthday and some the same for everybody. Questions, wrong answers and their
 * order are drawn anew on each call, so a caller has to keep what it got in order to judge the
 * replies.
 */
import { randomInt } from 'node:crypto';
import type { Subject } from './subject';

export interface IdentityQuestion {
  readonly text: string;
  readonly choices: readonly { readonly key: string; readonly text: string }[];
  /** The bureau keeps it to itself. */
  readonly right: string;
}

const QUESTIONS = 4;
const NONE = 'None of the above';

/** What only this person should know. Anything false in the lists belongs to nobody. */
const pool: readonly { text: string; right: (subject: Subject) => string; wrong: readonly string[] }[] = [
  {
    text: 'Which of these streets have you lived on?',
    // Drops the house number, so "48 Orchard Lane" becomes "Orchard Lane". A street that doesn't
    // begin with a word containing a digit stays whole.
    right: ({ address }) => address.street_address.replace(/^\S*\d\S*\s+/, ''),
    wrong: ['Quarry Hill Road', 'Windmill Way', 'East Lantern Street', 'Fern Hollow Drive'],
  },
  {
    text: 'In which of these cities do you have an address?',
    right: ({ address }) => address.city,
    wrong: ['Ashby Falls', 'Port Merrow', 'Lower Eddington', 'Saint Orlin'],
  },
  {
    text: 'In which year were you born?',
    right: ({ birthday }) => birthday.slice(0, 4),
    wrong: ['1931', '1944', '1952', '1938'],
  },
  {
    text: 'With which of these lenders do you have a credit card?',
    right: () => 'Lakeshore Bank',
    wrong: ['Copperfield Trust', 'Bank of the Dunes', 'First Harbor Savings', 'Old Mill Credit Union'],
  },
  {
    text: 'With which of these companies have you had a car loan?',
    right: () => 'Prairie Auto Finance',
    wrong: ['Motor Credit of Elm', 'Silver Wheel Leasing', 'Tri-River Auto Bank', 'Highland Car Loans'],
  },
  {
    text: 'From which of these employers have you retired?',
    right: () => NONE,
    wrong: ['Bellweather Mills', 'Ostrander Rail', 'Pine & Sons'],
  },
];

/** Others each time, in another order. */
export function askAbout(subject: Subject): IdentityQuestion[] {
  return shuffled(pool)
    .slice(0, QUESTIONS)
    .map(({ text, right, wrong }) => {
      const answer = right(subject);
      // The last choice is added after shuffling so that it stays at the end, and it isn't mixed
      // in when it is the answer, or it would appear twice. The question about retiring thus has
      // four choices with "4" right, and the others have five with the right key between "1" and
      // "4".
      const texts = [...shuffled([...shuffled(wrong).slice(0, 3), ...(answer === NONE ? [] : [answer])]), NONE];
      return {
        text,
        choices: texts.map((choice, index) => ({ key: String(index + 1), text: choice })),
        right: String(texts.indexOf(answer) + 1),
      };
    });
}

/**
 * Works on a copy, since the pool and its lists are shared by all calls. The upper bound of
 * randomInt is exclusive, so adding 1 lets an item stay where it is, which an even shuffle needs.
 */
function shuffled<Item>(items: readonly Item[]): Item[] {
  const mixed = [...items];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = randomInt(last + 1);
    [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
  }
  return mixed;
}
